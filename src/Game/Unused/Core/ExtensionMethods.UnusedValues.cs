/*
 * Small extension methods for dates, arrays, lists, colours and vectors, which keep no state of
 * their own. Many are thin forms of a shared worker: the sorted inserts hand a test to
 * InsertBefore, the distance checks compare the result of PlanarSquare, and the nullable date
 * methods forward to those for plain dates. Where a parameter is marked nullable, a missing value
 * mostly gives a neutral answer such as 0, false or an empty text. The methods that change a list
 * work on the caller's own list, while GetCopy and SafeToArray make a new collection.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>Nothing in the game uses these.</content>
public static partial class ExtensionMethods
{
    /// <summary>Whole spans of 24 hours, negative when the date lies before the other.</summary>
    public static int GetTotalDays(this DateTime dateTime, DateTime fromDateTime) => (dateTime - fromDateTime).Days;

    /// <summary>
    /// Without a date to count from the answer is 0, the same as for two moments less than 24 hours
    /// apart.
    /// </summary>
    public static int GetTotalDays(this DateTime dateTime, DateTime? fromDateTime)
        => fromDateTime is { } from ? dateTime.GetTotalDays(from) : 0;

    /// <summary>
    /// Negative once the next date has passed. MathF.Round takes a half to the even number, so 2.5
    /// seconds give 2 and 3.5 give 4. A float holds each whole second only up to 16,777,216, about
    /// 194 days; longer spans are approximate.
    /// </summary>
    public static int GetSecondsToNextDateTime(this DateTime dateTime, DateTime nextDateTime)
        => (int)MathF.Round((float)(nextDateTime - dateTime).TotalSeconds);

    /// <summary>
    /// Two missing dates are equal; a missing and a present one are not.
    /// </summary>
    public static bool IsEquals(this DateTime? dateTime1, DateTime? dateTime2) => dateTime1 == dateTime2;
    public static int CompareTo(this DateTime? dateTime1, DateTime? dateTime2) => dateTime1.Compare(dateTime2);

    /// <summary>
    /// The time of day is cut off on both sides; a missing date equals none.
    /// </summary>
    public static bool IsEqualsDMY(this DateTime dateTime, DateTime? otherDateTime)
        => dateTime.Date == otherDateTime?.Date;

    /// <summary>Whether the date is today on the device's clock.</summary>
    public static bool IsEqualsDMYCurrent(this DateTime? otherDateTime)
        => TimeHelper.CurrentDateTime.IsEqualsDMY(otherDateTime);

    /// <summary>A begun second counts as a whole one.</summary>
    public static string ToHMSString(this float seconds) => ((int)MathF.Ceiling(seconds)).ToHMSString();

    public static string ToStringDDMMYYYY(this DateTime? dateTime) => dateTime?.ToStringDDMMYYYY() ?? "";
    public static string ToNullOrString2(this DateTime? dateTime) => dateTime?.ToString2() ?? "(null)";

    /// <summary>The date, and how far it is from the game's clock.</summary>
    public static string ToString3(this DateTime? dateTime)
        => dateTime is not { } date ? ""
            : $"{date.ToString2()} ({((float)(date - TimeHelper.Now).TotalSeconds).ToHMSString()})";

    /// <summary>
    /// The invariant culture keeps separators and month names the same whatever the device's
    /// language.
    /// </summary>
    public static string ToString(this DateTime? dateTime, string format)
        => dateTime?.ToString(format, CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// IsEquals for arrays relies on the 0 for null to treat a missing array as an empty one.
    /// </summary>
    public static int GetLength(this Array? a) => a?.Length ?? 0;
    /// <summary>
    /// The first dimension counts as rows, the second as columns: new int[2, 3] has 2 rows and 3
    /// columns.
    /// </summary>
    public static int GetRowCount<T>(this T[,] a) => a.GetLength(0);
    public static int GetColumnCount<T>(this T[,] a) => a.GetLength(1);
    /// <summary>
    /// The index lies past the end of any list, so this depends on ForceGet bringing it back to the
    /// last element.
    /// </summary>
    public static T? GetLast<T>(this IReadOnlyList<T>? list) => list.ForceGet(int.MaxValue);

    /// <summary>The colour's own element; without a colour the first one.</summary>
    public static T? ForceGet<T>(this T[]? a, EntityColor color) => a.ForceGet((int)color);

    /// <summary>
    /// An index outside goes to the nearest end: with three elements, 7 writes to 2 and -1 to 0.
    /// The array needs at least one element, since Clamp throws when its upper bound is below the
    /// lower.
    /// </summary>
    public static void ForceSet<T>(this T[] a, int index, T value) => a[Math.Clamp(index, 0, a.Length - 1)] = value;

    /// <summary>
    /// The default is used only when Get answers false, not when the element found is itself null
    /// or zero.
    /// </summary>
    public static T Get<T>(this T[]? a, int index, T defaultValue)
        => a.Get(index, out var value) ? value : defaultValue;

    public static bool TryGet<T>(this T[]? a, int index, [MaybeNullWhen(false)] out T value) => a.Get(index, out value);
    /// <summary>
    /// For several items in one call; a single item still goes to the list's own Add, because
    /// instance methods win over extensions.
    /// </summary>
    public static void Add<T>(this List<T> list, params ReadOnlySpan<T> args) => list.AddRange(args);

    /// <summary>Adds the item unless the list holds an equal one.</summary>
    public static void SafeAdd<T>(this List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    public static void AddIfNotContains<T>(this List<T> list, List<T> subList)
    {
        // Each item is checked against the list as it has grown so far, so repeats within subList
        // go in once: [1] with [2, 2] becomes [1, 2].
        foreach (var item in subList)
            list.SafeAdd(item);
    }

    /// <summary>Makes this list an element-by-element copy of the other.</summary>
    public static void Copy<T>(this List<T> list, List<T> other)
    {
        // Copying a list onto itself must stop here, or Clear would empty the source before it is
        // read.
        if (ReferenceEquals(list, other))
            return;
        list.Clear();
        list.AddRange(other);
    }

    /// <summary>
    /// The new list holds the same elements, so objects in it are shared with the old one.
    /// </summary>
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
        // Each element is compared only with those after it, so the last needs no turn, and a list
        // of none or one is unique.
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
        // Equal lengths make every index below valid in both arrays. If either is null both
        // lengths are 0 and the loop, with its null-forgiving marks, doesn't run.
        if (a1.GetLength() != a2.GetLength())
            return false;
        for (var i = 0; i < a1.GetLength(); i++)
        {
            if (!compareFunc(a1![i], a2![i]))
                return false;
        }
        return true;
    }

    /// <summary>Removes what the function says and returns it in its old order; null when nothing was removed.</summary>
    public static List<T>? RemoveItems<T>(this List<T>? list, Func<T, bool> removeFunc)
    {
        List<T>? removed = null;
        // Going backwards, RemoveAt shifts only elements already visited. The function is
        // therefore asked from last to first.
        for (var i = list.GetCount() - 1; i >= 0; i--)
        {
            var item = list![i];
            if (!removeFunc(item))
                continue;
            (removed ??= []).Add(item);
            list.RemoveAt(i);
        }
        // Items were collected from the end: taking the even ones from [1, 2, 3, 4] gathers 4, 2,
        // which becomes 2, 4.
        removed?.Reverse();
        return removed;
    }

    /// <summary>
    /// Negative numbers are false too.
    /// </summary>
    public static bool ToBool(this int value) => value > 0;
    /// <summary>
    /// A null array becomes an empty span, so null equals an empty array.
    /// </summary>
    public static bool IsEquals(this int[]? a1, int[]? a2) => a1.AsSpan().SequenceEqual(a2);
    /// <summary>
    /// Sum throws on overflow instead of wrapping round.
    /// </summary>
    public static int GetSum(this List<int>? list) => list?.Sum() ?? 0;

    /// <summary>The only element of an array needs no draw; that of a list takes one.</summary>
    public static T? GetRandom<T>(this T[]? a)
        => a is null or [] ? default : a.Length == 1 ? a[0] : a[Chance.Range(0, a.Length)];

    /// <summary>
    /// The list must already be in the comparer's order. Item and comparer travel as state, so the
    /// static lambda captures nothing.
    /// </summary>
    public static void Insert<T>(this List<T> list, T item, Comparison<T> comparer)
        => InsertBefore(list, item, (item, comparer), static (my, other) => my.comparer(my.item, other) < 0);

    /// <summary>
    /// The new item's key is worked out once. The test is strict, so an equal key doesn't count as
    /// a place to insert before: 2 into [1, 2, 3] first passes at 3.
    /// </summary>
    public static void InsertAsc<T>(this List<T> list, T item, Func<T, int> func)
        => InsertBefore(list, item, (key: func(item), func), static (my, other) => my.key < my.func(other));

    /// <summary>
    /// The operands are swapped for falling order: key 5 into [7, 5, 3] first passes at 3.
    /// </summary>
    public static void InsertDesc<T>(this List<T> list, T item, Func<T, int> func)
        => InsertBefore(list, item, (key: func(item), func), static (my, other) => my.func(other) < my.key);

    public static void InsertAsc(this List<int> list, int value)
        => InsertBefore(list, value, value, static (my, other) => my < other);

    /// <summary>False, and no change, when the list holds the value already.</summary>
    public static bool TryInsertUniqueAsc(this List<int> list, int value)
    {
        // This scan works in any order, but the insert after it needs the list to be ascending.
        if (list.Contains(value))
            return false;
        list.InsertAsc(value);
        return true;
    }

    public static Vector3 AddDeltaX(this Vector3 v, float deltaX) => v.Add(deltaX, 0);
    public static Vector3 AddDeltaY(this Vector3 v, float deltaY) => v.Add(0, deltaY);
    public static Vector3 Add(this Vector3 v, Vector2 v2) => v.Add(v2.X, v2.Y);
    /// <summary>
    /// Expects channels from 0 to 1, so 0.2 becomes 0.8; alpha stays.
    /// </summary>
    public static Color ReverseRGB(this Color color) => new(1 - color.R, 1 - color.G, 1 - color.B, color.A);

    /// <summary>
    /// Both sides are squared, which saves a root but loses the sign, so the distance should be 0
    /// or more. Points 3 and 4 apart on X and Y give 25: not less than distance 5, but less than or
    /// equal to it.
    /// </summary>
    public static bool IsLessThan(this Vector3 v, Vector3 v2, float maxDistance)
        => PlanarSquare(v, v2) < maxDistance * maxDistance;

    public static bool IsLessThanOrEqual(this Vector3 v, Vector3 v2, float maxDistance)
        => PlanarSquare(v, v2) <= maxDistance * maxDistance;

    public static bool IsGreaterThan(this Vector3 v, Vector3 v2, float minDistance)
        => PlanarSquare(v, v2) > minDistance * minDistance;

    public static bool IsGreaterThanOrEqual(this Vector3 v, Vector3 v2, float minDistance)
        => PlanarSquare(v, v2) >= minDistance * minDistance;

    /// <summary>
    /// Z takes no part, so points at different depths can be at distance 0.
    /// </summary>
    private static float PlanarSquare(Vector3 v, Vector3 v2)
        => (v2.X - v.X) * (v2.X - v.X) + (v2.Y - v.Y) * (v2.Y - v.Y);

    /// <summary>Whether their boxes in the world meet; touching counts.</summary>
    public static bool Overlap(this BoxCollider2D box, BoxCollider2D otherBox)
    {
        var (a, b) = (box.Bounds, otherBox.Bounds);
        // Two ranges meet when each begins no later than the other ends, and this must hold on
        // both axes: a gap on Y alone gives false.
        return a.XMin <= b.XMax && a.XMax >= b.XMin && a.YMin <= b.YMax && a.YMax >= b.YMin;
    }
}
