/*
 * Offers comparisons of numbers, texts, dates and versions as methods of one shape, two values in
 * and a bool out, so that one can be picked at run time. Each GetCompareFunc maps an enumeration
 * member to such a method, and GetDesc gives a sign or name to show for it. Texts all go through
 * Compare and versions through Helper.CompareVersion, where only the sign of the result counts.
 * The class keeps no state.
 */
using System;
using System.Numerics;

namespace Nimbril;

/// <summary>
/// Comparisons that can be chosen by a member of an enumeration. Texts compare by ordinal order without regard to
/// case, a missing one first; a missing date is neither before nor after another.
/// </summary>
public static class CompareHelper
{
    public static bool IsEquals<T>(T value1, T value2) where T : INumber<T> => value1 == value2;

    public static bool IsLessThan<T>(T value1, T value2) where T : INumber<T> => value1 < value2;

    public static bool IsGreaterThan<T>(T value1, T value2) where T : INumber<T> => value1 > value2;

    public static bool IsLessThanOrEquals<T>(T value1, T value2) where T : INumber<T> => value1 <= value2;

    public static bool IsGreaterThanOrEquals<T>(T value1, T value2) where T : INumber<T> => value1 >= value2;

    /// <summary>
    /// A kind without a case of its own, Equals included, falls to the last arm and compares for
    /// equality, so a new member needs its own arm here or it silently acts as Equals.
    /// </summary>
    public static Func<T, T, bool> GetCompareFunc<T>(NumberCompareType kind) where T : INumber<T> => kind switch
    {
        NumberCompareType.LessThan => IsLessThan,
        NumberCompareType.GreaterThan => IsGreaterThan,
        NumberCompareType.LessThanOrEquals => IsLessThanOrEquals,
        NumberCompareType.GreaterThanOrEquals => IsGreaterThanOrEquals,
        _ => IsEquals,
    };

    /// <summary>
    /// The cast works because the members are numbered in the order that GetSign expects: LessThan
    /// is 1 and gives "&lt;". A number outside 0 to 4 gives the member's name instead.
    /// </summary>
    public static string GetDesc(NumberCompareType kind) => GetSign((int)kind) ?? $"{kind}";

    /// <summary>
    /// A missing text and an empty one are not equal here, since null sorts before "".
    /// </summary>
    public static bool IsEquals(string? value1, string? value2) => Compare(value1, value2) == 0;

    public static bool IsLessThan(string? value1, string? value2) => Compare(value1, value2) < 0;

    public static bool IsGreaterThan(string? value1, string? value2) => Compare(value1, value2) > 0;

    public static bool IsLessThanOrEquals(string? value1, string? value2) => Compare(value1, value2) <= 0;

    public static bool IsGreaterThanOrEquals(string? value1, string? value2) => Compare(value1, value2) >= 0;

    /// <summary>
    /// Unlike the ordering methods, this takes a missing text as empty. Everything contains the
    /// empty text, so a null value2 gives true even when value1 is null too; the same holds for
    /// IsStartsWith and IsEndsWith.
    /// </summary>
    public static bool IsContains(string? value1, string? value2)
        => (value1 ?? "").Contains(value2 ?? "", StringComparison.OrdinalIgnoreCase);

    public static bool IsStartsWith(string? value1, string? value2)
        => (value1 ?? "").StartsWith(value2 ?? "", StringComparison.OrdinalIgnoreCase);

