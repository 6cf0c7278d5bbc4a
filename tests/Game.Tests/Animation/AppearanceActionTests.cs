/*
 * Checks the actions that change how things look over time: fades, tints, typed text, sizes and
 * curves bound to a property. The fixture is a sprite with alpha 1 and a child sprite with alpha
 * 0.5, so a test can tell whether an action reaches children and whether it keeps their
 * difference. Most tests drive an action by hand, with Play writing the first value and Update
 * moving it on by seconds. Those that start through a helper on the object advance with Step
 * instead.
 */
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.Animation;

public sealed class AppearanceActionTests : GameTest
{
    private readonly GameObject _thing;
    private readonly SpriteRenderer _sprite;
    private readonly SpriteRenderer _other;

    public AppearanceActionTests()
    {
        _thing = new GameObject("thing");
        _sprite = _thing.AddComponent<SpriteRenderer>();
        _other = new GameObject("other", _thing.transform).AddComponent<SpriteRenderer>();
        _other.Color = _other.Color.WithAlpha(0.5f);
    }

    [Fact]
    public void Fades_reach_every_sprite_below()
    {
        var runner = _thing.FadeTo(0, 0.2f);
        // Halfway through, both sprites have 0.5: the fade writes one absolute alpha everywhere.
        // The child fading from its own 0.5 would be at 0.25.
        Step(0.1);
        Assert.Equal((0.5f, 0.5f), (_sprite.Color.A, _other.Color.A));
        // Stopping with true jumps to the end value instead of leaving the fade where it was.
        runner.Stop(true);
        Assert.Equal((0, 0), (_sprite.Color.A, _other.Color.A));

        Fade.Create(_other, 0.25f, 1, 1).Play();
        Assert.Equal((0, 0.25f), (_sprite.Color.A, _other.Color.A));
    }

    [Fact]
    public void A_factor_keeps_the_difference_of_alphas()
    {
        // The factor multiplies each sprite's own alpha, so 0.5 gives 0.5 and 0.25, and factor 1
        // restores both.
        var action = FadeFactor.Create(_thing, FloatController.CreateLerp(0.5f, 1, 1));
        action.Play();
        Assert.Equal((0.5f, 0.25f), (_sprite.Color.A, _other.Color.A));
        action.Update(1);
        Assert.Equal((1, 0.5f), (_sprite.Color.A, _other.Color.A));
    }

    [Fact]
    public void A_tint_never_leaves_its_two_colors()
    {
        var action = Tint.Create(_sprite, Color.Black, 1, Easers.BackOut);
        action.Play();
        Assert.Equal(Color.White, _sprite.Color);
        // BackOut overshoots here, to about 1.06 at 0.75, so the mix must be held at the target
        // colour before it is written.
        action.Update(0.75f);
        Assert.Equal(Color.Black, _sprite.Color);
        // Without a duration, playing leaves the sprite at its starting colour, which is black by
        // now.
        Tint.Create(_sprite, Color.White, 0).Play();
        Assert.Equal(Color.Black, _sprite.Color);
    }

