using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>
/// Small lists inside one value: the items joined by a separator that none of them may contain. An empty text has no
/// items; empty items count; what should be a number and is none reads as 0.
/// </content>
public static partial class JsonHelper
{
    public static string Join(int[]? a) => JoinItems(a, ParamSeparator);

    public static string Join(List<int>? list, char separator) => JoinItems(list, separator);

    /// <summary>The index before the items; nothing at all when there are none.</summary>
    public static string Join(int index, int[]? a) => a is { Length: > 0 } ? $"{index}{ParamSeparator}{Join(a)}" : "";

    public static string Join<T>(T[]? a, string separator) => JoinItems(a, separator);

    /// <summary>A negative count, or one beyond the end, takes all items.</summary>
    public static string Join<T>(T[]? a, string separator, Func<T, object?> func, int count = -1)
        => a is null ? "" : string.Join(separator, a.Take(count < 0 ? a.Length : count).Select(item => PlainText(func(item))));

    public static string JoinItems<T>(IReadOnlyList<T>? items, char separator) => JoinItems(items, separator.ToString());

    public static string JoinItems<T>(IReadOnlyList<T>? items, string separator)
        => JoinItems(items, separator, static item => PlainText(item));

    public static string JoinItems<T>(IReadOnlyList<T>? items, Func<T, object?> func, char separator)
        => JoinItems(items, separator.ToString(), item => PlainText(func(item)));

    public static string JoinItems<T>(IReadOnlyList<T>? items, string separator, Func<T, string?> func)
        => items is null ? "" : string.Join(separator, items.Select(func));

    public static string JoinItems2<T>(IReadOnlyList<T>? items, char separator) where T : ISerialize
        => JoinItems(items, separator.ToString(), static item => item.Serialize());

    public static string JoinLines(IReadOnlyList<string>? lines) => JoinItems(lines, "#");

    /// <summary>None for an empty text.</summary>
    public static int[]? SplitArray(string? json)
        => string.IsNullOrEmpty(json) ? null : [.. GetInts(json, ParamSeparator)];

    public static void Split(string? json, out int[]? a) => a = SplitArray(json);

    /// <summary>Reads what <see cref="Join(int, int[])"/> wrote.</summary>
    public static void Split(string? json, out int index, out int[]? a)
    {
        var numbers = SplitArray(json);
        (index, a) = numbers is { Length: >= 2 } ? (numbers[0], numbers[1..]) : (0, null);
    }

    public static List<int> GetInts(string? json, char separator)
        => SplitItems(json, static item => item.ToInt(), separator);

    public static List<string> SplitItems(string? json, char separator)
        => string.IsNullOrEmpty(json) ? [] : [.. json.Split(separator)];

    public static List<T> SplitItems<T>(string? json, Func<string, T> func, char separator)
        => string.IsNullOrEmpty(json) ? [] : [.. json.Split(separator).Select(func)];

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
        var count = 0;
        foreach (var item in SplitItems(json, separator))
            strings[count++] = item;
        return count;
    }

    public static int SplitParams(string? json, string[] @params, char separator)
        => SplitStrings(json, separator, @params);

    public static int GetItemCount(string? items, char separator)
        => string.IsNullOrEmpty(items) ? 0 : 1 + items.AsSpan().Count(separator);

    /// <summary>The map's keys and values in turn.</summary>
    public static string Serialize(Dictionary<int, int> map)
        => string.Join(ParamSeparator, map.Select(static pair => $"{pair.Key}{ParamSeparator}{pair.Value}"));

    /// <summary>
    /// Fills the map from what <see cref="Serialize(Dictionary{int, int})"/> wrote and answers whether that changed it.
    /// The values of a repeated key are added up.
    /// </summary>
    public static bool Deserialize(string? text, Dictionary<int, int> map)
    {
        if (text.IsSame(Serialize(map)))
            return false;
        map.Clear();
        var numbers = GetInts(text, ParamSeparator);
        for (var i = 0; i + 1 < numbers.Count; i += 2)
            map[numbers[i]] = map.GetValueOrDefault(numbers[i]) + numbers[i + 1];
        return true;
    }
}
