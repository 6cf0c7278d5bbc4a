using System;

namespace Nimbril;

/// <content>Dates and lengths of time. Nothing here looks at a date's time zone.</content>
public static partial class ExtensionMethods
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    /// <summary>Whether the date lies on a later calendar day.</summary>
    public static bool IsDayGreaterThan(this DateTime dateTime, DateTime other) => dateTime.Date > other.Date;

    /// <summary>
    /// For a stored time, where it is read: one that lies further ahead than its feature ever sets it was stored while the clock was
    /// ahead, and counts as long ago. A change of time zone moves nothing.
    /// </summary>
    /// <param name="seconds">The longest wait; 0 for something that has happened.</param>
    /// <param name="isGameTime">It was stored by the game's clock, not by the device's.</param>
    public static DateTime? WithinWait(this DateTime? time, long seconds = 0, bool isGameTime = false)
    {
        var now = isGameTime ? TimeHelper.Now : TimeHelper.CurrentDateTime;
        return time > now.AddDays(1).AddSeconds(seconds) ? now.AddYears(-1) : time;
    }

    /// <summary>The midnight that ends the day.</summary>
    public static DateTime GetNextDayMonthYear(this DateTime dateTime) => dateTime.Date.AddDays(1);

    /// <summary>No date comes before every date.</summary>
    public static int Compare(this DateTime? dateTime1, DateTime? dateTime2) => Nullable.Compare(dateTime1, dateTime2);

    public static void GetHMS(this int seconds, out int hours, out int mins, out int secs)
    {
        seconds = Math.Max(0, seconds);
        (hours, mins, secs) = (seconds / Hour, seconds / Minute % 60, seconds % 60);
    }

    /// <summary>The two greatest units, without a second one of 0: "2h 5m", "3d".</summary>
    public static string ToHMSString(this int seconds)
    {
        var (unit, name, part, partName) = seconds switch
        {
            < Minute => (1, "s", 1, ""),
            < Hour => (Minute, "m", 1, "s"),
            < Day => (Hour, "h", Minute, "m"),
            _ => (Day, "d", Hour, "h"),
        };
        seconds = Math.Max(0, seconds);
        var rest = seconds % unit / part;
        return rest == 0 ? $"{seconds / unit}{name}" : $"{seconds / unit}{name} {rest}{partName}";
    }

    /// <summary>Without the rest that <see cref="ToHMSString(int)"/> leaves out.</summary>
    public static int FloorToShown(this int seconds) => seconds - seconds % (seconds < Hour ? 1 : seconds < Day ? Minute : Hour);

    public static string ToHMSString2(this int seconds)
        => seconds < 0 ? "-" + (-seconds).ToHMSString() : seconds.ToHMSString();

    /// <summary>Minutes and seconds as a clock shows them; from an hour on the short form.</summary>
    public static string ToHHMMSSString(this int seconds)
    {
        if (seconds >= Hour)
            return seconds.ToHMSString();
        seconds.GetHMS(out _, out var mins, out var secs);
        return $"{mins:00}:{secs:00}";
    }

    public static string ToStringDDMMYYYY(this DateTime dateTime)
        => $"{dateTime.Day:00}/{dateTime.Month:00}/{dateTime.Year:0000}";

    /// <summary>Day first, with the time unless it is midnight to the second. <see cref="ToDateTime2"/> reads it.</summary>
    public static string ToString2(this DateTime dateTime)
    {
        var day = dateTime.ToStringDDMMYYYY();
        return dateTime is { Hour: 0, Minute: 0, Second: 0 } ? day
            : $"{day} {dateTime.Hour:00}:{dateTime.Minute:00}:{dateTime.Second:00}";
    }

    public static string ToString2(this DateTime? dateTime) => dateTime?.ToString2() ?? "";
}
