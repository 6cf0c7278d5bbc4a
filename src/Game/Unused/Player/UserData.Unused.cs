using System;

namespace Nimbril;

/// <content>Nothing in the game reads these. The values themselves are still kept and carried along.</content>
public static partial class UserData
{
    public static int ExtraMaxLives { get => Assets.ExtraMaxLives.Value; set => Assets.ExtraMaxLives.Value = value; }

    public static DateTime? FreeLifeVideoNextTime
    {
        get => Assets.FreeLifeVideoNextTime.Value;
        set => Assets.FreeLifeVideoNextTime.Value = value;
    }

    public static FlagsController ClaimedWelcomeLevelRewardsController => History.ClaimedWelcomeLevelRewards;
    public static string CloudIDs { get => Identity.CloudIDs.Value; set => Identity.CloudIDs.Value = value; }
    public static string OldUserIDs { get => Identity.OldUserIDs.Value; set => Identity.OldUserIDs.Value = value; }
    public static string DeviceIDs { get => Identity.DeviceIDs.Value; set => Identity.DeviceIDs.Value = value; }
    public static string AppVersions { get => Identity.AppVersions.Value; set => Identity.AppVersions.Value = value; }
    public static string Locations { get => Identity.Locations.Value; set => Identity.Locations.Value = value; }
    public static string? FirstAppVersion => JsonHelper.GetFirstItem(AppVersions);
    public static string? LastAppVersion => JsonHelper.GetLastItem(AppVersions);

    public static bool ClaimedSeasonLastRewards
    {
        get => Marks.ClaimedSeasonLastRewards.Value;
        set => Marks.ClaimedSeasonLastRewards.Value = value;
    }

    public static LongFlagsController UnlockFunctionFlagsController => Marks.UnlockFunctionFlags;
    public static XmasTreeDecorSaveData XmasTreeDecorSaveData => MiniGames.XmasTreeDecorSaveData.SaveData;

    public static DateTime? EndTimeShowWeekend3
    {
        get => Offers.EndTimeShowWeekend3.Value;
        set => Offers.EndTimeShowWeekend3.Value = value;
    }

    public static int Count999ToShow1999 { get => Offers.Count999ToShow1999.Value; set => Offers.Count999ToShow1999.Value = value; }
    public static FlagsController ClaimedPremiumRewardsController => Offers.ClaimedPremiumRewards;
    public static FlagsController BoughtAvatarController => Profile.BoughtAvatar;
    public static bool HasNewAvatar => Profile.NewAvatar.Value != 0;
    public static FlagsController NewAvatarController => Profile.NewAvatar;
    public static FlagsController BoughtAvatarBorderController => Profile.BoughtAvatarBorder;
    public static bool HasNewAvatarBorder => Profile.NewAvatarBorder.Value != 0;
    public static FlagsController NewAvatarBorderController => Profile.NewAvatarBorder;
    public static ScoreController ScoreController => _score.Value.Scores;
    public static FlagsController ClaimedDailyRewardsController => Rewards.ClaimedDailyRewards;

    public static DateTime? DailyNotificationShowTime
    {
        get => Times.DailyNotificationShowTime.Value;
        set => Times.DailyNotificationShowTime.Value = value;
    }

    public static OnlineGiftSaveData OnlineGiftSaveData => Times.OnlineGiftSaveData.SaveData;
}
