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

    public static string JoinItems<T>(IReadOnlyList<T>? items, char separator) => JoinItems(items, separator.ToString());

    public static string JoinItems<T>(IReadOnlyList<T>? items, string separator)
        => JoinItems(items, separator, static item => PlainText(item));

    public static string JoinItems<T>(IReadOnlyList<T>? items, string separator, Func<T, string?> func)
        => items is null ? "" : string.Join(separator, items.Select(func));

    public static string JoinLines(IReadOnlyList<string>? lines) => JoinItems(lines, "#");

    /// <summary>Null for an empty text.</summary>
    public static int[]? SplitArray(string? json)
        => string.IsNullOrEmpty(json) ? null : [.. GetInts(json, ParamSeparator)];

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
