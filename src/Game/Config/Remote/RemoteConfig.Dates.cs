using System;
using System.Globalization;

namespace Nimbril;

/// <content>Dates as people write them into the service: day/month/year.</content>
public static partial class RemoteConfig
{
    private const char ItemSeparator = ',';

    /// <summary>Null for what is no date. A year of two digits is one of this century.</summary>
    public static DateTime? ParseTime(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var first = text.IndexOf('/');
        if (first < 1)
            return DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : null;
        var second = first + 2 < text.Length ? text.IndexOf('/', first + 2) : -1;
        if (second < 0)
            return null;
        var day = ToInt(text.AsSpan(0, first));
        var month = ToInt(text.AsSpan(first + 1, second - first - 1));
        var year = ToInt(text.AsSpan(second + 1));
        if (year < 100)
            year += 2000;
        var isDate = month is >= 1 and <= 12 && year is >= 1 and <= 9999 && day >= 1 && day <= DateTime.DaysInMonth(year, month);
        return isDate ? new DateTime(year, month, day) : null;
    }

    /// <summary>By the game's clock; no date has passed too.</summary>
    public static bool IsPassedTime(DateTime? date) => TimeHelper.IsNowOver(date);

    private static int ToInt(ReadOnlySpan<char> text)
        => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
