/*
 * Tests the record format "[key:value,...]" with its readers and writers.
 * JsonHelper.BrowseKeyValues passes each pair to a callback. KeyValueList keeps pairs in order and
 * allows repeated keys, while Dictionary refuses them. Many cases fix what is left of a broken
 * text, since stored records rely on that, and one test writes random records and reads them back.
 * The shared and pooled instances are refilled by later calls, so what they hold must be used, or
 * explicitly kept, before the next one.
 */
using System;
using System.Collections.Generic;
using System.Text;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Serialization;

public sealed class RecordTests : GameTest
{
    /// <summary>
    /// The last character is taken for the closing bracket unseen, so "[a:12" gives 1. A value that
    /// opens with a quote or bracket ends at its partner, and without one its pair is lost. What
    /// follows a closed value starts the next key: in "[a:b]c,d:1]" that key is "c,d". Spaces
    /// around keys and values go, but a tab stays.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("[ a : 1 , b :x y , c:\"q,r\" ]", "a=1|b=x y|c=q,r")]
    [InlineData("[a:1][b:2]", "a=1|b=2")]
    [InlineData("[a:12", "a=1")]
    [InlineData("[a:1", "a=")]
    [InlineData("[a:1,b:2", "a=1|b=")]
    [InlineData("a:1,b:2", "a=1|b=")]
    [InlineData("[a:\"x", "")]
    [InlineData("[a:\"", "a=")]
    [InlineData("[a: ", "")]
    [InlineData("[a:[1,2", "")]
    [InlineData("[a:1,a:2]", "a=1|a=2")]
    [InlineData("[a:x:y]", "a=x:y")]
    [InlineData("[a:,b:]", "a=|b=")]
    [InlineData("[a:\"x\"y,b:1]", "a=x|y,b=1")]
    [InlineData("[a:[1,[2]],b:\"q]\"]", "a=[1,[2]]|b=q]")]
    [InlineData("[a:{x:[}]", "a={x:[}")]
    [InlineData("[a:b]c,d:1]", "a=b|c,d=1")]
    [InlineData("[\"k\":v]", "k=v")]
    [InlineData("[\"k:1]", "=1")]
    [InlineData("[a:1,\tb:2]", "a=1|\tb=2")]
    [InlineData("]:]", "]=")]
    [InlineData("no pair", "")]
    public void Records_and_broken_records_read(string text, string pairs) => Assert.Equal(pairs, Pairs(text));

    /// <summary>
    /// Nested objects and lists come out as raw text, and true and null as plain words. A brace
    /// within quotes does not end the value, but an escaped quote does: x\"y stops after the
    /// backslash, and the rest runs into the next key.
    /// </summary>
    [Theory]
    [InlineData("""{"code":0,"name":"red car","data":{"x":1,"y":[2,3]},"list":[1,2],"ok":true}""",
        """code=0|name=red car|data={"x":1,"y":[2,3]}|list=[1,2]|ok=true""")]
    [InlineData("""{"a":"x}y","b":2}""", "a=x}y|b=2")]
    [InlineData("""{"a":true,"b":null}""", "a=true|b=null")]
    [InlineData("""{"a":"x\"y","b":2}""", """a=x\|y","b"=2""")]
    public void Flat_json_reads(string text, string pairs) => Assert.Equal(pairs, Pairs(text, isSimpleJson: true));

    [Fact]
    public void A_pair_after_which_the_text_is_impossible_stays()
    {
        // The callback has already received the pair a when the exception comes, so its effects
        // remain.
        var pairs = new List<string>();
        Assert.Throws<ArgumentException>(() => JsonHelper.BrowseKeyValues("[a:1,\":2]", (key, _) => pairs.Add(key)));
        Assert.Equal(["a"], pairs);
        // The list's own reader swallows the exception and keeps the pairs read so far.
        Assert.Equal("[a:1]", KeyValueList.Deserialize("[a:1,\":2]").Serialize());

        var record = new Dictionary();
        // Here the text is sound, but the second a cannot be added; the first value stays.
        Assert.Throws<ArgumentException>(() => record.Deserialize("[a:1,a:2]"));
        Assert.Equal("1", Assert.Single(record).Value);
    }

