using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Nothing in the game uses these.</content>
public static partial class ExtensionMethods
{
    /// <summary>One line for each row.</summary>
    public static string ToString2<T>(this T[,] a)
        => string.Join('\n', Enumerable.Range(0, a.GetRowCount()).Select(
            row => Enumerable.Range(0, a.GetColumnCount()).Select(column => a[row, column]).ToArray().ToString2()));

    /// <summary>Nothing is escaped.</summary>
    public static string ToString2<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
        => $"{{{string.Join(", ", dict.Select(pair => $"\"{pair.Key}\":{pair.Value}"))}}}";

    public static string ToLogString<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
        => string.Join(", ", dict.Select(pair => $"{pair.Key}={pair.Value}"));

    public static string ToLogLines<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
        => string.Join('\n', dict.Select(pair => $"{pair.Key}: {pair.Value}"));

    /// <summary>The total, then each key with its share.</summary>
    public static string ToString2<T>(this List<KeyCount<T>> list)
    {
        var total = list.Sum(item => item.Count);
        var shares = total > 0 ? list.Select(item => $"\n<b>{item.Key}</b>: {item.Count * 100f / total:0.000}%") : [];
        return $"Total: {total}{string.Concat(shares)}";
    }

    public static string ToStringItems<T>(this List<T>? list) => string.Join(" | ", list ?? []);

    /// <summary>The lines that are not empty.</summary>
    public static string[] ToLines(this string s) => s.Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static string[] ToParams(this string s) => s.Split(',');

    /// <summary>Without a leading and a trailing square bracket.</summary>
    public static string? RemoveJsonOpenAndClose(this string? s)
    {
        if (s?.StartsWith(JsonHelper.Open) == true)
            s = s[1..];
        return s?.EndsWith(JsonHelper.Close) == true ? s[..^1] : s;
    }

    /// <summary>Removes the spaces at both ends, and answers whether there were any.</summary>
    public static bool TryTrim(this string? s, out string? s2)
    {
        s2 = s?.Trim(' ');
        return s2?.Length != s?.Length;
    }

    public static int GetLength(this string? s) => s?.Length ?? 0;

    /// <summary>What follows the last separator; false when nothing does.</summary>
    public static bool GetLast(this string? s, char separator, out string substring)
    {
        var last = s?.LastIndexOf(separator) ?? -1;
        substring = last < 0 ? "" : s![(last + 1)..];
        return substring.Length > 0;
    }

    /// <summary>Where each word ends, counted from the beginning; null for a text without a space.</summary>
    public static List<int>? GetWordLengths(this string? s)
        => s is null || !s.Contains(' ') ? null : [.. Enumerable.Range(0, s.Length).Where(i => s[i] == ' '), s.Length];

    /// <summary>Without the marks of bold letters.</summary>
    public static string RemoveTags(this string s) => s.Contains("<b>") ? s.Replace("<b>", "").Replace("</b>", "") : s;
}
