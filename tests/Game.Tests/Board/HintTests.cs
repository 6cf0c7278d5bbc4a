using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class HintTests : BoardTest
{
    private readonly List<Car> _cars = [];

    [Theory]
    [InlineData("x # # x / > r^ r^ . / > b^ b^ b^ / x # # #", EntityColor.Red, "(1, 0)")]
    [InlineData("x # # x / > r^ r^ . / > b^ b^ b^ / x # # #", EntityColor.Green, null)]
    [InlineData("x # # x / > r^ r^ . / > b^ b^ b^ / x # # #", EntityColor.None, null)]
    [InlineData("x r^ x / x r^ x / > . . / x x x", EntityColor.Red, null)]
    public void The_deployer_that_makes_a_match(string board, EntityColor color, string? deployer)
    {
        Load(board);
        foreach (var isSmart in new[] { false, true })
            Assert.Equal(deployer, Board.GetHint(color, isSmart, out _, _cars)?.ToString());
        Assert.Equal(deployer is not null, _cars.Count > 0);
    }

    /// <summary>Two matches of the same size; one stands beside something better.</summary>
    [Theory]
    [InlineData("x r^ r^ x / Box r^ r^ x / x . . # / x ^ ^ x", "(3, 1)")]
    [InlineData("x r^ r^ x / x r^ r^ b< / x . . # / x ^ ^ x", "(3, 2)")]
    [InlineData("x r^ r^ x / x r^ r^ b^ / Box . . # / x ^ ^ x", "(3, 1)")]
    [InlineData("x r^ r^ x / Construction r^ r^ b< / x . . # / x ^ ^ x", "(3, 1)")]
    [InlineData("x r^ r^ x / Mailbox2 r^ r^ b< / x . . # / x ^ ^ x", "(3, 1)")]
    [InlineData("x r^ r^ x / Flowerpot r^ r^ b< / x . . # / x ^ ^ x", "(3, 1)")]
    [InlineData("x r^ r^ x / FireHydrant_0 r^ r^ b< / x . . # / x ^ ^ x", "(3, 1)")]
    public void A_smart_hint_frees_something(string board, string deployer)
    {
        for (var seed = 0; seed < 4; seed++)
        {
            Load("x # # x / " + board, targetCount: 9);
            Assert.Equal(deployer, MoveUp(Board.GetHint(EntityColor.Red, isSmart: true, out _, _cars)));
        }

        static string? MoveUp(Cell? cell) => cell is null ? null : $"({cell.Row - 1}, {cell.Column})";
    }

    [Fact]
    public void A_smart_hint_forgets_a_mended_hydrant()
    {
        Load("x # # x / x r^ r^ x / FireHydrant_0 r^ r^ b< / x . . # / x ^ ^ x", targetCount: 9);
        for (var hit = 0; hit < 2; hit++)
            Board.GetCell(2, 0)!.Object!.OnDamaged(DamageType.PoliceCar, null);
        Assert.Equal("(4, 2)", Board.GetHint(EntityColor.Red, isSmart: true, out _, _cars)?.ToString());
    }

    /// <summary>In the second a car of the colour waits further off, in the last one two do so round the bend.</summary>
    [Theory]
    [InlineData("x x x x x x / . . . . . Box / . . . . . . / ^ ^ ^ ^ ^ ^", "(3, 5)")]
    [InlineData("x x x x x x / . . r^ . . Box / . . . . . . / ^ ^ ^ ^ ^ ^", "(3, 2)")]
    [InlineData("x x x x x x / . . . Sculpture . . / . . . . . . / ^ ^ ^ ^ ^ ^", "(3, 3)")]
    [InlineData("> . Redirecter_4 x x / x x . x x / x x r^ x x / x x r^ x x / > . . . Box", "(0, 0)")]
    public void Where_nothing_matches_a_place_near_the_goal(string board, string deployer)
    {
        Load(board, targetCount: 9);
        Assert.Equal(deployer, Board.GetPlace(EntityColor.Red)?.ToString());
    }

    /// <summary>One lies nearer to the goal.</summary>
    [Fact]
    public void Of_matches_that_are_worth_the_same_any_is_shown()
    {
        Load("x x x x x x x / # r^ # # r^ # Box / # r^ # # r^ # # / # . # # . # # / # ^ # # ^ # #", targetCount: 9);
        var shown = Enumerable.Range(0, 30).Select(_ => $"{Board.GetHint(EntityColor.Red, isSmart: true, out var _, _cars)}");
        Assert.Equal(["(4, 1)", "(4, 4)"], shown.Distinct().Order());
    }

    [Fact]
    public void A_pair_shows_only_when_a_hint_must_come()
    {
        Load("> r^ . / x # x");
        Assert.Null(Board.GetHint(EntityColor.Red, isSmart: true, out _, _cars));
        Board.ForceHint = true;
        Assert.Equal("(0, 0)", Board.GetHint(EntityColor.Red, isSmart: true, out _, _cars)?.ToString());
    }

    /// <summary>A player who waits must get the same game.</summary>
    [Fact]
    public void Hints_leave_the_dice_of_the_rules_alone()
    {
        Load("v v v v / r^ r^ r^ . / # # # #");
        Chance.Seed(7);
        Board.GetHint(EntityColor.Red, isSmart: true, out _, _cars);
        var drawn = Chance.Rules.Next();
        Chance.Seed(7);
        Assert.Equal(Chance.Rules.Next(), drawn);
    }
}
