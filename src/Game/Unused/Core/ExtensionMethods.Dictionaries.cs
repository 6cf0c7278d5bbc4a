using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static bool IsNullOrEmpty<TKey, TValue>([NotNullWhen(false)] this Dictionary<TKey, TValue>? dict) where TKey : notnull
        => dict is null || dict.Count == 0;

    public static List<TKey> GetKeys<TKey, TValue>(this Dictionary<TKey, TValue> dict) where TKey : notnull
        => [.. dict.Keys];

    public static List<int> GetAscKeys<TValue>(this Dictionary<int, TValue> dict)
    {
        var keys = dict.GetKeys();
        keys.Sort();
        return keys;
    }

    public static void Set<TKey, TValue>(this Dictionary<TKey, TValue> dict, TKey key, TValue value) where TKey : notnull
        => dict[key] = value;

    /// <summary>Nothing happens when there is no such key, or when another entry has the new one.</summary>
    public static void RenameKey<TValue>(this Dictionary<string, TValue> dict, string key, string newKey)
    {
        if (!dict.ContainsKey(newKey) && dict.Remove(key, out var value))
            dict.Add(newKey, value);
    }

    public static bool TryRemove<TValue>(this Dictionary<string, TValue> dict, string key) => dict.Remove(key);

    /// <summary>The first key that has the value; the empty one when none has it.</summary>
    public static TKey? TryGetKey<TKey, TValue>(this Dictionary<TKey, TValue> dict, TValue value) where TKey : notnull
    {
        foreach (var (key, other) in dict)
        {
            if (EqualityComparer<TValue>.Default.Equals(other, value))
                return key;
        }
        return default;
    }

    /// <summary>Whether both hold the same keys with values that the function takes as equal; missing is empty.</summary>
    public static bool IsEquals<TKey, TValue>(this Dictionary<TKey, TValue>? dict1, Dictionary<TKey, TValue>? dict2,
        Func<TValue, TValue, bool> comparer) where TKey : notnull
    {
        if (dict1.GetCount() != dict2.GetCount())
            return false;
        if (dict1.IsNullOrEmpty())
            return true;
        foreach (var (key, value) in dict1)
        {
            if (!dict2!.TryGetValue(key, out var other) || !comparer(value, other))
                return false;
        }
        return true;
    }

    /// <summary>True when the key is there; the value is empty when it is of another type.</summary>
    public static bool TryGet<T>(this Dictionary<string, object>? dict, string key, out T? value)
    {
        value = default;
        if (dict is null || !dict.TryGetValue(key, out var stored))
            return false;
        if (stored is T wanted)
            value = wanted;
        return true;
    }
}
