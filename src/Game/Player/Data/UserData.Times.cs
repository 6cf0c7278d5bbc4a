using System;

namespace Nimbril;

/// <content>When things happened, and the videos that give something.</content>
public static partial class UserData
{
    private static TimesValues Times => _common.Value.Times;

    public static DateTime? InstallTime { get => Times.InstallTime.Value; set => Times.InstallTime.Value = value; }
    public static DateTime? DailyStartTime { get => Times.DailyStartTime.Value; set => Times.DailyStartTime.Value = value; }
    public static DateTime? DailyStartTime2 { get => Times.DailyStartTime2.Value; set => Times.DailyStartTime2.Value = value; }
    public static DateTime? LastStartTime { get => Times.LastStartTime.Value; set => Times.LastStartTime.Value = value; }
    public static CountNextTime VideoFreeCoin => Times.VideoFreeCoin.SaveData;
    public static CountNextTime VideoLife => Times.VideoLife.SaveData;
    public static CountNextTime VideoAdventureTicket => Times.VideoAdventureTicket.SaveData;
    public static CountNextTime VideoBrainOutTicket => Times.VideoBrainOutTicket.SaveData;
    public static CountNextTime VideoLuckyCard => Times.VideoLuckyCard.SaveData;
    public static CountNextTime VideoMiniGame => Times.VideoMiniGame.SaveData;
    public static CountNextTime VideoAdd3Moves => Times.VideoAdd3Moves.SaveData;
    public static CountNextTime VideoAddBooster => Times.VideoAddBooster.SaveData;

    public static int VideoChangeCarCount { get => Times.VideoChangeCarCount.Value; set => Times.VideoChangeCarCount.Value = value; }

    /// <summary>Of the next daily reminder.</summary>
    public static DateTime? DailyNotificationShowTime
    {
        get => Times.DailyNotificationShowTime.Value;
        set => Times.DailyNotificationShowTime.Value = value;
    }

    internal sealed class TimesValues(ValueList group)
    {
        public readonly DateTimeController2 InstallTime = group.Date(Keys2.InstallTime, DateTimeSyncType2.LessThan);
        public readonly DateTimeController2 DailyStartTime = group.Date(Keys2.DailyStartTime);
        public readonly DateTimeController2 DailyStartTime2 = group.Date(Keys2.DailyStartTime2);
        public readonly DateTimeController2 LastStartTime = group.Date(Keys2.LastStartTime, DateTimeSyncType2.GreaterThan);
        public readonly DateTimeController2 DailyNotificationShowTime = group.Date(Keys2.DailyNotificationShowTime);
        public readonly SaveDataController2<CountNextTime> VideoFreeCoin = group.Record<CountNextTime>(Keys2.VideoFreeCoin);
        public readonly SaveDataController2<CountNextTime> VideoLife = group.Record<CountNextTime>(Keys2.VideoLife);
        public readonly SaveDataController2<CountNextTime> VideoAdventureTicket = group.Record<CountNextTime>(Keys2.VideoAdventureTicket);
        public readonly SaveDataController2<CountNextTime> VideoBrainOutTicket = group.Record<CountNextTime>(Keys2.VideoBrainOutTicket);
        public readonly SaveDataController2<CountNextTime> VideoLuckyCard = group.Record<CountNextTime>(Keys2.VideoLuckyCard);
        public readonly SaveDataController2<CountNextTime> VideoMiniGame = group.Record<CountNextTime>(Keys2.VideoMiniGame);
        public readonly SaveDataController2<CountNextTime> VideoAdd3Moves = group.Record<CountNextTime>(Keys2.VideoAdd3Moves);
        public readonly SaveDataController2<CountNextTime> VideoAddBooster = group.Record<CountNextTime>(Keys2.VideoAddBooster);
        public readonly IntController2 VideoChangeCarCount = group.Int(Keys2.VideoChangeCarCount);
        public readonly SaveDataController2<OnlineGiftSaveData> OnlineGiftSaveData = group.Record<OnlineGiftSaveData>(Keys2.OnlineGift);
    }
}
