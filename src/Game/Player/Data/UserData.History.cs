using System;

namespace Nimbril;

/// <content>How the player has played.</content>
public static partial class UserData
{
    private static HistoryValues History => _common.Value.History;

    public static int MaxLevelLoseCount { get => History.MaxLevelLoseCount.Value; set => History.MaxLevelLoseCount.Value = value; }
    public static int MaxLevelLoseCount2 { get => History.MaxLevelLoseCount2.Value; set => History.MaxLevelLoseCount2.Value = value; }
    public static int WelcomeBackCount { get => History.WelcomeBackCount.Value; set => History.WelcomeBackCount.Value = value; }
    public static int SessionCount { get => History.SessionCount.Value; set => History.SessionCount.Value = value; }
    public static DateTime? SessionLastStartTime
    {
        get => History.SessionLastStartTime.Value;
        set => History.SessionLastStartTime.Value = value;
    }
    public static DateTime? SessionLastEndTime { get => History.SessionLastEndTime.Value; set => History.SessionLastEndTime.Value = value; }
    public static int SessionLastStartMaxLevel
    {
        get => History.SessionLastStartMaxLevel.Value;
        set => History.SessionLastStartMaxLevel.Value = value;
    }
    public static int SessionLastEndMaxLevel
    {
        get => History.SessionLastEndMaxLevel.Value;
        set => History.SessionLastEndMaxLevel.Value = value;
    }
    public static int ForcedVariantLevel { get => History.ForcedVariantLevel.Value; set => History.ForcedVariantLevel.Value = value; }
    public static bool HasZoneReward { get => History.HasZoneReward.Value; set => History.HasZoneReward.Value = value; }
    public static bool NewZone { get => History.NewZone.Value; set => History.NewZone.Value = value; }
    public static DateTime? LuckyRatioRetryStartTime
    {
        get => History.LuckyRatioRetryStartTime.Value;
        set => History.LuckyRatioRetryStartTime.Value = value;
    }
    public static int LuckyRatioRetryCount { get => History.LuckyRatioRetryCount.Value; set => History.LuckyRatioRetryCount.Value = value; }
    public static int LuckyRatioConversionCount
    {
        get => History.LuckyRatioConversionCount.Value;
        set => History.LuckyRatioConversionCount.Value = value;
    }
    public static int InterstitialWinCount { get => History.InterstitialWinCount.Value; set => History.InterstitialWinCount.Value = value; }
    public static int InterstitialRetryCount
    {
        get => History.InterstitialRetryCount.Value;
        set => History.InterstitialRetryCount.Value = value;
    }
    public static int WatchAdCount { get => History.WatchAdCount.Value; set => History.WatchAdCount.Value = value; }

    public static bool ClaimedWelcomeLevelRewards(int index) => History.ClaimedWelcomeLevelRewards.IsBitOn(index);
    public static void SetClaimedWelcomeLevelRewards(int index, bool on) => History.ClaimedWelcomeLevelRewards.SetBitOn(index, on);

    public static IDictIntInt LuckyRatioIAPLuckyRatios => History.LuckyRatioIAPLuckyRatios;

    internal sealed class HistoryValues(ValueList group)
    {
        public readonly IntController2 MaxLevelLoseCount = group.Int(Keys2.MaxLevelLoseCount);
        public readonly IntController2 MaxLevelLoseCount2 = group.Int(Keys2.MaxLevelLoseCount2);
        public readonly IntController2 WelcomeBackCount = group.Int(Keys2.WelcomeBackCount, SyncFuncs2.GreaterThan);
        public readonly FlagsController ClaimedWelcomeLevelRewards = group.Flags(Keys2.ClaimedWelcomeLevelRewards);
        public readonly IntController2 SessionCount = group.Int(Keys2.SessionCount, SyncFuncs2.GreaterThan);
        public readonly DateTimeController2 SessionLastStartTime = group.Date(Keys2.SessionLastStartTime, DateTimeSyncType2.GreaterThan);
        public readonly DateTimeController2 SessionLastEndTime = group.Date(Keys2.SessionLastEndTime, DateTimeSyncType2.GreaterThan);
        public readonly IntController2 SessionLastStartMaxLevel = group.Int(Keys2.SessionLastStartMaxLevel, SyncFuncs2.GreaterThan);
        public readonly IntController2 SessionLastEndMaxLevel = group.Int(Keys2.SessionLastEndMaxLevel, SyncFuncs2.GreaterThan);
        public readonly IntController2 ForcedVariantLevel = group.Int(Keys2.ForcedVariantLevel);
        public readonly BoolController2 HasZoneReward = group.Bool(Keys2.HasZoneReward);
        public readonly BoolController2 NewZone = group.Bool(Keys2.NewZone);
        public readonly DictIntIntController2 LuckyRatioIAPLuckyRatios = group.Map(Keys2.LuckyRatioIAPLuckyRatios);
        public readonly DateTimeController2 LuckyRatioRetryStartTime = group.Date(Keys2.LuckyRatioRetryStartTime);
        public readonly IntController2 LuckyRatioRetryCount = group.Int(Keys2.LuckyRatioRetryCount);
        public readonly IntController2 LuckyRatioConversionCount = group.Int(Keys2.LuckyRatioConversionCount);
        public readonly IntController2 InterstitialWinCount = group.Int(Keys2.InterstitialWinCount, SyncFuncs2.Local);
        public readonly IntController2 InterstitialRetryCount = group.Int(Keys2.InterstitialRetryCount, SyncFuncs2.Local);
        public readonly IntController2 WatchAdCount = group.Int(Keys2.WatchAdCount, SyncFuncs2.GreaterThan);
    }
}
