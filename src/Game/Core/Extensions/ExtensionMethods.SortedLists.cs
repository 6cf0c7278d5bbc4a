using System;
using System.Collections.Generic;

namespace Nimbril;

// Lists kept in order by these calls hold equal items in the order of their insertion.
public static partial class ExtensionMethods
{
    public static void InsertDesc<T>(this List<T> list, T item, Comparison<T> func)
        => InsertBefore(list, item, (item, func), static (my, other) => my.func(my.item, other) > 0);

    /// <summary>In ordinal order.</summary>
    public static void InsertAsc(this List<string> list, string item)
        => InsertBefore(list, item, item, static (my, other) => string.CompareOrdinal(my, other) < 0);

    /// <inheritdoc cref="Contains2"/>
    public static bool ContainsAsc(this List<string> list, string item) => list.Contains2(item);

    /// <summary>For a list in ordinal order.</summary>
    public static bool Contains2(this List<string> list, string item)
        => list.BinarySearch(item, StringComparer.Ordinal) >= 0;

    private static void InsertBefore<T, TOrder>(List<T> list, T item, TOrder order, Func<TOrder, T, bool> precedes)
    {
        // First and last come first: most lists grow at an end, and lists that are out of order rely on it.
        if (list.Count == 0 || precedes(order, list[0]))
        {
            list.Insert(0, item);
        }
        else if (!precedes(order, list[^1]))
        {
            list.Add(item);
        }
        else
        {
            var index = 1;
            while (!precedes(order, list[index]))
                index++;
            list.Insert(index, item);
        }
    }
}
