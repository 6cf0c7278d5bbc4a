using System;
using System.Linq;

namespace Nimbril;

public static partial class Helper
{
    /// <summary>All whole numbers between the two, both included.</summary>
    public static int[] GetValues(int from, int to) => to < from ? [] : [.. Enumerable.Range(from, to - from + 1)];

    /// <summary>From 0 up to, but without, the count.</summary>
    public static int[] CreateIndices(int count) => GetValues(0, count - 1);

    /// <summary>
    /// In an array sorted by the function's answers, the last element whose answer the value reaches. False when it
    /// reaches none.
    /// </summary>
    public static bool GetItem<T>(T[]? a, Func<T, int> func, int value, out T? item)
    {
        var index = a is null ? -1 : Array.FindLastIndex(a, element => value >= func(element));
        item = a.TryGet(index);
        return index >= 0;
    }
}