    [Fact]
    public void A_text_is_written_letter_by_letter()
    {
        var text = GameObject.CreateRect("text").AddComponent<UiText>();
        text.Text = "old";
        var action = WriteText.Create(text.gameObject, "abc", LerpIntController.Create(1, 3, 1));
        // Creating the action already clears the old text, before anything is played.
        Assert.Equal("", text.Text);
        var shown = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            // Play shows the first count by itself; the two half-second updates then give 2 and 3
            // letters.
            if (i == 0)
                action.Play();
            else
                action.Update(0.5f);
            shown.Add(text.Text);
        }
        Assert.Equal(["a", "ab", "abc"], shown);
        action.Reset();
        Assert.Equal("", text.Text);
    }

    [Fact]
    public void A_typed_text_is_laid_out_before_and_never_shows_half_a_mark()
    {
        var text = GameObject.CreateRect("text").AddComponent<UiText>();
        text.gameObject.Rect!.SizeDelta = new(400, 300);
        WriteText? action = null;
        ActionHelper.PlayWriteText(text.gameObject, TextHelper.ReplaceMaterial("a <mr>b</m> [2]"),
            new SpeedData(1, 0, 99), made => action = made, checkSprite: true);
        // The action arrives through the callback only after some frames, so the test steps until
        // it is there, five times at most.
        for (var i = 0; i < 5 && action is null; i++)
            Step();
        Assert.Equal("", text.Text);
        // The top margin is set before the first letter appears, so the text does not move while
        // it grows.
        Assert.InRange(text.Margin.Top, 50, 150);
        var shown = new List<string>();
        action!.Play();
        // Update returns true on the step that finishes, so the complete text is not collected
        // here and is checked on its own below.
        while (!action.Update(1))
        {
            if (shown.Count == 0 || shown[^1] != text.Text)
                shown.Add(text.Text);
        }
        const string Stressed = "a <material=\"Common Red\">";
        // Each tag appears whole and takes a step of its own, just as a letter does. The number in
        // brackets becomes one sprite tag at the end.
        Assert.Equal(["a ", Stressed, Stressed + "b", Stressed + "b</material>", Stressed + "b</material> "], shown);
        Assert.Equal(Stressed + "b</material> <sprite index=2>", text.Text);
    }

    /// <summary>
    /// An unknown mark leaves the whole text as it was, even the valid pair after it, and so does a
    /// mark that is never closed.
    /// </summary>
    [Theory]
    [InlineData("plain", "plain")]
    [InlineData("<mg>a</m><my>b</m>c", "<material=\"Common Green\">a</material><material=\"Common Yellow\">b</material>c")]
    [InlineData("<mx>a</m><my>b</m>", "<mx>a</m><my>b</m>")]
    [InlineData("<mr>open", "<mr>open")]
    public void Stressed_words_get_their_color(string text, string expected) => Assert.Equal(expected, TextHelper.ReplaceMaterial(text));

    [Fact]
    public void A_sliced_sprite_takes_each_size()
    {
        _sprite.DrawMode = SpriteDrawMode.Sliced;
        var action = Resize.Create(_sprite, FloatController.CreateLerp(1, 2, 1), FloatController.CreateLerp(3, 5, 1));
        action.Play();
        action.Update(0.5f);
        Assert.Equal(new(1.5f, 4), _sprite.Size);
        action.Stop(true);
        Assert.Equal(new(2, 5), _sprite.Size);
        // Replay starts over after the finished run, so a quarter second gives 1.25 and 3.5 again.
        action.Replay();
        action.Update(0.25f);
        Assert.Equal(new(1.25f, 3.5f), _sprite.Size);
    }

    /// <summary>
    /// Runs from 1 to 2 in half a second, so without an offset the first and last readings are 1
    /// and 2.
    /// </summary>
    private static readonly Curve _ramp = Curve.Linear((0, 1), (0.5f, 2));

    /// <summary>
    /// The offset is added to positions and alpha, but multiplies the scale: 2 turns 1 and 2 into 2
    /// and 4. A scale offset of 0 counts as none, and angle and sorting order ignore the offset.
    /// The first word of the expected string selects what is read back.
    /// </summary>
    public static TheoryData<PropertyType, float, string> Curves => new()
    {
        { PropertyType.PositionX, 1, "x 2 3" },
        { PropertyType.LocalPositionY, 0, "y 1 2" },
        { PropertyType.LocalScaleX, 2, "scale 2 4" },
        { PropertyType.LocalScaleX, 0, "scale 1 2" },
        { PropertyType.Alpha, -1, "alpha 0 1" },
        { PropertyType.EulerAnglesRawZ, 5, "angle 1 2" },
        { PropertyType.SortingOrder, 5, "order 1 2" },
    };

    [Theory, MemberData(nameof(Curves))]
    public void A_curve_changes_its_property_with_its_offset(PropertyType type, float offset, string expected)
    {
        var action = ActionX.Create(_thing, new PropertyCurve(type, _ramp, offset))!;
        action.Play();
        var first = Read();
        action.Update(0.5f);
        Assert.True(action.Finished);
        Assert.Equal(expected, $"{expected.Split(' ')[0]} {first} {Read()}");

        // Alpha is read from the child, which shows that the curve reaches sprites below the
        // animated object.
        float Read() => expected.Split(' ')[0] switch
        {
            "x" => _thing.transform.Position.X,
            "y" => _thing.transform.LocalPosition.Y,
            "scale" => _thing.transform.LocalScale.X,
            "alpha" => _other.Color.A,
            "angle" => _thing.transform.LocalAngle,
            _ => _sprite.SortingOrder,
        };
    }

    [Fact]
    public void Curves_play_together_and_loop_when_the_longest_has_ended()
    {
        PropertyCurve[] curves =
        [
            new(PropertyType.LocalPositionX, _ramp),
            new(PropertyType.LocalPositionY, Curve.Linear((0, 0), (1, 1))),
            new(PropertyType.AnchoredPositionX, _ramp),
            new(PropertyType.EulerAnglesRawX, _ramp),
        ];
        // A single run adds 1 and the loop adds 10, so the sum tells which callback ran and how
        // often.
        var calls = 0;
        Assert.Equal(1, _thing.PlayAction(curves, callback: () => calls++).Duration);
        var loop = _thing.PlayAction(curves, isLoop: true, () => calls += 10);
        // After 1.2 seconds the single run has ended, and the loop is 0.2 into its second round.
        // The length of a round comes from the longest curve, 1 second, not from the ramp.
        foreach (var _ in Enumerable.Range(0, 12))
            Step(0.1);
        Assert.Equal(1, calls);
        Assert.Equal(0.2f, _thing.transform.LocalPosition.Y, 0.001f);
        // Starting a new round did not call the loop's callback; stopping with true does, once.
        loop.Stop(true);
        Assert.Equal(11, calls);
    }

    /// <summary>
    /// The changed number ends at the ramp's 2 plus the offset 100; the other three must keep their
    /// values.
    /// </summary>
    [Theory]
    [InlineData(PropertyType.AnchoredPositionX, 102, 20, 30, 40)]
    [InlineData(PropertyType.AnchoredPositionY, 10, 102, 30, 40)]
    [InlineData(PropertyType.SizeDeltaX, 10, 20, 102, 40)]
    [InlineData(PropertyType.SizeDeltaY, 10, 20, 30, 102)]
    public void A_curve_changes_one_number_of_a_rectangle(PropertyType type, float x, float y, float width, float height)
    {
        var rect = GameObject.CreateRect("rect").Rect!;
        (rect.AnchoredPosition, rect.SizeDelta) = (new(10, 20), new(30, 40));
        var action = ActionX.Create(rect.gameObject, new PropertyCurve(type, _ramp, 100))!;
        action.Play();
        action.Update(0.5f);
        Assert.Equal((new(x, y), new(width, height)), (rect.AnchoredPosition, rect.SizeDelta));
    }
}
