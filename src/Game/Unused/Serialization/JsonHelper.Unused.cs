/*
 * Adds further ways to join, split and read the simple texts in which values are saved. Most of
 * the joining and splitting overloads only adapt their arguments and pass them to a shared method,
 * so a change there reaches them all. The reading methods answer whether the text could be used
 * and give the value through an out parameter. GetSharedDictionary is the one with state between
 * calls, as it hands out the same dictionary again.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Nothing in the game uses these.</content>
public static partial class JsonHelper
{
    public static string Serialize<T>(T[]? a, Func<T, string?> func) => Frame(a, func);
    public static string Serialize<T>(List<T>? list) => Frame(list, static item => PlainText(item));

    /// <summary>An object, when the function gives pairs.</summary>
    public static string ToJson<T>(List<T> list, Func<T, string?> func)
        => $"{{{string.Join(Separator, list.Select(func))}}}";

    public static List<T> ToList2<T>(string? json, Func<string, T> func) => Deserialize2(json, func);

    /// <summary>Fills the dictionary with the quoted texts, taken as key and value in turn.</summary>
    public static void Parse(string json, Dictionary<string, string> keyValues)
    {
        keyValues.Clear();
        var texts = GetQuoted(json);
        // Stops before a last text that has no partner: "a", "b", "c" give only a with b. A key
        // that comes twice throws an ArgumentException, and the pairs before it stay in the
        // dictionary.
        for (var i = 0; i + 1 < texts.Count; i += 2)
            keyValues.Add(texts[i], texts[i + 1]);
    }

    public static void Split(string? s, char separator, out string s1, out string s2, out string s3, out string s4)
    {
        // Takes off the first piece and leaves the rest to the overload with three results, which
        // also settles what happens to missing or surplus pieces. The version with five results
        // builds on this one in turn.
        Split(s, separator, out s1, out var rest);
        Split(rest, separator, out s2, out s3, out s4);
    }

    public static void Split(
        string? s, char separator, out string s1, out string s2, out string s3, out string s4, out string s5)
    {
        Split(s, separator, out s1, out var rest);
        Split(rest, separator, out s2, out s3, out s4, out s5);
    }

    public static string Join<T>(T[]? a, string separator) => JoinItems(a, separator);

    /// <summary>A negative count, or one beyond the end, takes all items.</summary>
    public static string Join<T>(T[]? a, string separator, Func<T, object?> func, int count = -1)
        => a is null ? "" : string.Join(separator, a.Take(count < 0 ? a.Length : count).Select(item => PlainText(func(item))));

    public static string JoinItems<T>(IReadOnlyList<T>? items, Func<T, object?> func, char separator)
        => JoinItems(items, separator.ToString(), item => PlainText(func(item)));

    public static string JoinItems2<T>(IReadOnlyList<T>? items, char separator) where T : ISerialize
        => JoinItems(items, separator.ToString(), static item => item.Serialize());

    public static void Split(string? json, out int[]? a) => a = SplitArray(json);

    public static void SplitItems(string? json, Action<string> callback, char separator)
        => SplitStrings(json, separator, callback);

    public static void SplitItems(string? json, List<string> items, char separator)
        => SplitStrings(json, separator, items);

    public static List<T> SplitItems2<T>(string? json, char separator) where T : IDeserialize, new()
        => SplitItems(json, static text =>
        {
            var item = new T();
            item.Deserialize(text);
            return item;
        }, separator);

    /// <summary>Replaces the list's content.</summary>
    public static void SplitStrings(string? json, char separator, List<string> strings)
    {
        strings.Clear();
        SplitStrings(json, separator, strings.Add);
    }

    public static void SplitStrings(string? json, char separator, Action<string> callback)
    {
        foreach (var item in SplitItems(json, separator))
            callback(item);
    }

    /// <summary>
    /// Answers how many items it wrote. Throws an <see cref="IndexOutOfRangeException"/> when the array is too small.
    /// </summary>
    public static int SplitStrings(string? json, char separator, string[] strings)
    {
        // The count is also the next index to fill. Entries from the returned count onward keep
        // what they held before, so read no further than that.
        var count = 0;
        foreach (var item in SplitItems(json, separator))
            strings[count++] = item;
        return count;
    }

    public static int SplitParams(string? json, string[] @params, char separator)
        => SplitStrings(json, separator, @params);

    /// <summary>
    /// Counts separators, not contents, so empty pieces count too: "a,b" gives 2 and "a," gives 2
    /// as well. Only a null or empty text gives 0.
    /// </summary>
    public static int GetItemCount(string? items, char separator)
        => string.IsNullOrEmpty(items) ? 0 : 1 + items.AsSpan().Count(separator);

    public static DateTime? Deserialize(string? text, DateTime? defaultValue) => text.ToDateTime2() ?? defaultValue;

    public static bool Deserialize(string? text, out bool value)
    {
        // The answer tells whether the text was a number, and the value whether that number is
        // above 0. So "0" answers true with a value of false, and "2" gives true for both.
        var isNumber = TryRead(text, out int number);
        value = number > 0;
        return isNumber;
    }

    /// <summary>An empty text counts as 0.</summary>
    public static bool Deserialize(string? text, out int value) => TryRead(text, out value) || string.IsNullOrEmpty(text);

    /// <summary>
    /// An empty text gets no special treatment here, unlike in the int overload above.
    /// </summary>
    public static bool Deserialize(string? text, out long value) => TryRead(text, out value);

    public static bool TryParse(string? text, out DateTime? value)
    {
        value = text.ToDateTime2();
        return value.HasValue;
    }

    /// <summary>False, with nothing in <paramref name="value"/>, also for types that have no text form here.</summary>
    public static bool TryParse<T>(string? s, out T? value)
    {
        // Set first, so that a failed call leaves the default. An empty text fails for every type,
        // string included.
        value = default;
        if (string.IsNullOrEmpty(s) || ParseAs(typeof(T), s) is not { } parsed)
            return false;
        // The parsed value is boxed as exactly the type asked for, which this cast relies on. A
        // new case in ParseAs must keep to that, or the cast throws.
        value = (T)parsed;
        return true;
    }

    private static object? ParseAs(Type type, string s)
    {
        if (type == typeof(string))
            return s;
        // One character is read as a number, true when above 0. Anything longer must be exactly
        // "True" or "False", so "true" and "10" give null, which means no value.
        if (type == typeof(bool))
            return s.Length == 1 ? TryRead(s, out int flag) ? flag > 0 : null : s switch { "True" => true, "False" => false, _ => null };
        if (type == typeof(int))
            return TryRead(s, out int number) ? number : null;
        if (type == typeof(long))
            return TryRead(s, out long number) ? number : null;
        if (type == typeof(float))
            return Deserialize(s, out float number) ? number : null;
        // Dates are matched only as the nullable type. A plain DateTime, like an int?, finds no
        // case and gives null.
        return type == typeof(DateTime?) ? s.ToDateTime2() : null;
    }

    public const string EmptyString = "";

    /// <summary>The same in one dictionary that the next call fills anew: copy what you keep.</summary>
    public static Dictionary<string, string> GetSharedDictionary(string? json, bool isSimpleJson = false)
    {
        var pairs = _dict.Value;
        // Earlier pairs would otherwise mix with the new ones. Callers that still hold the
        // dictionary from a previous call see it change here.
        pairs.Clear();
        AddPairs(pairs, json, isSimpleJson);
        return pairs;
    }

    /// <summary>A record of the values' plain texts, which must not need quotes.</summary>
    public static string Serialize(IReadOnlyDictionary<string, object?>? pairs)
        => Frame(pairs, static pair => $"{pair.Key}:{PlainText(pair.Value)}");

    /// <summary>The outermost objects in a text, with the objects inside them.</summary>
    public static List<string> GetNestedJsons(string? json)
    {
        var result = new List<string>();
        var depth = 0;
        var start = 0;
        // A null text makes the bound 0, so the loop body is not entered and null is never
        // indexed.
        for (var i = 0; i < (json?.Length ?? 0); i++)
        {
            switch (json![i])
            {
                // The guard does the counting: depth rises at every opening brace, even when the
                // case is not taken, but only the outermost one sets the start. Moving the
                // increment into the body would lose the inner braces.
                case '{' when depth++ == 0:
                    start = i;
                    break;
                // Depth is checked first, so a stray closing brace is passed over and depth never
                // falls below 0. For "[{a{b}}{c}]" depth returns to 0 twice, which gives "{a{b}}"
                // and "{c}". An object still open at the end is not added.
                case '}' when depth > 0 && --depth == 0:
                    result.Add(json[start..(i + 1)]);
                    break;
            }
        }
        return result;
    }
}
