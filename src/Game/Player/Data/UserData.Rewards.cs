namespace Nimbril;

/// <content>Lucky cards and daily rewards.</content>
public static partial class UserData
{
    private static RewardsValues Rewards => _common.Value.Rewards;

    public static int LuckyCardFreeCount { get => Rewards.LuckyCardFreeCount.Value; set => Rewards.LuckyCardFreeCount.Set(value); }
    public static int LuckyCardPaidCount { get => Rewards.LuckyCardPaidCount.Value; set => Rewards.LuckyCardPaidCount.Set(value); }
    public static int DayOfDailyRewards { get => Rewards.DayOfDailyRewards.Value; set => Rewards.DayOfDailyRewards.Value = value; }
    public static int LastDayGetDailyRewards
    {
        get => Rewards.LastDayGetDailyRewards.Value;
        set => Rewards.LastDayGetDailyRewards.Value = value;
    }
    public static int WeekCount { get => Rewards.WeekCount.Value; set => Rewards.WeekCount.Value = value; }

    public static LatestIntArrayController2 LuckyCardRatiosController => Rewards.LuckyCardRatios;

    public static LatestIntArrayController2 LuckyCardFreeRatiosController => Rewards.LuckyCardFreeRatios;

    public static bool ClaimedDailyRewards(int index) => Rewards.ClaimedDailyRewards.IsBitOn(index);
    public static void SetClaimedDailyRewards(int index, bool on) => Rewards.ClaimedDailyRewards.SetBitOn(index, on);
    public static void ClearClaimedDailyRewards() => Rewards.ClaimedDailyRewards.Clear();

    internal sealed class RewardsValues(ValueList group)
    {
        public readonly SharedIntController LuckyCardFreeCount = group.Shared(Keys2.LuckyCardFreeCount);
        public readonly SharedIntController LuckyCardPaidCount = group.Shared(Keys2.LuckyCardPaidCount);
        public readonly DateTimeController2 LuckyCardFreePickNextTime = group.Date(Keys2.LuckyCardFreePickNextTime);
        public readonly LatestIntArrayController2 LuckyCardRatios
            = group.Latest(Keys2.LuckyCardRatios, static () => Configs.LuckyCardsDatas?.Ratios);
        public readonly LatestIntArrayController2 LuckyCardFreeRatios
            = group.Latest(Keys2.LuckyCardFreeRatios, static () => Configs.LuckyCardsDatas?.FreeRatios);
        public readonly IntController2 DayOfDailyRewards = group.Int(Keys2.DayOfDailyRewards);
        public readonly IntController2 LastDayGetDailyRewards = group.Int(Keys2.LastDayGetDailyRewards, -1);
        public readonly IntController2 WeekCount = group.Int(Keys2.WeekCount, SyncFuncs2.GreaterThan);
        public readonly FlagsController ClaimedDailyRewards = group.Flags(Keys2.ClaimedDailyRewards, SyncFuncs2.Latest);
    }
}
