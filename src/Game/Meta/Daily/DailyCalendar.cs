namespace Nimbril;

/// <summary>Which day of the week of gifts it is. A day waits until it is claimed; only the seventh doesn't.</summary>
public static class DailyCalendar
{
    public static bool IsNewDay => TimeHelper.DaysFromFirstOpen >= GamePrefs.LastDayGetDailyRewards;

    public static bool IsTodayClaimed => GamePrefs.IsClaimedDailyRewards(GamePrefs.DayOfDailyRewards);

    /// <summary>All but the very first gift cost a video.</summary>
    public static bool IsTodayFree => GamePrefs.CountWeek < 1 && GamePrefs.DayOfDailyRewards == 0;

    public static void RollOver()
    {
        if (!IsNewDay)
            return;
        if (GamePrefs.DayOfDailyRewards >= Configs.NumberItemDailyReward - 1)
        {
            GamePrefs.CountWeek++;
            GamePrefs.ClearClaimedDailyRewards();
        }
        if (GamePrefs.LastDayGetDailyRewards > 0 && IsTodayClaimed)
            GamePrefs.DayOfDailyRewards++;
        GamePrefs.LastDayGetDailyRewards = TimeHelper.DaysFromFirstOpen + 1;
    }
}
