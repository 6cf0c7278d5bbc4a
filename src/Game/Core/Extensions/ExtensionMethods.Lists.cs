using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

/// <summary>
/// The short calls that the whole game uses. Counting, looking up and copying take a missing collection as empty;
/// what changes a collection needs one.
/// </summary>
public static partial class ExtensionMethods
{
    public static int GetCount<T>(this IReadOnlyCollection<T>? items) => items?.Count ?? 0;

    public static int GetLength(this Array? a) => a?.Length ?? 0;

    public static int GetRowCount<T>(this T[,] a) => a.GetLength(0);

    public static int GetColumnCount<T>(this T[,] a) => a.GetLength(1);

    public static T? GetLast<T>(this IReadOnlyList<T>? list) => list.ForceGet(int.MaxValue);

    /// <summary>The element nearest to the index; the empty value when there is none at all.</summary>
    public static T? ForceGet<T>(this IReadOnlyList<T>? a, int index)
        => a is null || a.Count == 0 ? default : a[Math.Clamp(index, 0, a.Count - 1)];

    /// <summary>The colour's own element; without a colour the first one.</summary>
    public static T? ForceGet<T>(this T[]? a, EntityColor color) => a.ForceGet((int)color);

    public static void ForceSet<T>(this T[] a, int index, T value) => a[Math.Clamp(index, 0, a.Length - 1)] = value;

    /// <summary>The empty value outside the collection.</summary>
    public static T? Get<T>(this IReadOnlyList<T>? a, int index) => a.Get(index, out var value) ? value : default;

    public static T Get<T>(this T[]? a, int index, T defaultValue)
        => a.Get(index, out var value) ? value : defaultValue;

    public static bool Get<T>(this IReadOnlyList<T>? a, int index, [MaybeNullWhen(false)] out T value)
    {
        var isInside = a is not null && index >= 0 && index < a.Count;
        value = isInside ? a![index] : default;
        return isInside;
    }

    public static T? TryGet<T>(this T[]? array, int index) => array.Get(index);

    public static bool TryGet<T>(this T[]? a, int index, [MaybeNullWhen(false)] out T value) => a.Get(index, out value);

    public static void Add<T>(this List<T> list, params ReadOnlySpan<T> args) => list.AddRange(args);

    /// <summary>Adds the item unless the list holds an equal one.</summary>
    public static void SafeAdd<T>(this List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    public static void AddIfNotContains<T>(this List<T> list, List<T> subList)
    {
        foreach (var item in subList)
            list.SafeAdd(item);
    }

    /// <summary>Makes this list an element-by-element copy of the other.</summary>
    public static void Copy<T>(this List<T> list, List<T> other)
    {
        if (ReferenceEquals(list, other))
            return;
        list.Clear();
        list.AddRange(other);
    }

    [return: NotNullIfNotNull(nameof(list))]
    public static List<T>? GetCopy<T>(this List<T>? list) => list is null ? null : [.. list];

    [return: NotNullIfNotNull(nameof(list))]
    public static T[]? SafeToArray<T>(this List<T>? list) => list?.ToArray();

    /// <summary>Whether the lists share an element.</summary>
    public static bool HasItemInList<T>(this List<T>? list, List<T> otherList)
    {
        if (list is null)
            return false;
        foreach (var item in list)
        {
            if (otherList.Contains(item))
                return true;
        }
        return false;
    }

    public static bool IsUnique<T>(this IReadOnlyList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            for (var j = i + 1; j < list.Count; j++)
            {
                if (EqualityComparer<T>.Default.Equals(list[i], list[j]))
                    return false;
            }
        }
        return true;
    }

    /// <summary>Compares element by element; a missing array equals an empty one.</summary>
    public static bool IsEquals<T>(this T[]? a1, T[]? a2, Func<T, T, bool> compareFunc)
    {
        if (a1.GetLength() != a2.GetLength())
            return false;
        for (var i = 0; i < a1.GetLength(); i++)
        {
            if (!compareFunc(a1![i], a2![i]))
                return false;
        }
        return true;
    }

    /// <summary>Removes what the function says and returns it in its old order; none when nothing was removed.</summary>
    public static List<T>? RemoveItems<T>(this List<T>? list, Func<T, bool> removeFunc)
    {
        List<T>? removed = null;
        for (var i = list.GetCount() - 1; i >= 0; i--)
        {
            var item = list![i];
            if (!removeFunc(item))
                continue;
            (removed ??= []).Add(item);
            list.RemoveAt(i);
        }
        removed?.Reverse();
        return removed;
    }
}
