/*
 * Checks small text helpers for display: pictures in texts, scores, percentages and the part after
 * a separator. They are pure functions of their input, so the class does without the GameTest
 * base.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class TextHelperTests
{
    /// <summary>
    /// The lengths are those at which the text can be cut without splitting a tag: after "Tap " at
    /// 4, the 16 characters of the tag count as one step to 20. Without a complete pair of
    /// brackets, both results are null.
    /// </summary>
    [Theory]
    [InlineData("Tap [2] to start", "Tap <sprite index=2> to start", new[] { 1, 2, 3, 4, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29 })]
    [InlineData("[0]", "<sprite index=0>", new[] { 16 })]
    [InlineData("] [1", null, null)]
    [InlineData(null, null, null)]
    public void A_number_in_brackets_is_a_picture(string? text, string? expected, int[]? expectedLengths)
    {
        Assert.Equal(expected is not null, text.GetTextWithSpriteIndex(out var result, out var lengths));
        Assert.Equal(expected, result);
        Assert.Equal(expectedLengths, lengths);
    }

    /// <summary>
    /// Only numbers from a thousand up are grouped; -5000 stays whole.
    /// </summary>
    [Theory]
    [InlineData(-5000, "-5000")]
    [InlineData(999, "999")]
    [InlineData(1005, "1 005")]
    [InlineData(1234567, "1 234 567")]
    public void Scores_have_their_thousands_apart(int scores, string expected) => Assert.Equal(expected, scores.ToScoresString());

    /// <summary>
    /// Two decimals appear when the percentage has a fraction, yet a negative one is written
    /// without them.
    /// </summary>
    [Theory]
    [InlineData(0.125f, "12.50%")]
    [InlineData(0.1234f, "12.34%")]
    [InlineData(0.5f, "50%")]
    [InlineData(0.005f, "0.50%")]
    [InlineData(-0.125f, "-12%")]
    public void Whole_percentages_have_no_decimals(float ratio, string expected) => Assert.Equal(expected, ratio.ToPercentageString());

    /// <summary>
    /// A separator at the very end counts as not found.
    /// </summary>
    [Theory]
    [InlineData("a.b.c", true, "c")]
    [InlineData("abc.", false, "")]
    [InlineData("abc", false, "")]
    [InlineData(null, false, "")]
    public void The_last_part_follows_the_last_separator(string? text, bool found, string expected)
        => Assert.Equal((found, expected), (text.GetLast('.', out var last), last));
}
