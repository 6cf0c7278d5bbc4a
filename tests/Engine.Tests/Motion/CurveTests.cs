/*
 * Checks curves and gradients by their values at chosen times, without a game. In the text form a
 * word such as "linear" or "hold" sets how the keys after it are reached, and without one the way
 * is smooth.
 */
using System;
using Xunit;

namespace Engine.Tests;

public sealed class CurveTests
{
    /// <summary>
    /// Smooth at 0.25 is 3 * 0.0625 - 2 * 0.015625 = 0.15625. Of two keys at one time the later
    /// counts.
    /// </summary>
    [Theory]
    [InlineData("linear 0:0 2:4", -1, 0)]
    [InlineData("linear 0:0 2:4", 0.5, 1)]
    [InlineData("linear 0:0 2:4", 3, 4)]
    [InlineData("0:0 1:1", 0.25, 0.15625)]
    [InlineData("0:0 1:1 2:0", 1, 1)]
    [InlineData("hold 0:1 0.5:0", 0.49, 1)]
    [InlineData("hold 0:1 0.5:0", 0.5, 0)]
    [InlineData("0:0 linear 1:1 hold 2:5", 0.5, 0.5)]
    [InlineData("0:0 linear 1:1 hold 2:5", 1.9, 1)]
    [InlineData("linear 0:0 1:1 1:3 2:3", 1, 3)]
    [InlineData("linear 1:7", 5, 7)]
    public void A_curve_goes_through_its_keys_and_stays_at_its_ends(string text, float time, float value)
        => Assert.Equal(value, Curve.Parse(text).Evaluate(time), 5);

    [Fact]
    public void The_tangents_shape_the_way()
    {
        var curve = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1, 0, 0));
        // Halfway the values give 0.5 and the outgoing tangent adds 2 / 8.
        Assert.Equal(0.75f, curve.Evaluate(0.5f), 5);
    }

    [Fact]
    public void A_remembered_key_serves_in_any_order_of_times()
    {
        var curve = Curve.Parse("0:0 0.2:5 linear 0.5:-1 hold 0.6:3 smooth 1:2");
        // No such key exists, and the times jump back and forth, so a remembered key may be only a
        // hint.
        var key = 99;
        foreach (var time in new[] { 0.9f, 0.1f, 0.55f, 0.3f, 1.5f, -1, 0.2f, float.NaN, 0.7f })
            Assert.Equal(curve.Evaluate(time), curve.Evaluate(time, ref key));
    }

    [Theory]
    [InlineData("")]
    [InlineData("linear")]
    [InlineData("0:0 1")]
    [InlineData("0:0 1:one")]
    public void A_broken_text_is_refused(string text) => Assert.Throws<FormatException>(() => Curve.Parse(text));

    [Fact]
    public void Keys_out_of_order_are_refused() => Assert.Throws<ArgumentException>(() => Curve.Linear((1, 0), (0, 1)));

    [Theory]
    [InlineData(-1, 1, 0, 0)]
    [InlineData(0.25, 0.5, 0.5, 0.5)]
    [InlineData(0.5, 0, 1, 1)]
    [InlineData(2, 0, 1, 0)]
    public void A_gradient_mixes_colours_and_alpha_apart(float time, float red, float green, float alpha)
    {
        // Colour ends at 0.5 but alpha goes on to 1, so each needs its own search for keys.
        var gradient = new Gradient([new(0, new Color(1, 0, 0)), new(0.5f, new Color(0, 1, 0))], [new(0, 0), new(0.5f, 1), new(1, 0)]);
        var color = gradient.Evaluate(time);
        Assert.Equal((red, green, alpha), (color.R, color.G, color.A));
    }
}
