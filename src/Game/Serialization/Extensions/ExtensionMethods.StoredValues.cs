using System;
using System.Globalization;

namespace Nimbril;

/// <content>Values read from stored texts.</content>
public static partial class ExtensionMethods
{
    /// <summary>The date with its kind, to the tick, as a number; local dates are kept as the moment they mean.</summary>
    public static string ToSaveString(this DateTime dateTime) => JsonHelper.Serialize(dateTime.ToBinary());

    public static string ToSaveString(this DateTime? dateTime) => dateTime?.ToSaveString() ?? "";

    /// <summary>
    /// Reads <see cref="ToSaveString(DateTime)"/>. Null for 0 and for what is no number; an
    /// <see cref="ArgumentException"/> for a number that is no date.
    /// </summary>
    public static DateTime? ToDateTime(this string? text)
        => text.ToLong() is not 0 and var value ? DateTime.FromBinary(value) : null;

    /// <summary>The same for what comes from a file or the network, where a number that is no date is null.</summary>
    internal static DateTime? ToStoredDateTime(this string? text) => ReadFromOutside(text, ToDateTime);

    /// <inheritdoc cref="ToStoredDateTime"/>
    internal static DateTime? ToStoredDateTime2(this string? text) => ReadFromOutside(text, ToDateTime2);

    private static DateTime? ReadFromOutside(string? text, Func<string?, DateTime?> read)
    {
        try
        {
            return read(text).InGameTime();
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    /// <summary>
    /// For a date from outside: it is brought between 1970 and 2100, so that sums with it stay in the calendar. What is no date at all
    /// reads as the very first one, and is null.
    /// </summary>
    internal static DateTime? InGameTime(this DateTime? date) => date switch
    {
        { Ticks: 0 } => null,
        { Year: < 1970 } => new DateTime(1970, 1, 1, 0, 0, 0, date.Value.Kind),
        { Year: >= 2100 } => new DateTime(2100, 1, 1, 0, 0, 0, date.Value.Kind),
        _ => date,
    };

    /// <summary>
    /// Reads dates for display, day or year first, and the saved number. Text that is none of them gives the first of
    /// all dates; an impossible day or hour is an <see cref="ArgumentException"/>.
    /// </summary>
    public static DateTime? ToDateTime2(this string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var hasTime = text.IndexOf(' ') >= 1;
        if (hasTime && text.Length < 19)
            return null;
        if (hasTime || text.Length == 10)
        {
            if (!char.IsAsciiDigit(text[2]))
                return ReadDate(text, year: 6, month: 3, day: 0, hasTime);
            if (!char.IsAsciiDigit(text[4]))
                return ReadDate(text, year: 0, month: 5, day: 8, hasTime);
            if (hasTime)
                return null;
        }
        return DateTime.FromBinary(text.ToLong());
    }

    private static DateTime ReadDate(string text, int year, int month, int day, bool hasTime)
    {
        var (hour, minute, second) = hasTime ? (text.GetInt2(11), text.GetInt2(14), text.GetInt2(17)) : default;
        return new DateTime(text.GetInt4(year), text.GetInt2(month), text.GetInt2(day), hour, minute, second);
    }

    /// <summary>A single character other than 0 is true; longer texts must be "true" or "false" in any case.</summary>
    public static bool ToBool(this string? text, bool defaultValue = false)
    {
        if (string.IsNullOrEmpty(text))
            return defaultValue;
        if (text.Length == 1)
            return text[0] != '0';
        return bool.TryParse(text, out var value) ? value : defaultValue;
    }

    public static int ToInt(this string? text, int defaultValue = 0)
        => JsonHelper.TryRead(text, out int value) ? value : defaultValue;

    public static long ToLong(this string? s, long defaultValue = 0)
        => JsonHelper.TryRead(s, out long value) ? value : defaultValue;

    public static float ToFloat(this string? text, float defaultValue = 0)
        => JsonHelper.TryRead(text, NumberStyles.Float, out var value) ? value : defaultValue;

    /// <summary>Two characters as a number; they are not checked to be digits.</summary>
    public static int GetInt2(this string s, int index) => 10 * (s[index] - '0') + (s[index + 1] - '0');

    /// <summary>Four characters as a number; they are not checked to be digits.</summary>
    public static int GetInt4(this string s, int index) => 100 * s.GetInt2(index) + s.GetInt2(index + 2);
}
