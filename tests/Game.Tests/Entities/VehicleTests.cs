using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>One vehicle by itself, on a board that stands still.</summary>
public class VehicleTests : BoardTest
{
    private int _calls;

    private Car Put(string board)
    {
        Load(board, targetCount: 9);
        Board.Paused = true;
        return Board.Cars[0];
    }

    /// <summary>Two cells take as long as one. A car that leaves reports soon after, wherever it is then.</summary>
    [Theory]
    [InlineData("> r> . #", 0.4f)]
    [InlineData("> r> . . #", 0.4f)]
    [InlineData("> r> . . . . . #", 0.85f)]
    [InlineData("> r>", 0.35f)]
    [InlineData("> r> . .", 0.55f)]
    [InlineData("> r> . Redirecter_2 / . . # .", 0.6f)]
    public void A_move_reports_its_end_once(string board, float seconds)
    {
        var car = Put(board);
        var start = Clock.Time;
        Assert.True(car.TryMove(Direction.Right, 0, () => _calls++));
        Until(() => _calls > 0);
        Assert.InRange(Clock.Time - start, seconds - 0.01f, seconds + 0.07f);
        for (var i = 0; i < 120; i++)
            Step();
        Assert.Equal(1, _calls);
    }

    [Theory]
    [InlineData("> r> #", Direction.Right)]
    [InlineData("> r> . .", Direction.Left)]
    public void A_move_that_can_not_be_never_reports(string board, Direction direction)
    {
        var car = Put(board);
        Assert.False(car.TryMove(direction, 0, () => _calls++));
        for (var i = 0; i < 120; i++)
            Step();
        Assert.Equal(0, _calls);
    }

    [Fact]
    public void It_drives_when_all_have_let_go()
    {
        var car = Put("> r> . #");
        car.IncreaseMoveDisabled();
        car.IncreaseMoveDisabled();
        car.DecreaseMoveDisabled();
        Assert.False(car.TryMove(Direction.Right, 0, null));
        car.DecreaseMoveDisabled();
        Assert.True(car.TryMove(Direction.Right, 0, null));
    }

    /// <summary>Whatever begins while one still runs, the car looks as before in the end.</summary>
    [Fact]
    public void Pulses_and_jumps_end_where_they_began()
    {
        var car = Put("> r> . #");
        var (scale, place) = (car.transform.LocalScale, car.transform.LocalPosition);
        for (var i = 0; i < 3; i++)
        {
            car.PlayHighlight();
            car.OnHighlightJump();
            for (var frame = 0; frame < 4; frame++)
                Step();
        }
        for (var frame = 0; frame < 60; frame++)
            Step();
        Assert.Equal((scale, place), (car.transform.LocalScale, car.transform.LocalPosition));
    }

    [Fact]
    public void Collected_things_start_one_after_the_other()
    {
        Put("> r> . #");
        Assert.Equal(0, Entity.GetCollectDelayTime());
        Step(0.05);
        Assert.Equal(0.15f, Entity.GetCollectDelayTime(), 0.001f);
        Assert.Equal(0.35f, Entity.GetCollectDelayTime(), 0.001f);
        Step(0.6);
        Assert.Equal(0, Entity.GetCollectDelayTime());
    }

    [Fact]
    public void Things_on_neighbouring_cells_are_a_group()
    {
        Put("r> # . # / . # # . / # . . #");
        var groups = Board.GetAllLinkedEntityLists(static cell => cell.Object as Block);
        Assert.Equal(["(0, 1) (1, 1) (1, 2)", "(0, 3)", "(2, 0)", "(2, 3)"],
            groups.Select(static group => string.Join(' ', group.LinkedEntities.Select(static linked => linked.Cell))));
        Assert.Equal([1, 2, 1], groups[0].LinkedEntities.Select(static linked => linked.NeighbourCount));
    }
}
