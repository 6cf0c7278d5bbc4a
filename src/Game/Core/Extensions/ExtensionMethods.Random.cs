using System.Collections.Generic;
using Engine;

namespace Nimbril;

// How often each of these draws is fixed: a level replays from its seed.
public static partial class ExtensionMethods
{
    public static T? GetRandom<T>(this List<T>? a) => a is null or [] ? default : a[Chance.Range(0, a.Count)];

    public static void InsertRandom<T>(this List<T> list, T item)
        => list.Insert(list.Count == 0 ? 0 : Chance.Range(0, list.Count + 1), item);

    /// <summary>Shuffles the first <paramref name="count"/> elements; all of them when it is negative.</summary>
    public static void Swap<T>(this IList<T> list, int count = -1)
    {
        if (count < 0)
            count = list.Count;
        if (count == 2)
        {
            if (Chance.Value > 0.5f)
                list.Exchange(0, 1);
        }
        else if (count > 2)
        {
            for (var i = 0; i < count; i++)
                list.Exchange(i, Chance.Range(0, count));
        }
    }

    /// <summary>Shuffles, if wanted so that the item that was the last doesn't come first.</summary>
    public static void Swap(this int[]? a, bool makeFirstDifferenceLast)
    {
        if (a is null or [])
            return;
        var last = a[^1];
        a.Swap(-1);
        if (makeFirstDifferenceLast && a.Length > 2 && a[0] == last)
            a.Exchange(0, Chance.Range(1, a.Length));
    }

    private static void Exchange<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);
}
