/*
 * Opens the user's saved values, which are held in groups such as Assets, Offers and Rewards,
 * through plain properties. Writing a property changes the value held in its group and does not
 * itself call the server. Two methods deal with the cloud directly: ForceSetCoins sends a single
 * value, and WriteCloud hands over all groups and then saves. The setters for the purchase type
 * and the 999 count instead leave a value for the next merge.
 */
using System;
using Pellwright.Server;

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
    /// <summary>
    /// The versions are one JSON text holding a list, so the first and the last are read out of it
    /// at each call. Both can be null.
    /// </summary>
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
    /// <summary>
    /// The flags are bits of one number, so a single new avatar makes this true. The borders below
    /// work in the same way.
    /// </summary>
    public static bool HasNewAvatar => Profile.NewAvatar.Value != 0;
    public static FlagsController NewAvatarController => Profile.NewAvatar;
    public static FlagsController BoughtAvatarBorderController => Profile.BoughtAvatarBorder;
    public static bool HasNewAvatarBorder => Profile.NewAvatarBorder.Value != 0;
    public static FlagsController NewAvatarBorderController => Profile.NewAvatarBorder;
    public static ScoreController ScoreController => _score.Value.Scores;
    public static FlagsController ClaimedDailyRewardsController => Rewards.ClaimedDailyRewards;

    public static OnlineGiftSaveData OnlineGiftSaveData => Times.OnlineGiftSaveData.SaveData;

    /// <summary>Sets coins that are confirmed from outside, and tells the server at once.</summary>
    public static void ForceSetCoins(int coins)
    {
        // The coins change here in any case. The server is told only while the cloud is signed in
        // under the same user ID as this data; otherwise the new number stays on the device for
        // now.
        Assets.Coins.ForceSet(coins);
        if (CloudController.Authenticated && CloudController.UserID == UserID)
            ServerHelper.SetUserData(UserID, Keys2.Coin, JsonHelper.Serialize(coins));
    }

    /// <summary>
    /// Levels count from 1 and the saved list from 0, so level 7 is written at index 6. For a type
    /// without saved data nothing happens.
    /// </summary>
    public static void SetChallengeSublevel(ChallengeType type, int level, int sublevel)
        => Get(type)?.Sublevels.SetValue(level - 1, sublevel);

    public static FlagsController? GetChallengeFlagsController(ChallengeType type) => Get(type)?.Flags;
    /// <summary>
    /// Adds to the same saved text that the CloudIDs property replaces as a whole.
    /// </summary>
    public static void TryAppendCloudID(string id) => Append(Identity.CloudIDs, id);
    public static void TryAppendOldUserID(string id) => Append(Identity.OldUserIDs, id);
    /// <summary>
    /// The folder "a" and the name "b" give "a/b.data"; the ending is added here, so pass the name
    /// without it.
    /// </summary>
    public static string GetPath(string folderName, string filename) => $"{folderName}/{filename}.data";

    /// <summary>Settles the value for both sides at the next merge; until then it reads as before.</summary>
    public static void SetTypeIAP(int typeIAP) => Offers.TypeIAP.SetNextSyncValue(typeIAP);

    /// <inheritdoc cref="SetTypeIAP"/>
    public static void SetCount999ToShow1999(int count) => Offers.Count999ToShow1999.SetNextSyncValue(count);

    /// <summary>The stars of all levels before this one, each of which counts at least 1.</summary>
    public static int CalculateTotalStars(int maxLevel)
    {
        var total = 0;
        // The given level itself is left out, and a level without stars still adds 1. For a
        // maximum of 4 and stars of 0, 2 and 3 the sum is 1 + 2 + 3 = 6; for 1 or less it is 0.
        for (var level = 1; level < maxLevel; level++)
            total += System.Math.Max(1, GetStar(level));
        return total;
    }

    public static DateTime? LuckyCardFreePickNextTime
    {
        get => Rewards.LuckyCardFreePickNextTime.Value;
        set => Rewards.LuckyCardFreePickNextTime.Value = value;
    }

    /// <summary>
    /// Replaces or reads the whole set of ratios; the two methods below reach one entry by its
    /// index. The free picks have a separate set with the same access.
    /// </summary>
    public static int[]? LuckyCardRatios { get => Rewards.LuckyCardRatios.Values; set => Rewards.LuckyCardRatios.Values = value; }
    public static int GetLuckyCardRatio(int index) => Rewards.LuckyCardRatios.GetValue(index);
    public static void SetLuckyCardRatio(int index, int ratio) => Rewards.LuckyCardRatios.SetValue(index, ratio);

    public static int[]? LuckyCardFreeRatios
    {
        get => Rewards.LuckyCardFreeRatios.Values;
        set => Rewards.LuckyCardFreeRatios.Values = value;
    }

    public static int GetLuckyCardFreeRatio(int index) => Rewards.LuckyCardFreeRatios.GetValue(index);
    public static void SetLuckyCardFreeRatio(int index, int ratio) => Rewards.LuckyCardFreeRatios.SetValue(index, ratio);

    /// <summary>Gives the server this device's values.</summary>
    public static void WriteCloud(CloudController cloud, Action<WriteCloudResult> callback)
    {
        // Every group must have put its values into the controller before the one save that
        // follows, or that save would miss them. The callback gets the outcome of the save,
        // translated into a WriteCloudResult.
        foreach (var group in GroupDataControllers)
            group.WriteCloud(cloud);
        cloud.Save(saved => callback(saved.ToWriteCloudResult()), CloudMinDirtyPoints);
    }
}
