using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public sealed class GoalVehicleTests() : BoardTest(withShippedAssets: true)
{
    public static TheoryData<TargetType, string, int> Goals => new()
    {
        { TargetType.HelpAmbulance, ". Ambulance_3", Configs.AmbulanceScore },
        { TargetType.HelpGarbageTruck, ". GarbageTruck_3", Configs.GarbageTruckScore },
        { TargetType.HelpPizzaCar, ". PizzaCar_3", Configs.PizzaCarScore },
        { TargetType.HelpSchoolBus, "SchoolBus_3 .", Configs.SchoolBusScore },
        { TargetType.HelpFireTruck, ". FireTruck_3", Configs.FireTruckScore },
        { TargetType.HelpBatteryCar, ". BatteryCar_3", Configs.BatteryCarScore },
        { TargetType.HelpPickupTruck, ". PickupTruck_3_1", Configs.PickupTruckScore },
        { TargetType.HelpCommodityTruck, "CommodityTruckBox CommodityTruck_3", Configs.CommodityTruckScore },
        { TargetType.CollectLiftTruckBox, "LiftTruck_3 LiftTruckBox", Configs.LiftTruckBoxScore },
        { TargetType.HelpRadarTruck, ". RadarTruck_3", Configs.RadarTruckScore },
        { TargetType.HelpRadarTruck2, ". RadarTruck2_3", Configs.RadarTruck2Score },
        { TargetType.HelpRaceCar, ". RaceCar", Configs.RaceCarScore },
        { TargetType.HelpBus, ". Bus", Configs.BusScore },
        { TargetType.HelpTrain, ". Train_3", Configs.TrainScore },
        { TargetType.HelpTram, ". Tram_2", Configs.TramScore },
    };

    /// <summary>The green match hits what stands in the third row; the red one hits it again and clears its lane.</summary>
    [Theory]
    [MemberData(nameof(Goals))]
    public void Each_goal_is_won_by_two_deploys(TargetType goal, string vehicle, int score)
    {
        Load($"""
            x         x  v  x x
            #         #  r< # #
            {vehicle} r< .  .
            >         g^ g^ # #
            """, goal, change: level =>
        {
            level.AddPaths("[2_0,2_4]");
            level.MoveCount = 2;
        });
        Deploy(3, 0, 'g');
        Assert.False(TargetController.Instance!.Finished);
        Deploy(0, 2, 'r');

        Assert.True(MainGame.IsEnded && TargetController.Instance.Finished);
        Assert.Equal(2 * Configs.GetMatchingScore(3) + score, MainGame.Score);
        AssertBoard("x x v x x / # # . # # / . . . . . / > . . # #");
        Assert.False(Board.HasColor());
        Assert.NotNull(TargetController.Instance.Icon.Sprite);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("FireTruck_3", "g")]
    [InlineData("BatteryCar_3", "gr")]
    [InlineData("PickupTruck_3_1", "ggr")]
    [InlineData("Bus", "rg")]
    public void A_waiting_vehicle_can_drive_after_its_hits_and_takes_no_more(string token, string matches)
    {
        Load($"{token} # / > .", TargetType.HelpBus, change: static level => level.AddPaths("[0_0,0_1]"));
        var vehicle = Board.GetCell(0, 0)!.GetVehicle()!;
        foreach (var type in new[] { DamageType.Matching, DamageType.RoadRoller, DamageType.SnowCar })
            Assert.Equal(-1, vehicle.OnDamaged(type, null));
        foreach (var color in matches)
        {
            Assert.False(vehicle.MoveEnabled);
            vehicle.OnDamaged(DamageType.MatchingAdjacent,
                DamageInfo.SharedDamageColor(color == 'r' ? EntityColor.Red : EntityColor.Green));
        }
        Assert.True(vehicle.MoveEnabled);
        Assert.Equal(-1, vehicle.OnDamaged(DamageType.PoliceCar, null));
        Assert.Equal(0, Board.GetColorCount(EntityColor.Red));
    }

    [Theory]
    [InlineData("PickupTruck_3_1 .")]
    [InlineData("CommodityTruck_3 CommodityTruckBox")]
    public void A_truck_tells_what_it_waits_for_once_the_play_has_begun(string row)
    {
        var isEarly = false;
        Load($"{row} / > .", change: _ => MainGameEvent.AddListener(MainGameEventID.BoardHighlighted, () => isEarly = IsShown()));
        Host.Run(Game, 1.5);
        Assert.Equal((false, true), (isEarly, IsShown()));

        bool IsShown() => Board.GetCell(0, 0)!.Object!.gameObject.GetChildBFS("Cloud", includeInactive: true)!.ActiveInHierarchy;
    }

    [Fact]
    public void A_police_car_loads_a_pickup_truck_of_any_colour()
    {
        Load("> PickupTruck_4_3 . / x . x", TargetType.HelpPickupTruck);
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.True(TargetController.Instance!.Finished);
    }

    /// <summary>The deploy in the last row only starts the turn.</summary>
    [Theory]
    [InlineData("SchoolBus_3 . . . #", ". . SchoolBus SchoolBus_3 #")]
    [InlineData("# . . ContainerTruck2_1 .", "# ContainerTruck2_1 ContainerTruck2 . .")]
    [InlineData("SchoolBus_3 . Redirecter_4 . . / . . . . . / . . # . .", ". . SchoolBus . . / . . SchoolBus_4 . . / . . # . .")]
    [InlineData("SchoolBus_3 . Teleporter_0_4 # Teleporter_0_2", ". . . # .")]
    [InlineData("PizzaCar_3 . . PizzaShop_4 . / . . . . . / . . # . .", ". . . PizzaShop . / . . PizzaCar_4 . . / . . # . .")]
    [InlineData("Ambulance_3 . . PizzaShop_4 . / . . . . . / . . # . .", ". . Ambulance_3 PizzaShop . / . . . . . / . . # . .")]
    [InlineData("LiftTruck_3 . LiftTruckBox . #", ". LiftTruck_3 LiftTruckBox . #")]
    // Linked trucks go as far as the one with the least room, whatever stands between them, and no arrow turns them.
    [InlineData("RadarTruck_3 Redirecter_4 . . # / # . . . . / RadarTruck_3 . # . .",
        ". RadarTruck_3 . . # / # . . . . / . RadarTruck_3 # . .")]
    [InlineData("RadarTruck_3 . . . . / RadarTruck_3 # . . .", "RadarTruck_3 . . . . / RadarTruck_3 # . . .")]
    [InlineData("RadarTruck_3 . # . . / RadarTruck_3 . . . . / RadarTruck_3 . . # .",
        ". RadarTruck_3 # . . / . RadarTruck_3 . . . / . . RadarTruck_3 # .")]
    [InlineData(". x # . . / . x . . . / RadarTruck2_2 x RadarTruck2_2 . RadarTruck2_2",
        ". x # . . / RadarTruck2_2 x RadarTruck2_2 . RadarTruck2_2 / . x . . .")]
    [InlineData("RadarTruck_3 . # . . / RadarTruck2_3 . . # .", ". RadarTruck_3 # . . / . . RadarTruck2_3 # .")]
    public void They_drive_like_this(string before, string after)
    {
        Load($"{before} / > # # # <");
        Deploy(Board.RowCount - 1, 0, 'b');
        AssertBoard($"{after} / b> # # # <");
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Fact]
    public void A_pizza_shop_does_not_start_the_board_before_the_player_does()
    {
        Load("PizzaCar_3 . . PizzaShop_4 / > . . .");
        Host.Run(Game, 1);
        AssertBoard("PizzaCar_3 . . PizzaShop / > . . .");
    }

    [Fact]
    public void Container_trucks_score_but_count_for_no_goal()
    {
        Load("ContainerTruck_3 . . / ContainerTruck2_3 . . / > # <", TargetType.HelpAmbulance);
        Deploy(2, 0, 'b');
        AssertBoard(". . . / . . . / b> # <");
        Assert.Equal((200, false), (MainGame.Score, TargetController.Instance!.Finished));
    }

    [Fact]
    public void Each_lorry_takes_the_first_goods_that_no_other_has()
    {
        Load(". CommodityTruckBox . / CommodityTruck_4 CommodityTruckBox CommodityTruck_4 / # . # / > . .");
        Assert.Same(Board.GetCell(1, 0)!.Object, ((VehiclePart)Board.GetCell(0, 1)!.Object!).Group);
        Assert.Same(Board.GetCell(1, 2)!.Object, ((VehiclePart)Board.GetCell(1, 1)!.Object!).Group);
    }

    [Fact]
    public void A_lorry_under_a_cover_takes_its_goods_and_leaves_once_that_opens()
    {
        Load("""
            >                              g>                g> #
            CommodityTruck_3,Container_2_1 .                 .  .
            #                              CommodityTruckBox #  #
            >                              r>                r> #
            """, TargetType.HelpCommodityTruck);
        Deploy(3, 0, 'r');
        AssertBoard("> g> g> # / CommodityTruck_3 . . . / # . # # / > . . #");
        Deploy(0, 0, 'g');
        Assert.True(TargetController.Instance!.Finished);
    }

    /// <summary>The match is beside the box.</summary>
    [Theory]
    [InlineData("LiftTruck_3 . LiftTruckBox . #", ". . LiftTruck_3 LiftTruckBox #", 0)]
    [InlineData(". LiftTruck_3 LiftTruckBox LiftTruck_1 #", ". LiftTruck_3 LiftTruckBox LiftTruck_1 #", 0)]
    [InlineData("LiftTruck_3 . LiftTruckBox . Redirecter_3", ". . . . .", 1)]
    [InlineData(". LiftTruck_3 LiftTruckBox Redirecter_2 .", ". . . . .", 1)]
    [InlineData(". LiftTruck_3 LiftTruckBox Redirecter_4 .", ". . . LiftTruck_4 .", 0)]
    [InlineData("LiftTruck_3 . LiftTruckBox . LiftTruck_1", ". LiftTruck_3 LiftTruckBox LiftTruck_1 .", 0)]
    public void A_lift_truck_carries_its_box_in_the_cell_ahead(string before, string after, int counted)
    {
        Load($"{before} / > r> r> # < / # # # # #", TargetType.CollectLiftTruckBox, targetCount: 2);
        var boxes = 0;
        MainGameEvent.AddTargetListener(_ => boxes++);
        Deploy(1, 0, 'r');
        AssertBoard($"{after} / > . . # < / # # # # #");
        Assert.Equal(counted, boxes);
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Theory]
    [InlineData("Ambulance .", "has no direction")]
    [InlineData(". SchoolBus_3", "no room for its second cell")]
    [InlineData("ContainerTruck2_1 #", "no room for its second cell")]
    public void A_token_that_can_not_stand_there_is_refused(string row, string fault)
        => Assert.Contains(fault, CreateLevel($"{row} / > .").FindFault());

    [Fact]
    public void Lamps_signs_radars_and_smoke_allocate_nothing_while_the_player_thinks()
    {
        Load("""
            Ambulance_3  FireTruck_3   BatteryCar_3     PickupTruck_3_1   PizzaShop_2
            RadarTruck_3 RadarTruck2_3 CommodityTruck_3 CommodityTruckBox #
            RadarTruck_3 RadarTruck2_3 Train_1          #                 #
            >            #             #                #                 #
            """, TargetType.HelpTrain, change: static level => level.AddPaths("[2_2,2_4]"));
        Host.Run(Game, 60);
        Assert.Equal(0, CountAllocated(20));
    }

    /// <summary>Twice, as a demonstration repeats itself.</summary>
    [Fact]
    public void In_a_demonstration_they_tell_the_level_nothing_and_can_begin_again()
    {
        Load(". . . . / . . . . / > # . .");
        new GameObject("Demonstration").With<Info>().With<InfoBoard>();
        Vehicle[] vehicles =
        [
            Board.CreateFireTruck(0, 0, Direction.Right, isInfo: true), Board.CreateBatteryCar(0, 1, Direction.Up, isInfo: true),
            Board.CreatePickupTruck(0, 2, EntityColor.Red, Direction.Left, isInfo: true),
            Board.CreateBus(0, 3, new Nimbril.Path(new(0, 3), new(7, 3)), isInfo: true),
        ];
        Board.Paused = true;
        for (var pass = 0; pass < 2; pass++)
        {
            foreach (var vehicle in vehicles)
            {
                var sign = vehicle.gameObject.GetChildBFS("Sign", includeInactive: true)!;
                Assert.True(sign.ActiveSelf && !vehicle.MoveEnabled);
                vehicle.InfoOnStart();
                while (!vehicle.MoveEnabled)
                    Host.Run(Game, vehicle.InfoOnDamaged());
                Assert.False(sign.ActiveSelf);
                vehicle.InfoOnStartMove();
                vehicle.InfoOnMoveFinished();
                vehicle.InfoReset();
            }
        }
        Assert.Equal((0, 0, 1), (Bus.Count, MainGame.Score, Board.GetColorCount(EntityColor.Red)));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_car_of_a_demonstration_is_stretched_only_while_it_drives(bool isReset)
    {
        Load(". # / > .");
        var car = Board.CreateCar(0, 0, EntityColor.Red, Direction.Right, isInfo: true);
        var body = car.VehicleRenderer!.transform;
        car.InfoOnStartMove();
        Host.Run(Game, 0.5);
        Assert.True(body.LocalScale.X > 1.05f);
        if (isReset)
            car.InfoReset();
        else
            car.InfoOnMoveFinished();
        Host.Run(Game, 0.5);
        Assert.Equal(Vector3.One, body.LocalScale);
    }
}
