using System.Collections.Generic;
using Nimbril;

namespace Pellwright;

/// <summary>
/// The interface framework's helpers, a file for each concern. A missing collection reads as empty, and an index
/// outside a collection means its nearest element.
/// </summary>
public static partial class Helper
{
    /// <summary>With <paramref name="nullIfInvalid"/> an index outside gives the empty value.</summary>
    public static T? ForceGet<T>(IReadOnlyList<T>? items, int index, bool nullIfInvalid = false)
        => nullIfInvalid ? items.Get(index) : items.ForceGet(index);

    public static List<T> CreateList<T>(ref List<T>? list) => list ??= [];
}
