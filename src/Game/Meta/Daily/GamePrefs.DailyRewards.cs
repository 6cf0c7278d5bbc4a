namespace Nimbril;

/// <content>A reward a day, in rows of seven.</content>
public static partial class GamePrefs
{
    public static bool DailyRewardUnlocked
    {
        get => IsFunctionUnlocked(UnlockFunctionType.DailyReward);
        set => SetFunctionUnlocked(UnlockFunctionType.DailyReward, value);
    }

    /// <summary>The day of the row, from 0.</summary>
    public static int DayOfDailyRewards { get => UserData.DayOfDailyRewards; set => UserData.DayOfDailyRewards = value; }

    /// <summary>The next reward is due this many days after the installation.</summary>
    public static int LastDayGetDailyRewards
    {
        // Further ahead it was set by a clock that was ahead, and counts as long ago. A change of time zone moves nothing.
        get => UserData.LastDayGetDailyRewards > TimeHelper.DaysFromFirstOpen + 2 ? 1 : UserData.LastDayGetDailyRewards;
        set => UserData.LastDayGetDailyRewards = value;
    }

    /// <summary>Rows that were finished.</summary>
    public static int CountWeek { get => UserData.WeekCount; set => UserData.WeekCount = value; }

    public static bool HasDailyReward
        => DailyRewardUnlocked && (!IsClaimedDailyRewards(DayOfDailyRewards) || TimeHelper.DaysFromFirstOpen >= LastDayGetDailyRewards);

    public static bool IsClaimedDailyRewards(int index) => UserData.ClaimedDailyRewards(index);
    public static void SetClaimedDailyRewards(int index, bool isClaimed) => UserData.SetClaimedDailyRewards(index, isClaimed);

    /// <summary>Begins a new row.</summary>
    public static void ClearClaimedDailyRewards()
    {
        UserData.ClearClaimedDailyRewards();
        DayOfDailyRewards = 0;
    }
}
