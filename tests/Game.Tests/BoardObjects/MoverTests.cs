using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class MoverTests : BoardObjectTest
{
    [Theory]
    [InlineData("Conveyor_3_2_1", ". . r> . / . . . . / . . . .", ". . . rv / . . . . / . . . .")]
    [InlineData("Conveyor_3_2_0", ". . . . / . r> . . / . . . .", ". . . . / . . r> . / . . . .")]
    public void A_belt_keeps_the_car_that_drives_onto_it_and_carries_it_round(string token, string first, string second)
    {
        Load($"> {token} . . / . . . . / . . . >");
        static string WithDeployers(string rows) => $">{rows[1..^1]}>";
        Deploy(0, 0, 'r');
        AssertBoard(WithDeployers(first));
        Pass();
        AssertBoard(WithDeployers(second));
    }

    [Fact]
    public void What_a_belt_brings_together_matches_in_the_same_turn()
    {
        Load("Conveyor_2_2_1,r< . r> r> # / . . # # # / . . . . >");
        Pass();
        Assert.Equal(["Exited p", "match r (0, 1) (0, 2) (0, 3)"], Events);
    }

    [Fact]
    public void A_belt_carries_a_car_with_what_holds_it_and_a_joker_as_a_car()
    {
        Load("Conveyor_2_2_1,g<,Ice b<,Virus . / . . < / . . >");
        Deploy(1, 2, Nimbril.CarType.Joker);
        Assert.True(Board.GetCar(0, 1)!.Freezed && Board.HasEntity(EntityType.Virus, 1, 1));
        Assert.False(Board.GetCar(1, 0)!.MoveEnabled);
        Assert.Empty(BoardCheck.FindFaults(Board));
    }

    [Fact]
    public void Belts_step_together_but_one_that_is_jammed_stands_still()
    {
        Load("Conveyor_2_2_1,Box . Conveyor_2_2_0,Box . Conveyor_2_2_1,Box . / . . . . Obstacle1x2_1 . / . . . . . >");
        Pass();
        AssertBoard(". Box . . Box . / . . Box . Obstacle1x2_1 EmptyObject / . . . . . >");
    }

    /// <summary>Half of a long vehicle, a carriage, a vehicle on its road and a box on a fork hold it; other vehicles ride.</summary>
    [Theory]
    [InlineData("Conveyor_2_2_1,SchoolBus_3 . # . / Box . . .", "", false)]
    [InlineData("Conveyor_2_2_1,ContainerTruck2_3 . # . / Box . . .", "", false)]
    [InlineData("Conveyor_2_2_1 Train_2 # . / Box . . .", "[0_0,0_3]", false)]
    [InlineData("Conveyor_2_2_1 RaceCar # . / Box . . .", "[0_0,0_3]", false)]
    [InlineData("Conveyor_2_2_1,LiftTruck_3 LiftTruckBox # . / Box . . .", "", false)]
    [InlineData("Conveyor_2_2_1 RadarTruck_3 # . / Box . # .", "", true)]
    [InlineData("Conveyor_2_2_1 Ambulance_3 # . / Box . # .", "", true)]
    public void A_belt_tears_nothing_apart(string rows, string path, bool isMoving)
    {
        Load($"{rows} / . . . >", change: level =>
        {
            if (path.Length > 0)
                level.AddPath(level.Cells[0, 1] == "77" ? EntityType.RaceCar : EntityType.Train, Nimbril.Path.Deserialize(path)!);
        });
        Wait(Hit(0, 1) + 0.1f);
        Pass();
        Assert.Equal(isMoving, !Board.HasEntity(EntityType.Box, 1, 0));
        Assert.Empty(BoardCheck.FindFaults(Board).Concat(Errors));
    }

    [Fact]
    public void Goods_fly_to_where_a_belt_has_carried_their_lorry()
    {
        Load("CommodityTruckBox Conveyor_2_2_1,CommodityTruck_3 . # / . . . . / . . . >");
        var (goods, lorry) = (Board.GetCell(0, 0)!.Object!, Board.GetCell(0, 1)!.Object!);
        Pass();
        Hit(0, 0);
        Wait(0.85f * VehiclePart.MoveDuration);
        Assert.InRange(System.Numerics.Vector3.Distance(goods.transform.Position, lorry.Position), 0, Board.CellSize / 2);
    }

    [Fact]
    public void A_pallet_on_a_highway_is_lifted_over_the_rail()
    {
        Load("Highway_3_1,LiftTruck_3 LiftTruckBox . / LiftTruck_3 LiftTruckBox >");
        Assert.Equal([0.05f, 0],
            Board.GetEntities(EntityType.LiftTruckBox).Select(static box => box.transform.GetChild(0).LocalPosition.Y));
    }

    [Fact]
    public void A_highway_is_entered_only_along_it_and_holds_what_stands_across()
    {
        Load("v . . . / Highway_3_1 r^ g> . / . . . .");
        Deploy(0, 0, 'b');
        AssertBoard("bv . . . / . r^ . . / . . . .");
    }

    [Fact]
    public void Four_highways_make_a_crossing_that_is_open_to_all()
    {
        Load(". Highway_1_0 . / Highway_1_1 . Highway_1_1 / . Highway_1_0 >");
        Assert.True(Board.GetCell(1, 1)!.EnableToEnter(EntityType.Car, Direction.Down));
        var names = Board.GetComponentsInChildren<SpriteRenderer>().CountBy(static picture => picture.gameObject.Name);
        Assert.Contains(new("Center", 1), names);
        Assert.Contains(new("Corner", 4), names);
    }

    [Theory]
    [InlineData("RoadRoller_3 . . .", ". RoadRoller_3 . .")]
    [InlineData(". RoadRoller_3 # .", "RoadRoller_1 . # .")]
    [InlineData("# RoadRoller_3 Bollard .", "# RoadRoller_1 . .")]
    [InlineData("RoadRoller_3 r>,Locker_3,Ice . .", ". RoadRoller_3 . .")]
    [InlineData("RoadRoller_3 Redirecter_2 . .", ". RoadRoller_2 . .")]
    [InlineData("RoadRoller_3 RoadRoller_3 . .", ". RoadRoller_3 RoadRoller_3 .")]
    [InlineData("RoadRoller_3 . RoadRoller_3 #", "RoadRoller_1 RoadRoller_1 . #")]
    [InlineData("RoadRoller_3,Fog . . .", "RoadRoller_3 . . .")]
    public void A_roller_rolls_one_cell_a_turn_and_flattens_cars(string before, string after)
    {
        Load($"{before} / . . . >");
        Pass();
        AssertBoard($"{after} / . . . >");
        Assert.Empty(BoardCheck.FindFaults(Board));
        Assert.Empty(Board.GetEntities(EntityType.Locker));
    }
}