    /// <summary>
    /// Quotes are added where a comma or an unpaired bracket would end the value early; otherwise
    /// "x]coins:9" could smuggle in a pair of its own. Starting and ending with brackets is not
    /// enough: in "[x],coins:9,[y]" the first one closes too soon. Inside added quotes, a double
    /// quote becomes an apostrophe. A text that is already quoted stays as it is.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("a,b", "\"a,b\"")]
    [InlineData("x]", "\"x]\"")]
    [InlineData("x}", "\"x}\"")]
    [InlineData("[1,2", "\"[1,2\"")]
    [InlineData("{p", "\"{p\"")]
    [InlineData("[1,2]", "[1,2]")]
    [InlineData("{p:1}", "{p:1}")]
    [InlineData("x y", "x y")]
    [InlineData("say \"hi\"", "say \"hi\"")]
    [InlineData("\"a,b\"", "\"a,b\"")]
    [InlineData("x]coins:9", "\"x]coins:9\"")]
    [InlineData("[x],coins:9,[y]", "\"[x],coins:9,[y]\"")]
    [InlineData("x\",coins:9", "\"x',coins:9\"")]
    [InlineData("\"x", "\"'x\"")]
    [InlineData(" \"x", "\" 'x\"")]
    [InlineData(" [x", "\" [x\"")]
    public void Values_are_quoted_where_their_end_would_be_lost(string value, string written)
        => Assert.Equal(written, JsonHelper.GetValueJson(value));

    [Fact]
    public void Any_record_reads_back_as_it_was_written()
    {
        // Has the separators and brackets but no double quote, since one may be written as an
        // apostrophe and would not come back.
        const string Letters = "ab:,[]{} 0é";
        for (var round = 0; round < 500; round++)
        {
            var record = new KeyValueList();
            // Up to five pairs over four keys, so repeated keys occur and must survive in their
            // order.
            for (var i = Chance.Range(0, 6); i > 0; i--)
                record.Add("k" + Chance.Range(0, 4), RandomValue(depth: 2));
            Assert.Equal(All(record), All(KeyValueList.Deserialize(record.Serialize())));
        }

        static string RandomValue(int depth)
        {
            // One value in three is a record itself, at most two deep, since each level passes on
            // a smaller depth.
            if (depth > 0 && Chance.Range(0, 3) == 0)
            {
                var inner = new KeyValueList();
                // Nested texts must close the brackets that they open.
                inner.Add("n", RandomValue(depth - 1).Replace("[", "").Replace("]", ""));
                inner.Add("l", JsonHelper.Serialize([1, Chance.Range(0, 99)]));
                return inner.Serialize();
            }
            var text = new StringBuilder();
            for (var i = Chance.Range(0, 8); i > 0; i--)
                text.Append(Letters[Chance.Range(0, Letters.Length)]);
            // The reader drops spaces around an unquoted value, so outer ones could not be
            // compared.
            return text.ToString().Trim(' ');
        }

        // Pairs in a plain list compare by order and by value, repeated keys included.
        static List<(string, string?)> All(KeyValueList list)
        {
            var pairs = new List<(string, string?)>();
            list.Traverse((key, value) => pairs.Add((key, value)));
            return pairs;
        }
    }

    [Fact]
    public void A_list_keeps_repeated_keys_and_finds_the_first()
    {
        var list = new KeyValueList();
        list.Add("a", 1);
        list.Add("a", 2);
        // Set, Get and Remove act on the first match alone: [a:1,a:2] becomes [a:3,a:2], and after
        // the removal the 2 comes to light.
        list.SetInt("a", 3);
        Assert.Equal("[a:3,a:2]", list.Serialize());
        list.Remove("a");
        Assert.Equal(2, list.GetInt("a"));
        // Setting a date to null removes the key.
        list.SetDateTime("a", null);
        Assert.Equal("", list.Serialize());
        // The quotes protect the outer spaces and the comma, which a bare value would lose.
        list.CheckAddQuoted("q", " x, y ");
        Assert.Equal(" x, y ", KeyValueList.Deserialize(list.Serialize()).GetString("q"));
    }

    [Fact]
    public void Only_what_differs_from_nothing_is_added()
    {
        var list = KeyValueList.Shared;
        list.CheckAdd("a", 0);
        list.CheckAdd("b", false);
        list.CheckAdd("c", "");
        list.CheckAdd("d", (DateTime?)null);
        list.CheckAdd("e", 0f);
        Assert.Equal("", list.Serialize());
        list.CheckAdd("e", 0.5f);
        Assert.Equal("[e:0.5]", list.Serialize());
        // Asking for Shared again gives an empty list, though e was just added.
        Assert.Equal(0, KeyValueList.Shared.Count);
    }

    /// <summary>The list wants whole numbers for flags and takes an empty value as missing; the dictionary does not.</summary>
    [Theory]
    [InlineData("1", true, true, 1)]
    [InlineData("0", false, false, 0)]
    [InlineData("-3", false, true, -3)]
    [InlineData("True", true, true, 9)]
    [InlineData("False", true, false, 9)]
    [InlineData(" 7 ", true, true, 7)]
    [InlineData("99999999999", true, true, 9)]
    [InlineData("", true, true, 9)]
    public void Typed_values_fall_back_to_the_default(string value, bool inList, bool inDictionary, int number)
    {
        var list = new KeyValueList();
        list.Add("k", value);
        var dictionary = new Dictionary { { "k", value } };
        // The defaults true and 9 make a fallback visible: "False" is no number, so the list
        // answers true, while the dictionary reads false. The number beyond the range of int gives
        // 9 in both.
        Assert.Equal((inList, inDictionary, number, number),
            (list.GetBool("k", true), dictionary.GetBool("k", true), list.GetInt("k", 9), dictionary.GetInt("k", 9)));
        Assert.Equal((value.Length == 0 ? "d" : value, value), (list.GetString("k", "d"), dictionary.GetString("k", "d")));
    }

