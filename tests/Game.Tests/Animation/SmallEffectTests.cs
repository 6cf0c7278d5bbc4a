/*
 * Checks small visual effects, each on objects built for one test, by letting game time pass and
 * reading what the effect wrote to a transform, a renderer or an image. Step advances the game by
 * one frame of a given length, for values that must be sampled frame by frame, while Host.Run lets
 * a longer span go by. Effects with random parts are held to ranges, the others to exact or
 * rounded values.
 */
using System;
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
        // The way in takes 0.2 seconds, so the panel turns back halfway. The first callback must
        // neither be lost nor come early: both are still waiting here, and they run in the order
        // of the calls.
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
        // The icon rests at 7 and bobs by 4, which gives 3 to 11. The first 49 samples, up to 4.9
        // seconds, must hold no jump; a jump then lifts it to about 22, and from sample 68 on it
        // only bobs again.
        Assert.All(heights.Take(49), y => Assert.InRange(y, 3, 11));
        Assert.InRange(heights.Max(), 21, 22.01f);
        Assert.All(heights.Skip(68), y => Assert.InRange(y, 3, 11));
        icon.gameObject.SetActive(false);
        // Hiding the icon in the middle of a bob must put it back at exactly 7, or its resting
        // place would drift each time it is hidden.
        Assert.Equal(7, icon.transform.LocalPosition.Y);
    }

    [Fact]
    public void An_icon_bobs_from_top_to_bottom_without_a_rest()
    {
        var icon = new GameObject("icon").AddComponent<IconPackAnimation>();
        var heights = new List<int>();
        for (var i = 0; i < 5; i++)
        {
            Host.Run(Game, 0.5);
            // Each half second ends near a turning point, and rounding takes up the small distance
            // that is left. A rest at either end would shift the later samples away from 4 and -4.
            heights.Add((int)MathF.Round(icon.transform.LocalPosition.Y));
        }
        Assert.Equal([4, -4, 4, -4, 4], heights);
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
            // Each entry joins the number of calls and the number of active items, so "22" means
            // two calls and two items showing. It is taken before the step, so "00" is the state
            // straight after SpreadItems.
            seen.Add($"{calls}{items.Count(item => item.ActiveSelf)}");
            // Slightly more than a tenth of a second, so that rounding can't leave a wait of that
            // length unfinished.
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
        // The outer points of the line, 0 and 4, lie on the two objects at x = 0 and x = 4.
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
            // Only the change from dark to bright counts, so a flare that lasts several steps is
            // counted once.
            if (isBright && !wasBright)
                flares++;
            Assert.InRange(ball.BallOverlay.GetComponent<SpriteRenderer>()!.Color.A, 0.2f, 0.4f);
        }
        // The 200 steps last 20 seconds, so this allows one flare in about 2.5 to 4 seconds.
        Assert.InRange(flares, 5, 8);
    }

    [Fact]
    public void A_clock_goes_round_its_pictures_and_starts_anew_when_it_shows_again()
    {
        var clock = GameObject.CreateRect("clock").AddComponent<ClockEffect>();
        Sprite?[] pictures = [.. Enumerable.Range(0, 3).Select(Picture)];
        (clock.ImageIcon, clock.ClockSprites) = (clock.gameObject.AddComponent<Image>(), pictures);
        // This offset puts the samples at 1.3, 2.3 seconds and so on, well away from the moments
        // when the picture changes.
        Host.Run(Game, 0.3);
        Assert.Equal([1, 2, 0, 1], [Tick(), Tick(), Tick(), Tick()]);
        clock.gameObject.SetActive(false);
        // While the clock is hidden a second passes without a new picture.
        Assert.Equal(1, Tick());
        clock.gameObject.SetActive(true);
        Host.Run(Game, 0.3);
        // Had the clock gone on from picture 1, the first sample would be 2; a 1 shows that it
        // began again with picture 0.
        Assert.Equal([1, 2], [Tick(), Tick()]);

        Sprite? Picture(int number)
        {
            // The asset has to exist before Load can find it by its name.
            Assets.Add($"art/clock-{number}.svg", "<svg width=\"8\" height=\"8\"/>");
            return Resources.Load<Sprite>($"clock-{number}");
        }

        int Tick()
        {
            Host.Run(Game, 1);
            return System.Array.IndexOf(pictures, clock.ImageIcon.Sprite);
        }
    }

    /// <summary>
    /// The width depends on a limit and doesn't grow in proportion: a size of 5 still gives the
    /// narrow shape, 5.1 the wide one.
    /// </summary>
    [Theory]
    [InlineData(5, 7)]
    [InlineData(5.1f, 15)]
    public void Particles_spread_wider_for_a_camera_that_sees_more(float cameraSize, float width)
    {
        new GameObject("camera").AddComponent<Camera>().OrthographicSize = cameraSize;
        var particles = new GameObject("effect").With<ResizeEffectDependScene>().Child("inner").AddComponent<ParticleSystem>();
        Step();
        Assert.Equal(width, particles.ShapeSize.X);
    }

    [Fact]
    public void An_effect_gives_its_hidden_particles_the_colour_too()
    {
        var effect = new GameObject("effect").AddComponent<ChangeColorEffect>();
        // The child is inactive when the colour is set, so a search through active children alone
        // would miss it.
        var (particles, red) = (effect.gameObject.Child("inner").Hidden().AddComponent<ParticleSystem>(), new Color(1, 0, 0));
        effect.ChangeColor(red);
        Assert.Equal(red, particles.StartColor);
    }

    [Fact]
    public void An_effect_plays_at_its_place_or_else_at_its_owner()
    {
        var owner = new GameObject("owner").At(1, 0).AddComponent<PlayEffect>();
        // The two prototypes carry different components only so that the copies can be told apart
        // below.
        owner.Prefab = Prototype.Create("first", static root => root.With<RandomZoom>());
        owner.Prefab2 = Prototype.Create("second", static root => root.With<PingPongFadeZoom>());
        owner.PositionTransform2 = new GameObject("place").At(4, 0).transform;
        owner.Play();
        owner.Play2();
        // No place is set for the first effect, so it appears at its owner, x = 1; the second has
        // a place at x = 4.
        Assert.Equal(1, Helper.FindComponent<RandomZoom>()!.transform.Position.X);
        Assert.Equal(4, Helper.FindComponent<PingPongFadeZoom>()!.transform.Position.X);
    }

    [Fact]
    public void A_flicker_keeps_each_size_for_its_time_and_within_its_ranges()
    {
        var zoom = new GameObject("flame").AddComponent<RandomZoom>();
        (zoom.ScaleX, zoom.ScaleY, zoom.Delay) = ((1, 2), (3, 4), 0.25f);
        var sizes = new HashSet<System.Numerics.Vector3>();
        for (var i = 0; i < 10; i++)
        {
            Step(0.1);
            sizes.Add(zoom.transform.LocalScale);
        }
        // The set drops repeated sizes. Ten steps leave four, so a size lasts for several steps.
        Assert.Equal(4, sizes.Count);
        Assert.All(sizes, size => Assert.True(size is { X: >= 1 and <= 2, Y: >= 3 and <= 4 }));
    }

    [Fact]
    public void A_trembling_line_stays_fixed_at_both_ends()
    {
        var line = new GameObject("line").At(1, 0).AddComponent<LineVFX>();
        line.TransformPointB = new GameObject("end").At(5, 0).transform;
        Host.Run(Game, 0.2);
        Assert.Equal((new(1, 0, 0), new(5, 0, 0)), (line.LineRenderer.GetPosition(0), line.LineRenderer.GetPosition(4)));
        // Without the trembling the middle point would lie at (3, 0), halfway between 1 and 5.
        Assert.InRange(line.LineRenderer.GetPosition(2).X, 2.9f, 3.1f);
        Assert.NotEqual(0, line.LineRenderer.GetPosition(2).Y);
    }

    [Fact]
    public void A_fade_along_a_curve_begins_again_after_each_pass()
    {
        var picture = new GameObject("light").AddComponent<SpriteRenderer>();
        picture.gameObject.With<FadeAnimationCurve>(static fade => fade.Duration = 2);
        Host.Run(Game, 1.5);
        Assert.Equal(0.75f, picture.Color.A, 0.05f);
        Host.Run(Game, 1);
        // After 2.5 seconds the second pass is half a second old, and 0.5 of 2 gives 0.25. The
        // tolerance leaves room for the length of a frame.
        Assert.Equal(0.25f, picture.Color.A, 0.05f);
    }
}
