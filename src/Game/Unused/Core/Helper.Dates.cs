using System;
using Engine;

namespace Nimbril;

public static partial class Helper
{
    /// <summary>
    /// Reads day, month, year and perhaps a time: "31/12/2030 18:30". Missing parts of the date are today's. Null for
    /// an empty text and for a moment that isn't in the calendar.
    /// </summary>
    public static DateTime? ParseDateTime(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var blank = text.IndexOf(' ');
        ParseDMY(blank < 1 ? text : text[..blank], out var day, out var month, out var year);
        ParseHMS(blank < 1 ? "" : text[(blank + 1)..], out var hour, out var minute, out var second);
        var isInCalendar = year is >= 1 and <= 9999 && hour is >= 0 and < 24 && minute is >= 0 and < 60 && second is >= 0 and < 60;
        return isInCalendar ? new DateTime(year, month, day, hour, minute, second) : null;
    }

    /// <summary>The parts stand between "/" or "-"; a short year is one of this century.</summary>
    public static void ParseDMY(string? text, out int day, out int month, out int year)
    {
        (year, month, day) = Clock.Now;
        if (string.IsNullOrEmpty(text))
            return;
        var parts = SplitParts(text, text.Contains('/') ? '/' : '-');
        day = ParsePart(parts, 0);
        if (parts.Length > 2 || parts is [_, not ""])
            month = ParsePart(parts, 1);
        if (parts.Length > 2)
        {
            year = ParsePart(parts, 2);
            if (year <= 99)
                year += 2000;
        }
        month = Math.Clamp(month, 1, 12);
        day = Math.Clamp(day, 1, DateTime.DaysInMonth(Math.Clamp(year, 1, 9999), month));
    }

    public static void ParseHMS(string? text, out int hour, out int minute, out int second)
    {
        var parts = SplitParts(text, ':');
        hour = ParsePart(parts, 0);
        minute = ParsePart(parts, 1);
        second = ParsePart(parts, 2);
    }
}
