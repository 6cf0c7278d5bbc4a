using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

// Texts for logs and for the ToString of records; nothing reads them back.
public static partial class ExtensionMethods
{
    /// <summary>"[1, 2, 3]"; a negative count means all.</summary>
    public static string ToString2<T>(this IReadOnlyCollection<T>? items, int count = -1)
        => items.ToString(", ", count);

    public static string ToString<T>(this IReadOnlyCollection<T>? items, string separator, int count = -1)
        => items is null ? "(null)" : $"[{string.Join(separator, count < 0 ? items : items.Take(count))}]";

    /// <summary>The function's answers for 0, 1 and so on; the collection only gives the default of their number.</summary>
    public static string ToString<T, TValue>(this IReadOnlyCollection<T>? items, Func<int, TValue> func, int count = -1)
        => items is null ? "(null)" : Enumerable.Range(0, count < 0 ? items.Count : count).Select(func).ToArray().ToString2();

    /// <summary>The same with the item at the index in angle brackets.</summary>
    public static string ToString(this int[]? a, int currentIndex)
        => a.ToString(i => i == currentIndex ? $"<{a![i]}>" : $"{a![i]}");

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
}
