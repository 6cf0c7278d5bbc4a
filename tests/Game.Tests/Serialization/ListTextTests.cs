/*
 * Pins down the compact text forms that JsonHelper reads and writes: histories joined by "|",
 * numbers joined by "_", bracketed lists, row tables and request bodies. Most theories feed one
 * text and join the parts with "|", so that an empty, dropped or untrimmed part shows in the
 * result. Several cases hold damaged text, where the exact remainder matters. Only the table test
 * goes through a file, which it writes before loading.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class ListTextTests : GameTest
{
    /// <summary>
    /// Over the limit, items are dropped from behind the first: a|b|c|d with e makes five, so a
    /// limit of 3 leaves a|d|e. An item already there is not added again, yet the text is still cut
    /// and counts as changed. A limit of 1 keeps the newest alone, and 0 means no limit. Items are
    /// compared whole, so "a" is not found in "ab".
    /// </summary>
    [Theory]
    [InlineData("a|b|c|d", "e", 3, "a|d|e", true)]
    [InlineData("a|b|c|d", "c", 3, "a|c|d", true)]
    [InlineData("a|b", "b", 3, "a|b", false)]
    [InlineData("a|b", "c", 3, "a|b|c", true)]
    [InlineData("a|b", "c", 2, "a|c", true)]
    [InlineData("a", "b", 1, "b", true)]
    [InlineData("a|b", "a", 1, "a", true)]
    [InlineData("ab|b", "b", 0, "ab|b", false)]
    [InlineData("ab|b", "a", 0, "ab|b|a", true)]
    [InlineData("", "a", 2, "a", true)]
    [InlineData("a", "", 2, "a", false)]
    public void A_history_keeps_its_first_and_its_newest(string items, string item, int most, string result, bool isChanged)
    {
        Assert.Equal(isChanged, JsonHelper.TryAppend(items, item, out var appended, most));
        Assert.Equal(result, appended);
    }

    /// <summary>
    /// A separator at the very start does not split, so "|x" is its own first and last item, while
    /// one at the end leaves an empty last item.
    /// </summary>
    [Theory]
    [InlineData("a|b|c", "a", "c")]
    [InlineData("a", "a", "a")]
    [InlineData("|x", "|x", "|x")]
    [InlineData("x|", "x", "")]
    public void A_history_has_ends(string items, string first, string last)
        => Assert.Equal((first, last), (JsonHelper.GetFirstItem(items), JsonHelper.GetLastItem(items)));

    /// <summary>
    /// The cut is at the first separator; without one, the whole text goes to the first part and
    /// the second is empty.
    /// </summary>
    [Theory]
    [InlineData("a:b:c", "a", "b:c")]
    [InlineData("a:", "a", "")]
    [InlineData(":b", "", "b")]
    [InlineData("ab", "ab", "")]
    public void The_last_field_takes_the_rest(string text, string first, string second)
    {
        JsonHelper.Split(text, ':', out string s1, out var s2);
        Assert.Equal((first, second), (s1, s2));
    }

    [Fact]
    public void Numbers_join_and_split()
    {
        Assert.Equal("3_5_8", JsonHelper.Join([3, 5, 8]));
        // An empty place between two separators counts as 0, but an empty text gives null.
        Assert.Equal([3, 0, 8], JsonHelper.SplitArray("3__8")!);
        Assert.Null(JsonHelper.SplitArray(""));
        // Without further numbers the leading 7 is dropped too, and the text is empty.
        Assert.Equal(("7_1_2", ""), (JsonHelper.Join(7, [1, 2]), JsonHelper.Join(7, [])));
        JsonHelper.Split("7_1_2", out var index, out int[]? rest);
        Assert.Equal((7, 2), (index, rest!.Length));
        // Without a separator nothing is read, not even the 7, and the values left from the call
        // before are overwritten with 0 and null.
        JsonHelper.Split("7", out index, out rest);
        Assert.Equal((0, null), (index, rest));
        // Neither an unreadable field nor a missing one stops the reading: x and the absent fourth
        // both become 0.
        JsonHelper.Split("1:x:3", ':', out int a, out int b, out int c, out int d);
        Assert.Equal((1, 0, 3, 0), (a, b, c, d));
        // The caller's array must have room for all parts; here two meet one place.
        Assert.Throws<IndexOutOfRangeException>(() => JsonHelper.SplitParams("a,b", new string[1], ','));
    }

    /// <summary>
    /// The text replaces what the map holds, and the result tells whether that made a difference.
    /// Repeated keys are summed: 1_5_1_2 gives key 1 the value 5 + 2 = 7. A key without a value at
    /// the end is ignored.
    /// </summary>
    [Theory]
    [InlineData("1_5_2_7", "1_5_2_7", false)]
    [InlineData("1_5_1_2", "1_7", true)]
    [InlineData("1_5_x", "1_5", true)]
    [InlineData("", "", true)]
    public void A_map_tells_whether_its_text_changed_it(string text, string after, bool isChanged)
    {
        var map = new Dictionary<int, int> { [1] = 5, [2] = 7 };
        Assert.Equal(isChanged, JsonHelper.Deserialize(text, map));
        Assert.Equal(after, JsonHelper.Serialize(map));
        map.Clear();
        Assert.False(JsonHelper.Deserialize("", map));
    }

    /// <summary>
    /// The last character is taken for the closing bracket whatever it is: "[1,2,34" loses its 4,
    /// and "1,2,3" its whole last item. Spaces before an item are skipped, those after it stay, and
    /// a second comma in a row belongs to the next item.
    /// </summary>
    [Theory]
    [InlineData("[1,2,3]", "1|2|3")]
    [InlineData("[ 1, 2 ]", "1|2 ")]
    [InlineData("[a,,b]", "a|,b")]
    [InlineData("[1,2,34", "1|2|3")]
    [InlineData("1,2,3", "1|2")]
    [InlineData("[]", "")]
    public void Flat_lists_read(string text, string items)
        => Assert.Equal(items, string.Join('|', JsonHelper.ToList(text, item => item)));

    /// <summary>
    /// Commas inside the inner brackets do not split, and each record keeps its brackets so that it
    /// can be parsed on its own.
    /// </summary>
    [Theory]
    [InlineData("[[1,2],[3]]", "[1,2]|[3]")]
    [InlineData("[[a:1],[a:2]]", "[a:1]|[a:2]")]
    [InlineData("[]", "")]
    public void Lists_of_records_read(string text, string items)
        => Assert.Equal(items, string.Join('|', JsonHelper.ToList2(text, item => item)));

    /// <summary>
    /// Unlike the flat reader, this one keeps an empty item in the middle and the space before an
    /// item; an empty one at the end is dropped. Without an opening bracket the text stays one
    /// item.
    /// </summary>
    [Theory]
    [InlineData("""["u1","u2"]""", "u1|u2")]
    [InlineData("[u1,u2]", "u1|u2")]
    [InlineData("[a,,b]", "a||b")]
    [InlineData("[a,]", "a")]
    [InlineData("[a, b]", "a| b")]
    [InlineData(",a", ",a")]
    public void Lists_of_texts_read(string text, string items)
        => Assert.Equal(items, string.Join('|', JsonHelper.GetStrings(text)));

    [Fact]
    public void Lists_are_written_without_spaces()
    {
        int[] numbers = [4, 5, 6];
        // A limit of 0 gives an empty text, not "[]", just as an empty list does.
        Assert.Equal(["[4,5,6]", "[4,5]", ""],
            [JsonHelper.Serialize(numbers), JsonHelper.Serialize(numbers, 2), JsonHelper.Serialize(numbers, 0)]);
        Assert.Equal(("", "{}"), (JsonHelper.Serialize(new List<float>()), JsonHelper.ToJson(new List<int>(), _ => "")));
        Assert.Equal("[0.5,1E-05]", JsonHelper.Serialize(new List<float> { 0.5f, 0.00001f }));
    }

    /// <summary>
    /// Rows arrive one by one, so those before the damage are kept. A blank line between rows or a
    /// key repeated within a row ends the reading, and the row with the repeated key is not
    /// delivered. In the third case the header around the rows is skipped.
    /// </summary>
    [Theory]
    [InlineData("""[{"id":"1","n":5},{"id":"2","n":7}]""", "id=1 n=5|id=2 n=7")]
    [InlineData("[\n{\n\"id\": \"1\",\n\"n\": 5,\n\"l\": [\n\"x\",\n\"y\"\n],\n\"e\": \"\"\n},\n{\n\"id\":\"2\"\n}\n]",
        "id=1 n=5 l=[x, y] e=|id=2")]
    [InlineData("{\n\"table\": \"t\",\n\"rows\":\n[\n{\n\"id\": 1\n},", "id=1")]
    [InlineData("{\n\"id\": 1\n},\n{\n\"id\": 2,\n\"id\": 3\n}", "id=1")]
    [InlineData("{\n\"id\": 1\n},\n\n{\n\"id\": 2\n}", "id=1")]
    public void Tables_read_up_to_their_damage(string table, string expected)
    {
        Assert.True(Engine.SafeFile.Write(FileHelper.GetPath("table.json"), System.Text.Encoding.UTF8.GetBytes(table)));
        var rows = new List<string>();
        JsonHelper.LoadJson("table.json", row => rows.Add(string.Join(' ', row.Select(cell => $"{cell.Key}={cell.Value}"))));
        Assert.Equal(expected, string.Join('|', rows));
    }

    [Fact]
    public void Requests_are_valid_json_whatever_the_names_hold()
    {
        // Arguments alternate between key and value. A nested Join result goes in as it is, a
        // string is quoted, and null becomes an empty text.
        Assert.Equal("""{"uid":"u1","lv":12,"ok":True,"f":0.5,"obj":{"a":1},"n":""}""",
            JsonHelper.Join("uid", "u1", "lv", 12, "ok", true, "f", 0.5f, "obj", JsonHelper.Join("a", 1), "n", null));
        Assert.Equal("""{"name":"{\"coins\":9}\\\u000a"}""", JsonHelper.Join("name", "{\"coins\":9}\\\n"));
        var texts = new Dictionary<string, string> { ["a"] = "1", ["b"] = "x" };
        Assert.Equal("""{"a":"1","b":"x"}""", JsonHelper.Join(texts));
        // Keys that are wanted but missing, such as c, are left out.
        Assert.Equal("""{"b":"x"}""", JsonHelper.Join(texts, ["b", "c"]));
        Assert.Equal(("""["k1","k2"]""", "[]"), (JsonHelper.Join(["k1", "k2"]).Text, JsonHelper.Join((List<string>?)null).Text));
    }

    [Fact]
    public void Texts_are_trimmed_and_cut()
    {
        // Each bracket is removed by itself, even if its partner is missing.
        Assert.Equal(["x", "x", "x", ""], new[] { "[x]", "[x", "x]", "[]" }.Select(text => text.RemoveJsonOpenAndClose()));
        Assert.True("  a ".TryTrim(out var trimmed) && trimmed == "a");
        // False means that there was nothing to trim.
        Assert.False("a".TryTrim(out _));
        // Empty lines are dropped, but empty parameters are kept.
        Assert.Equal(2, "a\n\nb".ToLines().Length);
        Assert.Equal(3, "a,,b".ToParams().Length);
        Assert.True(((string?)null).IsSame(""));
    }
}
