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

    /// <summary>The element nearest to the index; the empty value when there is none at all.</summary>
    public static T? ForceGet<T>(this IReadOnlyList<T>? a, int index)
        => a is null || a.Count == 0 ? default : a[Math.Clamp(index, 0, a.Count - 1)];

    /// <summary>The empty value outside the collection.</summary>
    public static T? Get<T>(this IReadOnlyList<T>? a, int index) => a.Get(index, out var value) ? value : default;

    public static bool Get<T>(this IReadOnlyList<T>? a, int index, [MaybeNullWhen(false)] out T value)
    {
        var isInside = a is not null && index >= 0 && index < a.Count;
        value = isInside ? a![index] : default;
        return isInside;
    }

    public static T? TryGet<T>(this T[]? array, int index) => array.Get(index);
}
