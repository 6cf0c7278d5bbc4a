using System.Collections.Generic;
using System.Numerics;
using Engine;
using MatchThree;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeMotionTests : GameTest
{
    [Fact]
    public void A_move_that_is_queued_behind_another_loses_no_callback()
    {
        var mover = new CurveMoveController(new GameObject("piece").transform);
        var calls = new List<(int, Vector3)>();

        mover.MoveTo(Vector3.UnitX, () => calls.Add((1, mover.Current)));
        mover.MoveTo(Vector3.UnitY, () => calls.Add((2, mover.Current)));
        Run(mover);

        Assert.Equal([(1, Vector3.UnitY), (2, Vector3.UnitY)], calls);
    }

    [Fact]
    public void A_forced_finish_stops_at_the_next_waypoint_and_calls_back_once()
    {
        var mover = new CurveMoveController(new GameObject("piece").transform);
        var calls = 0;
        mover.MoveTo([Vector3.UnitX, Vector3.UnitY], () => calls++);

        mover.ForceFinish();
        Run(mover);

        Assert.Equal((Vector3.UnitX, 1), (mover.Current, calls));
    }

    [Fact]
    public void A_glide_ends_exactly_on_its_place()
    {
        var mover = new BasicMoveController(new GameObject("piece").transform);

        mover.MoveTo(new Vector3(3, -7, 2));
        Run(mover);

        Assert.Equal((new Vector3(3, -7, 0), true), (mover.Current, mover.Finished));
    }

    private static void Run(IMoveController mover)
    {
        for (var frame = 0; frame < 60; frame++)
            mover.Update(1 / 60f);
    }
}
