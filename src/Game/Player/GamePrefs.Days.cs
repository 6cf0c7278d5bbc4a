using System;

namespace Nimbril;

/// <content>Whether a new day has begun, by two clocks for two askers.</content>
public static partial class GamePrefs
{
    public static DateTime? DailyStartTime { get => UserData.DailyStartTime; set => UserData.DailyStartTime = value; }
    public static DateTime? DailyStartTime2 { get => UserData.DailyStartTime2; set => UserData.DailyStartTime2 = value; }
    public static DateTime? LastStartTime { get => UserData.LastStartTime; set => UserData.LastStartTime = value; }

    /// <summary>
    /// For the home screen: true once on each new day. The hour of the first call stays, so the day moves on while the
    /// time of day is kept.
    /// </summary>
    public static bool CheckNewDay()
    {
        var now = TimeHelper.CurrentDateTime;
        if (DailyStartTime is not { } start)
        {
            // Not an hour before midnight, or today would begin again at the next call.
            DailyStartTime = now.Hour == 0 ? now.Date : now.AddHours(-1);
            return true;
        }
        if (!TimeHelper.IsNewDay(start, now))
            return false;
        DailyStartTime = now.Date + new TimeSpan(start.Hour, start.Minute, start.Second);
        return true;
    }

    /// <summary>For the main menu: whether a new day has begun since the last call, by the game's clock.</summary>
    public static bool CheckNewDay2()
    {
        var isNewDay = DailyStartTime2 is not { } start || TimeHelper.CheckNewDay(start);
        DailyStartTime2 = TimeHelper.Now;
        return isNewDay;
    }
}
