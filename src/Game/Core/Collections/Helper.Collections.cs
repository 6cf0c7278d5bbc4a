using System;
using System.Collections.Generic;
using Nimbril;

namespace Pellwright;

/// <summary>
/// The interface framework's helpers, a file for each concern. A missing collection reads as empty, and an index
/// outside a collection means its nearest element.
/// </summary>
public static partial class Helper
{
    public static int GetCount<T>(IReadOnlyCollection<T>? items) => items.GetCount();

    /// <summary>With <paramref name="nullIfInvalid"/> an index outside gives the empty value.</summary>
    public static T? ForceGet<T>(IReadOnlyList<T>? items, int index, bool nullIfInvalid = false)
        => nullIfInvalid ? items.Get(index) : items.ForceGet(index);

    public static T? GetLastElement<T>(IReadOnlyList<T>? items) => items.GetLast();

    /// <summary>Nothing happens without an element; no collection grows.</summary>
    public static void ForceSet<T>(IList<T>? items, T value, int index)
    {
        if (items is { Count: > 0 })
            items[Math.Clamp(index, 0, items.Count - 1)] = value;
    }

    public static void SetLastElement<T>(T[]? items, T value) => ForceSet(items, value, int.MaxValue);

    public static List<T> CreateList<T>(ref List<T>? list) => list ??= [];

    /// <summary>
    /// Merges the source into the destination: an incoming element joins the first existing one that the condition
    /// accepts, else it is appended.
    /// </summary>
    public static void CombineLists<T>(List<T>? destination, List<T>? source, Func<T, T, bool> condition, Func<T, T, T> combine)
    {
        if (destination is null || source is null)
            return;
        foreach (var incoming in source)
        {
            var index = destination.FindIndex(existing => condition(existing, incoming));
            if (index < 0)
                destination.Add(incoming);
            else
                destination[index] = combine(destination[index], incoming);
        }
    }

    public static void ForKeys<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, Action<TKey>? action) where TKey : notnull
        => ForKeys(dictionary, (key, _) => action?.Invoke(key));

    public static void ForKeys<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, Action<TKey, int>? action) where TKey : notnull
    {
        if (dictionary is null)
            return;
        var index = 0;
        foreach (var key in dictionary.Keys)
            action?.Invoke(key, index++);
    }

    public static bool SafeContainsKey<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, TKey key) where TKey : notnull
        => dictionary is not null && dictionary.ContainsKey(key);

    /// <summary>A key that is there keeps its value.</summary>
    public static void SafeAdd<TKey, TValue>(Dictionary<TKey, TValue>? dictionary, TKey key, TValue value) where TKey : notnull
        => dictionary?.TryAdd(key, value);
}
