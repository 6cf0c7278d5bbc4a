using System;
using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

public static partial class Helper
{
    /// <summary>All whole numbers between the two, both included.</summary>
    public static int[] GetValues(int from, int to) => to < from ? [] : [.. Enumerable.Range(from, to - from + 1)];

    /// <summary>From 0 up to, but without, the count.</summary>
    public static int[] CreateIndices(int count) => GetValues(0, count - 1);

    public static string[] GetNames(string format, int from, int to)
        => Array.ConvertAll(GetValues(from, to), value => string.Format(format, value));

    /// <summary>Calls back for each element with its index until the answer is true.</summary>
    public static void Browse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? callback)
        => Pellwright.Helper.Browse(items, callback);

    public static void BrowseReverse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? callback)
        => Pellwright.Helper.BrowseReverse(items, callback);

    public static T[]? CopyArray<T>(T[]? a) => a?.ToArray();

    public static T[] CreateArray<T>(T[]? a1, T[]? a2) => [.. a1 ?? [], .. a2 ?? []];

    /// <summary>Grows the array, keeping its elements; it never shrinks.</summary>
    public static void Expand<T>(ref T[]? a, int newSize)
    {
        if (a is null || a.Length < newSize)
            Array.Resize(ref a, newSize);
    }

    public static int GetEnumCount<T>() where T : struct, Enum => Enum.GetNames<T>().Length;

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
