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
}
