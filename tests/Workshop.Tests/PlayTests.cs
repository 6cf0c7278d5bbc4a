using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Workshop.Tests;

public sealed class PlayTests
{
    [Theory]
    [InlineData("colours rby", "> . r> r> # / x b> b> y> # / x y> y> b> #", 0)]
    [InlineData("colours rb", "> . r> r> # / x b> b> r> #", 1)]
    [InlineData("colours r", "> . r> r> # / x # # # # / x r> r> # # / x # # # # / x r> r> # #", 1)]
    public void The_end_is_dull_when_few_cars_or_one_colour_are_left(string colors, string rows, int expected)
    {
        using var table = new Table();
        Assert.Equal(expected, table.Play(Table.WithMoves(Make(colors, rows), 1), new CarefulPlayer(), 20, seed: 1).DullEnd);
    }

    [Fact]
    public void A_try_tells_what_the_moves_did_and_what_the_goal_still_wants()
    {
        using var table = new Table();
        var level = Make("colours r; goal CollectTrashCan; T TrashCan_1", "> . r> r> # / x x x T x / > . . . T");

        Assert.Contains("match beside: d2 red, e3 red", Attempt.Run(table, level, 20, seed: 1));
        var text = Attempt.Run(table, level, 20, seed: 1, 1, 9);
        Assert.Contains("1. red into 1>b1 MATCH; match of 3 red at b1 c1 d1; GOAL +1", text);
        Assert.Contains("2. Lane 9 is not there", text);
        Assert.Contains("match beside: e3 red", text);
    }

    [Fact]
    public void A_mended_fire_engine_wants_only_its_road()
    {
        using var table = new Table();
        var level = Make("colours r; goal HelpFireTruck; T FireTruck", "> . r> r> # / x x T> r> #");

        Assert.Contains("match beside: c2", Attempt.Run(table, level, 20, seed: 1));
        var text = Attempt.Run(table, level, 20, seed: 1, 1);
        Assert.DoesNotContain("match beside", text);
        Assert.Contains("clear: d2", text);
    }

    [Fact]
    public void Cars_with_the_same_digit_share_a_colour_in_each_deal()
    {
        using var table = new Table();
        var theme = Theme.Read(["A test.", "colours rgb", "", "> . 1> 1< # # 2> 2<", "x # *> *< # # *> *<"]);
        var maker = new LevelMaker(theme, new Random(1));
        var level = maker.Make()!;
        var pairs = new HashSet<string>();
        for (var i = 0; i < 20; i++)
        {
            string[] colors = [.. new[] { 2, 3, 6, 7 }.Select(column => Words.Describe(level.Cells[0, column])[..1])];
            Assert.Equal((colors[0], colors[2]), (colors[1], colors[3]));
            pairs.Add(colors[0] + colors[2]);
            level = maker.Change(level)!;
        }
        Assert.True(pairs.Count > 2);
    }

    private static LevelData Make(string settings, string rows)
        => new LevelMaker(Theme.Read(["A test.", .. settings.Split("; "), "", .. rows.Split('/')]), new Random(1)).Make()!;
}
