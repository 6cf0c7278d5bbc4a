/*
 * Checks repeating scale and value effects by advancing time in fixed steps and comparing what
 * each step leaves behind. Step drives the two components through the game, while the plain
 * controller gets its time from Update and hands each value to a callback.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class PingPongTests : GameTest
{
    [Fact]
    public void A_zoom_goes_on_while_the_game_stands_still()
    {
        Clock.TimeScale = 0;
        var zoom = new GameObject("zoom").AddComponent<PingPongZoom>();
        zoom.Construct(1, 2, 1, 0, 0.2f);
        // The query is lazy, so the steps run only when Assert.Equal walks it.
        var scales = Enumerable.Range(0, 5).Select(_ =>
        {
            Step(0.1);
            return zoom.transform.LocalScale;
        });
        Assert.Equal([new Vector3(1.5f, 0.5f, 1), new(2, 0, 1), new(1.5f, 0.5f, 1), new(1, 1, 1), new(1.5f, 0.5f, 1)], scales);
    }

    [Fact]
    public void A_burst_comes_now_and_then()
    {
        var hip = new GameObject("hip").AddComponent<PingPongHip1>();
        (hip.TimeAnimation, hip.TimeJump) = (1, 0.3f);
        var moved = new List<int>();
        for (var i = 0; i < 30; i++)
        {
            var before = hip.transform.LocalScale;
            Step(0.1);
            if (hip.transform.LocalScale != before)
                moved.Add(i);
        }
        // The first ten steps change nothing; the scale then moves for four steps, rests for seven
        // and moves again.
        Assert.Equal([10, 11, 12, 13, 21, 22, 23, 24], moved);
    }

    [Fact]
    public void A_stopped_pulse_returns_to_its_start()
    {
        var values = new List<float>();
        var pulse = new PingPongController();
        pulse.Construct(0, 8, 4, 1, values.Add);
        pulse.Update(1);
        pulse.ForceStop();
        Assert.Empty(values);

        pulse.Play();
        for (var i = 0; i < 10; i++)
            pulse.Update(1);
        // Ten updates give eight values: 8 in 4 seconds makes 2 for each update, up and back, and
        // the last two updates write nothing.
        Assert.Equal([2, 4, 6, 8, 6, 4, 2, 0], values);
        values.Clear();
        pulse.Update(1);
        pulse.Stop();
        for (var i = 0; i < 5; i++)
            pulse.Update(1);
        // Stop, called at 2, still lets the value rise to 4 before it returns to 0.
        Assert.Equal([2, 4, 2, 0], values);
        pulse.Play();
        pulse.Update(0.5f);
        pulse.Update(1);
        pulse.ForceStop();
        Assert.Equal(0, values[^1]);
    }
}
