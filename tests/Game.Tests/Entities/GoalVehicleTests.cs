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
        { TargetType.HelpAmbulance, ". 46_3", Configs.AmbulanceScore },
        { TargetType.HelpGarbageTruck, ". 138_3", Configs.GarbageTruckScore },
        { TargetType.HelpPizzaCar, ". 128_3", Configs.PizzaCarScore },
        { TargetType.HelpSchoolBus, "127_3 .", Configs.SchoolBusScore },
        { TargetType.HelpFireTruck, ". 61_3", Configs.FireTruckScore },
        { TargetType.HelpBatteryCar, ". 110_3", Configs.BatteryCarScore },
        { TargetType.HelpPickupTruck, ". 118_3_1", Configs.PickupTruckScore },
        { TargetType.HelpCommodityTruck, "133 132_3", Configs.CommodityTruckScore },
        { TargetType.CollectLiftTruckBox, "103_3 104", Configs.LiftTruckBoxScore },
        { TargetType.HelpRadarTruck, ". 62_3", Configs.RadarTruckScore },
        { TargetType.HelpRadarTruck2, ". 126_3", Configs.RadarTruck2Score },
        { TargetType.HelpRaceCar, ". 77", Configs.RaceCarScore },
        { TargetType.HelpBus, ". 137", Configs.BusScore },
        { TargetType.HelpTrain, ". 48_3", Configs.TrainScore },
        { TargetType.HelpTram, ". 57_2", Configs.TramScore },
    };

    /// <summary>The green match hits what stands in the third row; the red one hits it again and clears its lane.</summary>
    [Theory]
    [MemberData(nameof(Goals))]
    public void Each_goal_is_won_by_two_deploys(TargetType goal, string vehicle, int score)
    {
        Load($"""
            x x v x x
            41 41 r< 41 41
            {vehicle} r< . .
            > g^ g^ 41 41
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
        AssertBoard("x x v x x / 41 41 . 41 41 / . . . . . / > . . 41 41");
        Assert.False(Board.HasColor());
        Assert.NotNull(TargetController.Instance.Icon.Sprite);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("61_3", "g")]
    [InlineData("110_3", "gr")]
    [InlineData("118_3_1", "ggr")]
    [InlineData("137", "rg")]
    public void A_waiting_vehicle_can_drive_after_its_hits_and_takes_no_more(string token, string matches)
    {
        Load($"{token} 41 / > .", TargetType.HelpBus, change: static level => level.AddPaths("[0_0,0_1]"));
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
    [InlineData("118_3_1 .")]
    [InlineData("132_3 133")]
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
        Load("> 118_4_3 . / x . x", TargetType.HelpPickupTruck);
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.True(TargetController.Instance!.Finished);
    }

    /// <summary>The deploy in the last row only starts the turn.</summary>
    [Theory]
    [InlineData("127_3 . . . 41", ". . 127 127_3 41")]
    [InlineData("41 . . 76_1 .", "41 76_1 76 . .")]
    [InlineData("127_3 . 22_4 . . / . . . . . / . . 41 . .", ". . 127 . . / . . 127_4 . . / . . 41 . .")]
    [InlineData("127_3 . 33_0_4 41 33_0_2", ". . . 41 .")]
    [InlineData("128_3 . . 129_4 . / . . . . . / . . 41 . .", ". . . 129 . / . . 128_4 . . / . . 41 . .")]
    [InlineData("46_3 . . 129_4 . / . . . . . / . . 41 . .", ". . 46_3 129 . / . . . . . / . . 41 . .")]
    [InlineData("103_3 . 104 . 41", ". 103_3 104 . 41")]
    // Linked trucks go as far as the one with the least room, whatever stands between them, and no arrow turns them.
    [InlineData("62_3 22_4 . . 41 / 41 . . . . / 62_3 . 41 . .", ". 62_3 . . 41 / 41 . . . . / . 62_3 41 . .")]
    [InlineData("62_3 . . . . / 62_3 41 . . .", "62_3 . . . . / 62_3 41 . . .")]
    [InlineData("62_3 . 41 . . / 62_3 . . . . / 62_3 . . 41 .", ". 62_3 41 . . / . 62_3 . . . / . . 62_3 41 .")]
    [InlineData(". x 41 . . / . x . . . / 126_2 x 126_2 . 126_2", ". x 41 . . / 126_2 x 126_2 . 126_2 / . x . . .")]
    [InlineData("62_3 . 41 . . / 126_3 . . 41 .", ". 62_3 41 . . / . . 126_3 41 .")]
    public void They_drive_like_this(string before, string after)
    {
        Load($"{before} / > 41 41 41 <");
        Deploy(Board.RowCount - 1, 0, 'b');
        AssertBoard($"{after} / b> 41 41 41 <");
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Fact]
    public void A_pizza_shop_does_not_start_the_board_before_the_player_does()
    {
        Load("128_3 . . 129_4 / > . . .");
        Host.Run(Game, 1);
        AssertBoard("128_3 . . 129 / > . . .");
    }

    [Fact]
    public void Container_trucks_score_but_count_for_no_goal()
    {
        Load("68_3 . . / 76_3 . . / > 41 <", TargetType.HelpAmbulance);
        Deploy(2, 0, 'b');
        AssertBoard(". . . / . . . / b> 41 <");
        Assert.Equal((200, false), (MainGame.Score, TargetController.Instance!.Finished));
    }

    [Fact]
    public void Each_lorry_takes_the_first_goods_that_no_other_has()
    {
        Load(". 133 . / 132_4 133 132_4 / 41 . 41 / > . .");
        Assert.Same(Board.GetCell(1, 0)!.Object, ((VehiclePart)Board.GetCell(0, 1)!.Object!).Group);
        Assert.Same(Board.GetCell(1, 2)!.Object, ((VehiclePart)Board.GetCell(1, 1)!.Object!).Group);
    }

    /// <summary>The match is beside the box.</summary>
    [Theory]
    [InlineData("103_3 . 104 . 41", ". . 103_3 104 41", 0)]
    [InlineData(". 103_3 104 103_1 41", ". 103_3 104 103_1 41", 0)]
    [InlineData("103_3 . 104 . 22_3", ". . . . .", 1)]
    [InlineData(". 103_3 104 22_2 .", ". . . . .", 1)]
    [InlineData(". 103_3 104 22_4 .", ". . . 103_4 .", 0)]
    [InlineData("103_3 . 104 . 103_1", ". 103_3 104 103_1 .", 0)]
    public void A_lift_truck_carries_its_box_in_the_cell_ahead(string before, string after, int counted)
    {
        Load($"{before} / > r> r> 41 < / 41 41 41 41 41", TargetType.CollectLiftTruckBox, targetCount: 2);
        var boxes = 0;
        MainGameEvent.AddTargetListener(_ => boxes++);
        Deploy(1, 0, 'r');
        AssertBoard($"{after} / > . . 41 < / 41 41 41 41 41");
        Assert.Equal(counted, boxes);
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Theory]
    [InlineData("46 .", "has no direction")]
    [InlineData(". 127_3", "no room for its second cell")]
    [InlineData("76_1 41", "no room for its second cell")]
    public void A_token_that_can_not_stand_there_is_refused(string row, string fault)
        => Assert.Contains(fault, CreateLevel($"{row} / > .").FindFault());

    [Fact]
    public void Lamps_signs_radars_and_smoke_allocate_nothing_while_the_player_thinks()
    {
        Load("46_3 61_3 110_3 118_3_1 129_2 / 62_3 126_3 132_3 133 41 / 62_3 126_3 48_1 41 41 / > 41 41 41 41",
            TargetType.HelpTrain, change: static level => level.AddPaths("[2_2,2_4]"));
        Host.Run(Game, 60);
        var before = System.GC.GetAllocatedBytesForCurrentThread();
        Host.Run(Game, 20);
        Assert.Equal(0, System.GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>Twice, as a demonstration repeats itself.</summary>
    [Fact]
    public void In_a_demonstration_they_tell_the_level_nothing_and_can_begin_again()
    {
        Load(". . . . / . . . . / > 41 . .");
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
        Load(". 41 / > .");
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