    [Fact]
    public void A_dictionary_rounds_its_fractions()
    {
        // Fractions are rounded to six decimals before CheckAdd looks for zero: 0.0000004 becomes
        // 0 and is left out, 0.0000006 becomes 0.000001 and is written as 1E-06.
        Assert.Equal("[a:0.123457,b:0,c:1E-06]", Dictionary.Serialize(record =>
        {
            record.Add("a", 0.1234567f);
            record.Add("b", 0.00000025f);
            record.CheckAdd("no", 0.0000004f);
            record.CheckAdd("c", 0.0000006f);
        }));
        Assert.Equal("{a:1,\nb:2}", Dictionary.ToString(record =>
        {
            record.Add("a", 1);
            record.Add("b", 2);
        }, '\n'));
    }

    [Fact]
    public void Borrowed_dictionaries_nest_and_can_be_kept()
    {
        Dictionary? kept = null;
        Dictionary.Deserialize("[a:[b:1.5]]", outer => Dictionary.Deserialize(outer.GetString("a"), inner =>
        {
            Assert.Equal(new(1.5f, 0, 0), inner.GetPosition("b", "none"));
            // The outer record must still hold its pair while the inner one is in use, so nested
            // calls need separate instances.
            Assert.Single(outer);
            // Without this the dictionary would go back to the pool after the callback, and the
            // next Deserialize could hand it out and refill it.
            inner.SkipReturnPool = true;
            kept = inner;
        }));
        Dictionary.Deserialize("[c:1]", other => Assert.NotSame(kept, other));
        Assert.Equal("[b:1.5]", kept!.Serialize());
    }

    [Fact]
    public void Objects_in_a_longer_text_are_cut_out()
    {
        const string Text = """{"a":1},{"b":{"c":2}},{"d""";
        var flat = new List<string>();
        JsonHelper.SplitSimpleJsons(Text, flat.Add);
        // The simple splitter stops at the first closing brace and so cuts nested objects short;
        // GetNestedJsons counts the depth. Both leave out the unfinished object at the end.
        Assert.Equal(["""{"a":1}""", """{"b":{"c":2}"""], flat);
        Assert.Equal(["""{"a":1}""", """{"b":{"c":2}}"""], JsonHelper.GetNestedJsons(Text));
        Assert.Equal("a:1", JsonHelper.RemoveOpenClose("[a:1]"));
    }

    /// <summary>
    /// Gives the pairs as one text, and checks on the way that GetKeyValues finds as many pairs as
    /// the callback received.
    /// </summary>
    private static string Pairs(string text, bool isSimpleJson = false)
    {
        var pairs = new List<string>();
        JsonHelper.BrowseKeyValues(text, (key, value) => pairs.Add($"{key}={value}"), isSimpleJson);
        Assert.Equal(pairs.Count, JsonHelper.GetKeyValues(text, isSimpleJson).Count);
        return string.Join('|', pairs);
    }

    [Fact]
    public void A_dictionary_of_texts_gives_back_typed_values_or_the_default()
    {
        // The typed values are turned into texts as they are added.
        var values = new Dictionary<string, string> { { "on", true }, { "off", false }, { "int", -7 }, { "float", 1.5f } };
        values["bad"] = "02/01/24 13:05";
        Assert.Equal((true, false, -7, 1.5f),
            (values.GetBool("on"), values.GetBool("off", true), values.GetInt("int"), values.GetFloat("float")));
        // An unreadable text and a missing key must look alike to the caller.
        foreach (var key in new[] { "bad", "missing" })
        {
            Assert.Equal((3, 0.5f, DateTime.UnixEpoch),
                (values.GetInt(key, 3), values.GetFloat(key, 0.5f), values.GetDateTime(key, DateTime.UnixEpoch)));
        }
    }

    [Fact]
    public void Pairs_that_are_read_replace_the_earlier_ones()
    {
        var pairs = JsonHelper.GetSharedDictionary("[a:1,b:2]");
        // This call refills the dictionary that the first one returned, so pairs now shows a as 3
        // and has lost b.
        JsonHelper.GetSharedDictionary("[a:3]");
        Assert.Equal([new("a", "3")], pairs);
        // Parse clears its target first. A name without a colon is no pair, but an empty value is
        // kept.
        JsonHelper.Parse("""{"b":"x,y", "c":"", "alone"}""", pairs);
        Assert.Equal([new("b", "x,y"), new("c", "")], pairs);
    }
}
