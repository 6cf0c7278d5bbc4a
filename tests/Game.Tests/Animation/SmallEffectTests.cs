using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Animation;

public sealed class SmallEffectTests : GameTest
{
    [Fact]
    public void Who_waits_for_a_panel_that_turns_back_hears_of_it_too()
    {
        var calls = new List<string>();
        var panel = GameObject.CreateRect("panel").AddComponent<TranslateMotionObject>();
        (panel.Duration, panel.End) = (0.2f, new(100, 0));
        panel.MoveIn(() => calls.Add("in"));
        Step(0.1);
        panel.MoveOut(() => calls.Add("out"));
        Assert.Empty(calls);
        Host.Run(Game, 0.3);
        Assert.Equal(["in", "out"], calls);
        Assert.Equal(0, panel.gameObject.Rect!.AnchoredPosition.X);
    }

    [Fact]
    public void An_icon_jumps_now_and_then_and_comes_back_to_its_place()
    {
        var icon = new GameObject("icon").At(0, 7).AddComponent<IconPackAnimation>();
        var heights = new List<float>();
        for (var i = 0; i < 70; i++)
        {
            Step(0.1);
            heights.Add(icon.transform.LocalPosition.Y);
        }
        Assert.All(heights.Take(49), y => Assert.InRange(y, 3, 11));
        Assert.InRange(heights.Max(), 21, 22.01f);
        Assert.All(heights.Skip(68), y => Assert.InRange(y, 3, 11));
        icon.gameObject.SetActive(false);
        Assert.Equal(7, icon.transform.LocalPosition.Y);
    }

    [Fact]
    public void A_row_unfolds_one_by_one()
    {
        var row = new GameObject("row").AddComponent<SpreadingItem>();
        var items = Enumerable.Range(0, 3).Select(i => row.gameObject.Child($"item {i}")).ToArray();
        foreach (var item in items)
            row.AddItem(item.transform);
        var calls = 0;
        row.SpreadItems(() => calls++);
        var seen = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            seen.Add($"{calls}{items.Count(item => item.ActiveSelf)}");
            Step(0.1001);
        }
        Assert.Equal(["00", "11", "22", "33"], seen);
    }

    [Fact]
    public void Lightning_goes_out_by_itself()
    {
        var (a, b) = (new GameObject("a"), new GameObject("b").At(4, 0));
        var effect = new GameObject("effect").AddComponent<EffectTwinsCar>();
        effect.SetTwinsPoint(a.transform, b.transform);
        effect.SetActive(true);
        Host.Run(Game, 0.5);
        Assert.True(effect.LineRenderer.enabled);
        Assert.Equal((0, 4), (effect.LineRenderer.GetPosition(0).X, effect.LineRenderer.GetPosition(4).X));
        Host.Run(Game, 0.6);
        Assert.False(effect.LineRenderer.enabled);
    }

    [Fact]
    public void A_ball_flares_up_again_and_again()
    {
        var ball = new GameObject("ball").AddComponent<ChristmasBallEffect>();
        ball.BallOverlay = ball.gameObject.Child("overlay").With<SpriteRenderer>();
        ball.Light = ball.gameObject.Child("light").With<SpriteRenderer>();
        var (light, flares, isBright) = (ball.Light.GetComponent<SpriteRenderer>()!, 0, false);
        for (var i = 0; i < 200; i++)
        {
            Step(0.1);
            var wasBright = isBright;
            isBright = light.Color.A > 0.5f;
            if (isBright && !wasBright)
                flares++;
            Assert.InRange(ball.BallOverlay.GetComponent<SpriteRenderer>()!.Color.A, 0.2f, 0.4f);
        }
        Assert.InRange(flares, 5, 8);
    }
}
