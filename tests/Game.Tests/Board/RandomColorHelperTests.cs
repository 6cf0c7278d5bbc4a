/*
 * Checks the rows of colour numbers that decide in which order car colours come. Rows with fixed
 * tables are compared with their promised length, shares and spacing; rows made at random are held
 * to the same or looser limits. AssertSpread does the measuring for the tests of evenly spread
 * rows.
 */
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class RandomColorHelperTests : GameTest
{
    [Theory]
    [InlineData(2, 3, 5, 20, 2)]
    [InlineData(3, 4, 15, 42, 2)]
    [InlineData(3, 5, 15, 42, 3)]
    [InlineData(4, 5, 10, 40, 2)]
    [InlineData(4, 6, 10, 40, 2)]
    [InlineData(5, 6, 5, 40, 2)]
    [InlineData(5, 7, 5, 40, 2)]
    public void No_colour_is_missing_for_long_or_comes_too_often(int colorCount, int maxDistance, int rowCount, int length, int longestRun)
    {
        for (var index = 0; index < rowCount; index++)
        {
            var row = RandomColorHelper.CreateRandomColors(colorCount, maxDistance, index)!;
            Assert.Equal(length, row.Length);
            // The colours share a row equally: 42 cars in 3 colours are 14 of each.
            Assert.All(Enumerable.Range(0, colorCount), color => Assert.Equal(length / colorCount, row.Count(other => other == color)));
            AssertSpread(row, colorCount, maxDistance, longestRun);
        }
    }

    private static void AssertSpread(int[] row, int colorCount, int maxDistance, int longestRun)
    {
        // Each colour becomes one digit, so a position in the text is a position in the row. This
        // holds for fewer than ten colours.
        var text = string.Concat(row);
        for (var color = 0; color < colorCount; color++)
        {
            Assert.DoesNotContain(new string((char)('0' + color), longestRun + 1), text);
            // Splitting at a colour leaves the stretches without it; one more than a stretch's
            // length is the distance to the next such car. In "0110" colour 0 has distances 1 and
            // 3. The piece behind the last one isn't measured, and a colour that is missing
            // altogether makes Max throw.
            var gaps = text.Split((char)('0' + color));
            Assert.InRange(gaps[..^1].Max(gap => gap.Length + 1), 1, maxDistance);
        }
    }

    [Fact]
    public void A_levels_own_colours_take_turns()
    {
        var colors = RandomColorHelper.CreateRandomColors([0, 1, 0, 0, 1])!;
        Assert.Equal(20, colors.Length);
        // Two colours with equal rates take a row for two, whose numbers are then turned into the
        // level's own colours, 1 and 4.
        Assert.Equal([1, 4], colors.Distinct().Order());
    }

    [Theory]
    [InlineData(1, 0, 0, 0, 0)]
    [InlineData(1, 2, 1, 0, 0)]
    [InlineData(0, 0, 0, 0, 0)]
    public void Other_levels_have_no_fixed_order(params int[] rates) => Assert.Null(RandomColorHelper.CreateRandomColors(rates));

    [Fact]
    public void A_distance_that_no_table_has_takes_the_nearest()
        => Assert.Equal(RandomColorHelper.CreateRandomColors(2, 3, 1), RandomColorHelper.CreateRandomColors(2, 5, 1));

    [Fact]
    public void New_rows_can_be_made()
    {
        var made = Enumerable.Range(0, 50)
            .Select(_ => RandomColorHelper.FixColors(4, RandomColorHelper.CreateRandomColors([1, 1, 1, 1], 40, 6), 2, 6))
            .OfType<int[]>().ToList();
        Assert.NotEmpty(made);
        Assert.All(made, row => AssertSpread(row, 4, 6, 2));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void A_loose_row_has_every_colour_near_both_ends_and_keeps_the_rates(int repeatCount)
    {
        for (var round = 0; round < 20; round++)
        {
            var row = new int[4 * repeatCount];
            Assert.True(RandomColorHelper.CreateRandom([2, 0, 1, 1], maxDistance: 4, repeatCount, row));
            // The rates add up to 4, so the first four and the last four cars each hold one full
            // set: 0 twice, 2 and 3 once. With a repeat count of 1 both ends are the same four
            // cars.
            Assert.All([row[..4], row[^4..]], static end => Assert.Equal([0, 0, 2, 3], end.Order()));
            Assert.Equal((repeatCount, repeatCount), (row.Count(static color => color == 2), row.Count(static color => color == 3)));
        }
    }
}
