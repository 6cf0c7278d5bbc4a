using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;
using Ui = Pellwright.Helper;

namespace Game.Tests.Core;

public sealed class HelperTests : GameTest
{
    [Theory]
    [InlineData("1.10.0", "1.9.9", 1)]
    [InlineData("2", "2.0.0", 0)]
    [InlineData("1.2.3.4", "1.2", 0)]
    [InlineData("1.", "1.0.1", -1)]
    [InlineData(".5", null, 0)]
    public void Versions_compare_by_number(string? version1, string? version2, int expected)
        => Assert.Equal(expected, Helper.CompareVersion(version1, version2));

    [Theory]
    [InlineData("25-12-2030 18:30", "2030-12-25 18:30:00")]
    [InlineData("1/1/2030 7", "2030-01-01 07:00:00")]
    [InlineData("31/2/2024", "2024-02-29 00:00:00")]
    [InlineData("5/13/23 1:2:3", "2023-12-05 01:02:03")]
    [InlineData("x/y/z", "2000-01-01 00:00:00")]
    [InlineData("1/1/2030 25:00", null)]
    [InlineData("1/1/12345", null)]
    [InlineData("", null)]
    public void A_date_reads_day_first(string text, string? expected)
        => Assert.Equal(expected, Helper.ParseDateTime(text)?.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture));

    [Fact]
    public void Missing_parts_of_a_date_are_todays()
    {
        Helper.ParseDMY("7", out var day, out var month, out var year);
        Assert.Equal((7, Clock.Now.Month, Clock.Now.Year), (day, month, year));
        Helper.ParseDMY("7/", out _, out month, out _);
        Assert.Equal(Clock.Now.Month, month);
    }

    [Fact]
    public void A_random_order_holds_each_number_once()
    {
        for (var i = 0; i < 50; i++)
            Assert.Equal([1, 2, 3, 4, 5, 6], Helper.CreateRandomLevels(6).Order());
        int[] indices = [9, 9, 9, 9];
        Helper.MakeRandomIndices(indices, 3);
        Assert.Equal([0, 1, 2, 9], indices.Order());
        Assert.Equal(9, indices[3]);
    }

    [Fact]
    public void Curves_are_measured_in_the_plane()
    {
        Vector3 start = new(0, 0, 50), control = new(0, 2, 0), end = new(2, 2, -50);
        Assert.Equal(4, Helper.GetQuadBezierLength(start, end, control));
        Assert.Equal(3.246f, Helper.GetQuadBezierLength(start, control, end, 0.01f), 0.01f);
        Assert.Equal(MathF.Sqrt(8), Helper.GetQuadBezierLength(start, control, end, 1));
        Assert.Equal(MathF.Sqrt(8), Helper.GetCubicBezierLength(start, start, end, end), 0.001f);
    }

    [Theory]
    [InlineData(4, 2, 0.5f, -3f, 6, 0)]
    [InlineData(-4, 2, 0.5f, 1.5f, -2, 2.5f)]
    [InlineData(0, -2, 3f, 0f, -2, -2)]
    public void An_offset_bends_away_from_the_end(float x, float y, float offsetX, float offsetY, float controlX, float controlY)
        => Assert.Equal(new Vector3(controlX, controlY, 0),
            Helper.GetQuadBezierControlPos(default, new Vector3(x, y, 0), new Vector2(offsetX, offsetY)));

    [Theory]
    [InlineData(-1, false, 0)]
    [InlineData(0, true, 0)]
    [InlineData(4, true, 3)]
    [InlineData(99, true, 6)]
    public void A_threshold_is_the_last_that_is_reached(int value, bool found, int expected)
        => Assert.Equal((found, expected), (Helper.GetItem([0, 3, 6], key => key, value, out var item), item));

    [Theory]
    [InlineData(12.5f, 5, 10)]
    [InlineData(17.5f, 5, 20)]
    [InlineData(-7, 5, -5)]
    public void Rounding_halfway_goes_to_the_even_multiple(float source, float modulus, int expected)
        => Assert.Equal(expected, Ui.Round(source, modulus));

    [Theory]
    [InlineData("Horizontal", true, 1)]
    [InlineData("horizontal", false, 0)]
    [InlineData("7", true, 7)]
    [InlineData("Horizontal,Vertical", false, 0)]
    [InlineData(null, false, 0)]
    public void An_enumeration_reads_exact_names_and_numbers(string? text, bool found, int expected)
        => Assert.Equal((found, (Way)expected), (Ui.TryToEnum<Way>(text, out var way), way));

    private enum Way
    {
        None,
        Horizontal,
        Vertical,
    }

    [Fact]
    public void Merged_lists_also_join_the_incoming_ones()
    {
        List<(string, int)> rewards = [("coins", 2)];
        Ui.CombineLists(rewards, [("coins", 3), ("lives", 1), ("lives", 4)], (a, b) => a.Item1 == b.Item1,
            (a, b) => (a.Item1, a.Item2 + b.Item2));
        Assert.Equal([("coins", 5), ("lives", 5)], rewards);
    }

    [Fact]
    public void A_reverse_walk_may_remove_where_it_is()
    {
        List<int> numbers = [1, 2, 3, 4];
        Ui.BrowseReverse(numbers, (number, index) =>
        {
            numbers.RemoveAt(index);
            return number == 2;
        });
        Assert.Equal([1], numbers);
    }

    [Fact]
    public void A_table_reads_its_numbered_columns()
    {
        Assets.Add("Editor/Wheel/CSVs/Rewards.csv",
            "name,reward1,reward2,rewardCount\nfirst,\"a,b\",,7\n,skipped,1,2\\n\"second\",1.5,4,x");
        var texts = new List<string>();
        Ui.LoadCSV("Rewards", "Wheel", rows =>
        {
            foreach (var row in rows)
            {
                texts.Add($"{Ui.GetString(row, "name")} {Ui.GetInt(row, "rewardCount")}");
                Ui.GetSimilarKeys(row, "reward", i => $"reward{i}", (text, i) => texts.Add($"{i}={text}"));
            }
        });
        Assert.Equal(["first 7", "1=a,b", "second 0", "1=1.5", "2=4"], texts);
        Ui.LoadCSV("Missing", "Wheel", _ => Assert.Fail("There is no such table."));
    }

    [Theory]
    [InlineData(null, "(null)")]
    [InlineData("abc", "\"abc\"")]
    [InlineData("", "\"\"")]
    [InlineData("[a:1]", "[a:1]")]
    [InlineData("{0}", "{0}")]
    [InlineData(7, "7")]
    public void A_logged_value_is_quoted_when_it_is_a_plain_text(object? value, string shown)
    {
        Log.Warning("{0}!", Log.GetLog("Load", "file", value));
        Assert.Equal($"Load: file=<b>{shown}</b>!", Log.Recent.Last().Text);
    }

    [Fact]
    public void A_walk_ends_when_its_test_says_so_and_leaves_out_what_is_added_meanwhile()
    {
        var (items, seen) = (new List<string> { "a", "b", "c" }, "");
        Ui.Browse(items, (item, index) => (seen += item + index).Contains('b'));
        Assert.Equal("a0b1", seen);
        Ui.Browse(items, (item, _) => items.Add(item));
        Assert.Equal("abcabc", string.Concat(items));
    }
}
