/*
 * Exercises the collection helpers: tolerant indexing, sorted insertion, shuffles and random
 * picks, removal, dictionary comparison and the texts written for logs. A test builds a small
 * collection, calls the helper and compares the result with one worked out by hand. Two tests
 * replay random numbers: they seed Chance, take the expected draws themselves, seed it again with
 * the same number and then let the helper run, so the second seeding has to come right before the
 * helper.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class CollectionTests : GameTest
{
    /// <summary>
    /// ForceGet clamps the index to the ends, so in [7, 8, 9] index -5 gives 7 and 3 gives 9, while
    /// Get answers 0 for both. ForceSet must clamp to the same slot, or the 1 would not be read
    /// back. A null list gives the default.
    /// </summary>
    [Theory]
    [InlineData(-5, 7, 0)]
    [InlineData(1, 8, 8)]
    [InlineData(3, 9, 0)]
    public void A_forced_index_is_the_nearest_another_one_is_empty(int index, int forced, int plain)
    {
        int[] numbers = [7, 8, 9];
        Assert.Equal((forced, plain), (numbers.ForceGet(index), numbers.Get(index)));
        numbers.ForceSet(index, 1);
        Assert.Equal(1, numbers.ForceGet(index));
        Assert.Equal(0, ((List<int>?)null).ForceGet(index));
    }

    /// <summary>
    /// A new item goes behind those with an equal key, in descending lists too: 5a, 5d and 5e stay
    /// in that order both ways. The overload with a comparison must agree with the one with a key.
    /// </summary>
    [Fact]
    public void Equal_items_keep_the_order_of_their_insertion()
    {
        List<(int Key, string Name)> up = [], down = [], compared = [];
        foreach (var item in new (int Key, string Name)[] { (5, "a"), (1, "b"), (9, "c"), (5, "d"), (5, "e"), (1, "f"), (9, "g") })
        {
            up.InsertAsc(item, other => other.Key);
            down.InsertDesc(item, other => other.Key);
            compared.Insert(item, (a, b) => a.Key.CompareTo(b.Key));
        }
        Assert.Equal("bfadecg", string.Concat(up.Select(item => item.Name)));
        Assert.Equal("cgadebf", string.Concat(down.Select(item => item.Name)));
        Assert.Equal(up, compared);
    }

    /// <summary>
    /// The last item is compared first: 6 is not below 3, so it is appended, although a search from
    /// the front would have stopped before the 9. The unique variant still finds the 9 in the
    /// middle and refuses it.
    /// </summary>
    [Fact]
    public void An_unsorted_list_takes_what_is_not_below_its_last_at_the_end()
    {
        List<int> list = [5, 1, 9, 3];
        list.InsertAsc(6);
        Assert.Equal([5, 1, 9, 3, 6], list);
        Assert.False(list.TryInsertUniqueAsc(9));
    }

    /// <summary>Levels replay from their seed, so each call must take its exact number of draws.</summary>
    [Theory]
    [InlineData("shuffle 0", 0)]
    [InlineData("shuffle 1", 0)]
    [InlineData("shuffle 2", 1)]
    [InlineData("shuffle 5", 5)]
    [InlineData("pick from array of 1", 0)]
    [InlineData("pick from list of 1", 1)]
    [InlineData("insert into 0", 0)]
    [InlineData("insert into 4", 1)]
    public void Draws_are_counted(string action, int draws)
    {
        // The digit at the end of the action is the length of the list.
        var length = action[^1] - '0';
        var list = Enumerable.Range(0, length).ToList();
        Chance.Seed(3);
        for (var i = 0; i < draws; i++)
            Chance.Rules.Next();
        // The number that must come next if the helper takes exactly the stated draws; one draw
        // more or less shifts the sequence and gives another.
        var expected = Chance.Rules.Next();
        Chance.Seed(3);
        switch (action[..^2])
        {
            case "shuffle": list.Swap(); break;
            case "pick from array of": list.ToArray().GetRandom(); break;
            case "pick from list of": list.GetRandom(); break;
            default: list.InsertRandom(9); break;
        }
        Assert.Equal(expected, Chance.Rules.Next());
    }

    /// <summary>
    /// Replays the shuffle by hand: one draw for each of the first four places, over all four and
    /// not just the rest, so a place may swap with itself. Items 4 and 5 lie beyond the count and
    /// stay. Changing the range or order of the draws changes the result for a given seed.
    /// </summary>
    [Fact]
    public void A_shuffle_swaps_each_place_with_any_other()
    {
        int[] shuffled = [0, 1, 2, 3, 4, 5], expected = [0, 1, 2, 3, 4, 5];
        Chance.Seed(11);
        for (var i = 0; i < 4; i++)
        {
            var j = Chance.Range(0, 4);
            (expected[i], expected[j]) = (expected[j], expected[i]);
        }
        Chance.Seed(11);
        shuffled.Swap(4);
        Assert.Equal(expected, shuffled);
    }

    /// <summary>
    /// With the flag, the item that was last may not open the new order. A plain shuffle would put
    /// the 3 first in about a third of the rounds, so a hundred rounds show a broken rule almost
    /// surely.
    /// </summary>
    [Fact]
    public void The_former_last_need_not_come_first()
    {
        for (var i = 0; i < 100; i++)
        {
            int[] numbers = [1, 2, 3];
            numbers.Swap(makeFirstDifferenceLast: true);
            Assert.NotEqual(3, numbers[0]);
        }
    }

    /// <summary>
    /// No match gives null, not an empty list, so callers must check for it.
    /// </summary>
    [Fact]
    public void Removed_items_come_back_in_their_order()
    {
        List<int> list = [1, 2, 3, 4];
        Assert.Null(list.RemoveItems(number => number > 4));
        Assert.Equal([2, 4], list.RemoveItems(number => number % 2 == 0));
        Assert.Equal([1, 3], list);
    }

    /// <summary>
    /// Entries are matched by key whatever their order, and values by the given comparison. Null
    /// counts as empty. TryGetKey searches by value and gives 0 when it finds none, which looks the
    /// same as a real key 0.
    /// </summary>
    [Fact]
    public void Dictionaries_compare_by_their_entries()
    {
        Dictionary<int, string> dict = new() { [7] = "a", [-2] = "b" }, same = new() { [-2] = "B", [7] = "A" };
        Assert.True(dict.IsEquals(same, (a, b) => a.Equals(b, StringComparison.OrdinalIgnoreCase)));
        Assert.False(dict.IsEquals(same, string.Equals));
        Assert.False(dict.IsEquals(null, string.Equals));
        Assert.True(new Dictionary<int, string>().IsEquals(null, string.Equals));
        Assert.Equal([-2, 7], dict.GetAscKeys());
        Assert.Equal((7, 0), (dict.TryGetKey("a"), dict.TryGetKey("x")));
    }

    /// <summary>
    /// The first three calls must change nothing: the target is taken, the source is missing, or
    /// both are the same. Had the first one overwritten b, there would be no a left to become c.
    /// </summary>
    [Fact]
    public void A_renamed_key_keeps_its_value_and_never_replaces_another()
    {
        Dictionary<string, int> dict = new() { ["a"] = 1, ["b"] = 2 };
        dict.RenameKey("a", "b");
        dict.RenameKey("x", "y");
        dict.RenameKey("b", "b");
        dict.RenameKey("a", "c");
        Assert.Equal(new Dictionary<string, int> { ["b"] = 2, ["c"] = 1 }, dict);
    }

    /// <summary>
    /// The texts match the expected ones by position. A number limits the items, but with a
    /// function it is the count of indexes passed in, so 4 gives four results for an array of
    /// three. KeyCount lists show shares of the total: 1 of 3 is 33.333%.
    /// </summary>
    [Fact]
    public void Collections_are_written_for_logs()
    {
        int[] numbers = [5, 6, 7];
        var dict = new Dictionary<string, int> { ["a"] = 1, ["b"] = 2 };
        string[] texts =
        [
            ((int[]?)null).ToString2(), new List<int>().ToString2(), numbers.ToString2(2), numbers.ToString("; "),
            numbers.ToString(i => i * 10, 4), numbers.ToString(currentIndex: 1), new[,] { { 1, 2 }, { 3, 4 } }.ToString2(),
            dict.ToString2(), dict.ToLogString(), dict.ToLogLines(), dict.Keys.ToString2(), new List<int>(numbers).ToStringItems(),
            new List<KeyCount<string>> { new("A", 1), new("B", 2) }.ToString2(), new List<KeyCount<string>>().ToString2(),
        ];
        Assert.Equal(
        [
            "(null)", "[]", "[5, 6]", "[5; 6; 7]",
            "[0, 10, 20, 30]", "[5, <6>, 7]", "[1, 2]\n[3, 4]",
            "{\"a\":1, \"b\":2}", "a=1, b=2", "a: 1\nb: 2", "[a, b]", "5 | 6 | 7",
            "Total: 3\n<b>A</b>: 33.333%\n<b>B</b>: 66.667%", "Total: 0",
        ], texts);
    }

    /// <summary>
    /// Multiples of five stay, others go up to the next one, and a negative number comes back as it
    /// is: -3 does not become 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 5)]
    [InlineData(5, 5)]
    [InlineData(6, 10)]
    [InlineData(11, 15)]
    [InlineData(20, 20)]
    [InlineData(-3, -3)]
    public void Numbers_round_up_to_fives(int number, int expected) => Assert.Equal(expected, number.CeilTo5());

    [Theory]
    [InlineData("", true)]
    [InlineData("abc", true)]
    [InlineData("aba", false)]
    [InlineData("abb", false)]
    public void A_double_is_found_wherever_it_stands(string items, bool isUnique) => Assert.Equal(isUnique, items.ToList().IsUnique());

    /// <summary>
    /// Null equals an empty array but shares nothing with a list. A shared item counts at any
    /// position, and a mere prefix such as "a" of "ab" is not equal.
    /// </summary>
    [Theory]
    [InlineData(null, "", true, false)]
    [InlineData("ab", "ab", true, true)]
    [InlineData("ab", "cb", false, true)]
    [InlineData("ab", "ac", false, true)]
    [InlineData("a", "ab", false, true)]
    [InlineData("ab", "cd", false, false)]
    public void Two_lists_are_equal_or_share_an_item(string? first, string second, bool areEqual, bool share)
    {
        Assert.Equal(areEqual, (first?.ToArray()).IsEquals(second.ToArray(), static (a, b) => a == b));
        Assert.Equal(share, (first?.ToList()).HasItemInList([.. second]));
    }
}
