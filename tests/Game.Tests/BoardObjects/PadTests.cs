using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class PadTests : BoardObjectTest
{
    /// <summary>A cone stands on the pad's first cell until the match beside it; snow is no hindrance.</summary>
    [Theory]
    [InlineData("Helipad", TargetType.HelpHelicopter, 300, "##../##../..../....")]
    [InlineData("SpaceshipPad", TargetType.HelpSpaceship, 350, "###./###./..../....")]
    [InlineData("SpaceshipPad_1", TargetType.HelpSpaceship, 350, "##../##../##../....")]
    [InlineData("AirlanderPad", TargetType.HelpAirlander, 350, "###./###./..../....")]
    [InlineData("AirlanderPad_0", TargetType.HelpAirlander, 350, "##../##../##../....")]
    [InlineData("Runway_3_4", TargetType.HelpPlane, 250, "...#/..../..../....")]
    [InlineData("Runway_1_4", TargetType.HelpPlane, 250, "#.../..../..../....")]
    [InlineData("Runway_2_3", TargetType.HelpPlane, 250, "#.../..../..../....")]
    [InlineData("Runway2_4_4", TargetType.HelpAircraft, 350, "..../..../##../##..")]
    [InlineData("Runway2_3_3", TargetType.HelpAircraft, 350, ".##./.##./..../....")]
    public void The_aircraft_lands_when_a_turn_leaves_its_area_free(string token, TargetType goal, int score, string blocked)
    {
        Load($"{token},TrafficCone_1_0 Snow . . / . . . . / . . . . / . . . >", goal, targetCount: 2);
        var counted = 0;
        MainGameEvent.AddTargetListener(type => counted += type == goal ? 1 : 100);
        Pass();
        Assert.Equal(0, counted);
        Hit(0, 0);
        var before = MainGame.Score;
        Until(() => counted > 0 && !Board.Processing);
        Assert.Equal(blocked, Blocked);
        Assert.Equal(score, MainGame.Score - before);
        Assert.False(TargetController.Instance!.Collecting);
        Pass();
        Assert.Equal(1, counted);
    }

    [Fact]
    public void Pads_of_several_kinds_all_land_before_the_turn_ends()
    {
        Load("Helipad . Helipad . Runway_4_2 / . . . . . / AirlanderPad . . . . / . . . . >", TargetType.HelpHelicopter, targetCount: 2);
        Pass();
        Assert.True(MainGame.IsEnded);
        Assert.Equal("####./#####/###../###..", Blocked);
    }

    [Fact]
    public void Two_planes_may_stop_on_the_same_cell()
    {
        Load(". Runway_4_2 . / Runway_3_2 . . / . . >", TargetType.HelpPlane, targetCount: 2);
        Pass();
        Assert.True(MainGame.IsEnded);
        Assert.Equal(".../.#./...", Blocked);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_crossing_is_marked_on_the_upright_runway()
    {
        Load(". Runway_4_3 Runway_2_3 . / Runway_3_4 . . . / . . . >");
        Assert.Null(PadController.GetPad(EntityType.Runway, 1, 0).GetChild("Cross"));
        Assert.All([1, 2], column => Assert.InRange(Vector3.Distance(
            PadController.GetPad(EntityType.Runway, 0, column).GetChild("Cross")!.transform.Position,
            Board.GetCellPosition(1, column)), 0, 0.03f));
    }

    [Theory]
    [InlineData(Direction.Left)]
    [InlineData(Direction.Up)]
    [InlineData(Direction.Right)]
    [InlineData(Direction.Down)]
    public void A_plane_starts_out_of_sight_and_flies_the_same_way_again(Direction direction)
    {
        Load(". . . / . . . / . . >");
        var end = Board.GetCellPosition(1, 1);
        var plane = RunwayController.CreatePlane(Board, Board.gameObject.Child("Pad"), direction, 3, 3, end, out var flight);
        var start = plane.transform.Position;
        Assert.False(start.X > Context.MainCamera!.GetLeft() && start.X < Context.MainCamera!.GetRight());
        Assert.True(Vector3.Dot(end - start, direction.GetDeltaPosition(1)) > 0);
        var runner = Nimbril.Actions.ExtensionMethods.PlayAction(plane, flight).SetFinishType(Nimbril.Actions.FinishType.None);
        foreach (var _ in Enumerable.Range(0, 2))
        {
            Until(() => runner.Finished);
            Assert.InRange(Vector3.Distance(end, plane.transform.Position), 0, 0.001f);
            runner.Replay();
            Step();
            Assert.True(Vector3.Distance(end, plane.transform.Position) > 3);
        }
    }
}
