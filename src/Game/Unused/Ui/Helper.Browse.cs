using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright;

// Walks with an element and its index. A test ends its walk by answering true. What is appended meanwhile isn't visited;
// a reverse walk may remove the element it is at.
public static partial class Helper
{
    public static void Browse<T>(IReadOnlyList<T>? items, Action<T, int>? action)
    {
        var count = action is null ? 0 : items.GetCount();
        for (var i = 0; i < count; i++)
            action!(items![i], i);
    }

    public static void Browse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? test)
    {
        var count = test is null ? 0 : items.GetCount();
        for (var i = 0; i < count && !test!(items![i], i); i++)
        {
        }
    }

    public static void BrowseReverse<T>(IReadOnlyList<T>? items, Action<T, int>? action)
    {
        for (var i = action is null ? -1 : items.GetCount() - 1; i >= 0; i--)
            action!(items![i], i);
    }

    public static void BrowseReverse<T>(IReadOnlyList<T>? items, Func<T, int, bool>? test)
    {
        for (var i = test is null ? -1 : items.GetCount() - 1; i >= 0 && !test!(items![i], i); i--)
        {
        }
    }

    // The same with the component of each object, null where it is missing.

    public static void Browse<T>(IReadOnlyList<GameObject?>? objects, Action<T?, int>? action) where T : class
        => Browse(objects, action is null ? null : (item, index) => action(GetComponent<T>(item), index));

    public static void Browse<T>(IReadOnlyList<GameObject?>? objects, Func<T?, int, bool>? test) where T : class
        => Browse(objects, test is null ? null : (item, index) => test(GetComponent<T>(item), index));

    public static void BrowseReverse<T>(IReadOnlyList<GameObject?>? objects, Action<T?, int>? action) where T : class
        => BrowseReverse(objects, action is null ? null : (item, index) => action(GetComponent<T>(item), index));
}
