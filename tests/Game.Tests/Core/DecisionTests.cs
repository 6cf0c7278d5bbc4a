using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Core;

public sealed class DecisionTests : GameTest
{
    private static IEnumerable<int> Draw(Func<int> select, int count) => Enumerable.Range(0, count).Select(_ => select());

    [Fact]
    public void Choices_come_by_their_weight()
    {
        var choices = new DecisionHelper(3);
        Assert.False(choices.HasChoice());
        Assert.Equal(-1, choices.Select());
        choices.SetWeight(0, 1);
        choices.SetWeight(2, 3);
        var drawn = Draw(choices.Select, 4000).ToList();
        Assert.DoesNotContain(1, drawn);
        Assert.InRange(drawn.Count(choice => choice == 2), 2850, 3150);
    }

    [Fact]
    public void A_disabled_choice_keeps_its_weight_and_a_removed_one_loses_it()
    {
        var choices = new DecisionHelper(2);
        choices.SetWeight(0, 2);
        choices.SetWeight(1, 1);
        choices.SetChoiceEnabled(0, false);
        choices.SetChoiceEnabled(0, false);
        Assert.All(Draw(choices.Select, 50), choice => Assert.Equal(1, choice));
        Assert.Equal(-1, choices.GetRandomChoice(excludeChoice: 1));
        choices.SetChoiceEnabled(0, true);
        Assert.Equal(2, choices.GetWeight(0));
        choices.RemoveChoice(0);
        choices.SetChoiceEnabled(0, true);
        Assert.False(choices.IsChoiceEnabled(0));
    }

    [Fact]
    public void Forced_choices_come_first_the_last_one_in_front()
    {
        var weighted = new DecisionHelper();
        var rated = new RatedDecisionHelper([1]);
        foreach (var choice in new[] { 4, 7 })
        {
            weighted.Push(choice);
            rated.Push(choice);
        }
        Assert.Equal([7, 4, -1], Draw(weighted.Select, 3));
        Assert.Equal([7, 4, 0], Draw(rated.Select, 3));
    }

    [Fact]
    public void No_choice_comes_too_often_in_a_row_while_there_is_another()
    {
        var choices = new DecisionHelperAdapter(2, maxSame: 2);
        choices.SetWeight(0, 1);
        Assert.Equal([0, 0, 0, 0], Draw(choices.Select, 4));
        choices.SetWeight(1, 1);
        var drawn = Draw(choices.Select, 300).ToList();
        Assert.DoesNotContain(Enumerable.Range(1, 297), i => drawn[i] == drawn[i + 1] && drawn[i] == drawn[i + 2]);
        Assert.Contains(Enumerable.Range(1, 297), i => drawn[i] == drawn[i + 1]);
    }

    [Fact]
    public void A_bag_gives_each_choice_as_often_as_its_rate()
    {
        var bag = new RatedDecisionHelper([2, 0, 1, -3]);
        for (var round = 0; round < 20; round++)
            Assert.Equal([0, 0, 2], Draw(bag.Select, 3).Order());
    }

    [Fact]
    public void Flips_are_fair_and_repeat_from_the_seed()
    {
        Chance.Seed(7);
        var first = Draw(() => RandomHelper.Random5050().ToInt(), 6400).ToList();
        Assert.InRange(first.Sum(), 3000, 3400);
        RandomHelper.Random5050();
        Chance.Seed(7);
        Assert.Equal(first, Draw(() => RandomHelper.Random5050().ToInt(), 6400));
    }

    [Fact]
    public void A_range_reaches_both_ends()
    {
        Assert.Equal([3, 4], Draw(() => RandomHelper.GetRandom(3, 4), 200).Distinct().Order());
        Assert.Equal([3, 4, 5, 6], Draw(() => RandomHelper.GetRandom(3, 6), 200).Distinct().Order());
        Assert.Equal(3, RandomHelper.GetRandom(3, 3));
    }

    [Theory]
    [InlineData(0, 7, new[] { 5 }, new[] { 5 })]
    [InlineData(0, 7, new[] { 0, 3, 7 }, new[] { 0, 3, 7 })]
    [InlineData(2, 3, new[] { 2, 3, 7 }, new[] { 2, 3 })]
    [InlineData(1, 4, new[] { 0, 5 }, new[] { -1 })]
    [InlineData(4, 3, new[] { 3, 4 }, new[] { -1 })]
    public void Only_free_indices_are_found(int start, int end, int[] free, int[] expected)
    {
        var taken = new bool[8];
        for (var i = 0; i < taken.Length; i++)
            taken[i] = Array.IndexOf(free, i) < 0;
        Assert.Equal(expected, Draw(() => RandomHelper.GetRandomIndex(taken, start, end), 300).Distinct().Order());
    }

    [Theory]
    [InlineData(5, 4, 0)]
    [InlineData(5, 5, 1)]
    [InlineData(5, 9, 5)]
    public void Every_index_is_offered_until_one_is_accepted(int start, int end, int count)
    {
        var offered = new List<int>();
        RandomHelper.GetRandomIndex(start, end, index =>
        {
            offered.Add(index);
            return false;
        });
        Assert.Equal(count, offered.Distinct().Count());
        var calls = 0;
        RandomHelper.GetRandomIndex(start, end, _ => ++calls > 0);
        Assert.Equal(Math.Min(count, 1), calls);
    }

    [Fact]
    public void Comparisons_are_chosen_by_kind()
    {
        Assert.True(CompareHelper.GetCompareFunc(StringCompareType.LessThan)("apple", "Banana"));
        Assert.True(CompareHelper.GetCompareFunc(StringCompareType.LessThan)(null, ""));
        Assert.True(CompareHelper.GetCompareFunc(VersionCompareType.GreaterThan)("1.10", "1.9.9"));
        Assert.False(CompareHelper.GetCompareFunc(DateTimeCompareType.LessThanOrEquals)(null, DateTime.MaxValue));
        Assert.True(CompareHelper.GetCompareFunc<int>((NumberCompareType)99)(2, 2));
        Assert.Equal((">=", "Contains"),
            (CompareHelper.GetDesc(NumberCompareType.GreaterThanOrEquals), CompareHelper.GetDesc(StringCompareType.Contains)));
    }
}