    public static bool IsEndsWith(string? value1, string? value2)
        => (value1 ?? "").EndsWith(value2 ?? "", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The second value is ignored; it is there only so that the method fits the delegate that
    /// GetCompareFunc returns.
    /// </summary>
    public static bool IsEmpty(string? value1, string? value2) => string.IsNullOrEmpty(value1);

    public static bool IsNotEmpty(string? value1, string? value2) => !string.IsNullOrEmpty(value1);

    public static Func<string?, string?, bool> GetCompareFunc(StringCompareType kind) => kind switch
    {
        StringCompareType.LessThan => IsLessThan,
        StringCompareType.GreaterThan => IsGreaterThan,
        StringCompareType.LessThanOrEquals => IsLessThanOrEquals,
        StringCompareType.GreaterThanOrEquals => IsGreaterThanOrEquals,
        StringCompareType.Contains => IsContains,
        StringCompareType.StartsWith => IsStartsWith,
        StringCompareType.EndsWith => IsEndsWith,
        StringCompareType.Empty => IsEmpty,
        StringCompareType.NotEmpty => IsNotEmpty,
        _ => IsEquals,
    };

    /// <summary>
    /// The members after the first five have no sign, so Contains is described as "Contains".
    /// </summary>
    public static string GetDesc(StringCompareType kind) => GetSign((int)kind) ?? $"{kind}";

    /// <summary>
    /// Two missing dates are equal, and a missing one differs from any date.
    /// </summary>
    public static bool IsEquals(DateTime? value1, DateTime? value2) => value1 == value2;

    public static bool IsLessThan(DateTime? value1, DateTime? value2) => value1 < value2;

    public static bool IsGreaterThan(DateTime? value1, DateTime? value2) => value1 > value2;

    /// <summary>
    /// A comparison with a missing date is false, even when both are missing. So for null and null
    /// this gives false although IsEquals gives true, and it can't be replaced by "less than or
    /// equal" built from the other two.
    /// </summary>
    public static bool IsLessThanOrEquals(DateTime? value1, DateTime? value2) => value1 <= value2;

    public static bool IsGreaterThanOrEquals(DateTime? value1, DateTime? value2) => value1 >= value2;

    public static bool IsNull(DateTime? value1, DateTime? value2) => value1 is null;

    public static bool IsNotNull(DateTime? value1, DateTime? value2) => value1 is not null;

    /// <summary>
    /// Null and NotNull look at the first date only; unknown kinds compare for equality.
    /// </summary>
    public static Func<DateTime?, DateTime?, bool> GetCompareFunc(DateTimeCompareType kind) => kind switch
    {
        DateTimeCompareType.LessThan => IsLessThan,
        DateTimeCompareType.GreaterThan => IsGreaterThan,
        DateTimeCompareType.LessThanOrEquals => IsLessThanOrEquals,
        DateTimeCompareType.GreaterThanOrEquals => IsGreaterThanOrEquals,
        DateTimeCompareType.Null => IsNull,
        DateTimeCompareType.NotNull => IsNotNull,
        _ => IsEquals,
    };

    /// <summary>
    /// Versions get names of their own because their parameters are the same as those of the text
    /// comparisons, so overloads would clash.
    /// </summary>
    public static bool IsVersionEquals(string? value1, string? value2) => Helper.CompareVersion(value1, value2) == 0;

    public static bool IsVersionLessThan(string? value1, string? value2) => Helper.CompareVersion(value1, value2) < 0;

    public static bool IsVersionGreaterThan(string? value1, string? value2)
        => Helper.CompareVersion(value1, value2) > 0;

    public static bool IsVersionLessThanOrEquals(string? value1, string? value2)
        => Helper.CompareVersion(value1, value2) <= 0;

    public static bool IsVersionGreaterThanOrEquals(string? value1, string? value2)
        => Helper.CompareVersion(value1, value2) >= 0;

    public static Func<string?, string?, bool> GetCompareFunc(VersionCompareType kind) => kind switch
    {
        VersionCompareType.LessThan => IsVersionLessThan,
        VersionCompareType.GreaterThan => IsVersionGreaterThan,
        VersionCompareType.LessThanOrEquals => IsVersionLessThanOrEquals,
        VersionCompareType.GreaterThanOrEquals => IsVersionGreaterThanOrEquals,
        _ => IsVersionEquals,
    };

    public static string GetDesc(VersionCompareType kind) => GetSign((int)kind) ?? $"{kind}";

    /// <summary>
    /// The result is negative, zero or positive, and callers test only its sign. "Level" and
    /// "LEVEL" give 0.
    /// </summary>
    private static int Compare(string? value1, string? value2)
        => string.Compare(value1, value2, StringComparison.OrdinalIgnoreCase);

    /// <summary>The first five members are the same in every enumeration.</summary>
    private static string? GetSign(int kind)
        => kind switch { 0 => "=", 1 => "<", 2 => ">", 3 => "<=", 4 => ">=", _ => null };
}
