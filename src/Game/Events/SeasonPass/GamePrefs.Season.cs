using System;

namespace Nimbril;

/// <content>The season pass.</content>
public static partial class GamePrefs
{
    public static SeasonSaveData SeasonSaveData => UserData.SeasonSaveData;

    public static bool SeasonStarted { get => SeasonSaveData.Started; set => SeasonSaveData.Started = value; }
    public static bool SeasonEnded { get => SeasonSaveData.Ended; set => SeasonSaveData.Ended = value; }
    public static int SeasonPoints { get => SeasonSaveData.Points; set => SeasonSaveData.Points = value; }
    public static void AddSeasonPoints(int value, bool broadcastEvent = AddBroadcastEvent) => SeasonPoints += value;
    public static int SeasonCurrentMilestone { get => SeasonSaveData.CurrentMilestone; set => SeasonSaveData.CurrentMilestone = value; }

    /// <summary>Of the season which the player has joined. It may be moved from outside until the next one is announced.</summary>
    public static DateTime? SeasonEndTime
    {
        get => (RemoteConfig.SeasonId == SeasonSaveData.Id ? RemoteConfig.SeasonEndTime : null) ?? SeasonSaveData.EndTime;
        set => SeasonSaveData.EndTime = value;
    }

    public static bool ClaimedSeasonLastRewards
    {
        get => SeasonSaveData.ClaimedEndRewards;
        set => SeasonSaveData.ClaimedEndRewards = value;
    }

    public static bool ClaimedSeasonFreeRewards(int milestone) => SeasonSaveData.ClaimedFreeRewards(milestone);
    public static void SetClaimedSeasonFreeRewards(int milestone, bool isClaimed)
        => SeasonSaveData.SetClaimedFreeRewards(milestone, isClaimed);
    public static bool ClaimedSeasonSilverRewards(int milestone) => SeasonSaveData.ClaimedSilverRewards(milestone);
    public static void SetClaimedSeasonSilverRewards(int milestone, bool isClaimed)
        => SeasonSaveData.SetClaimedSilverRewards(milestone, isClaimed);
    public static bool ClaimedSeasonGoldRewards(int milestone) => SeasonSaveData.ClaimedGoldRewards(milestone);
    public static void SetClaimedSeasonGoldRewards(int milestone, bool isClaimed)
        => SeasonSaveData.SetClaimedGoldRewards(milestone, isClaimed);

    public static bool DuringSeason => RemoteConfig.SeasonEnabled && HasUnsettledSeason;
    public static bool SeasonOver => TimeHelper.IsNowOver(SeasonEndTime);
    public static bool SeasonOverTimeGetRewards => TimeHelper.IsNowOver(SeasonEndTime?.AddDays(RemoteConfig.SeasonGetRewardDay));
    public static bool WonSeason => SeasonConfigsAssetBundle.CompletedSeasonPass(SeasonPoints);
    public static bool CanCollectSeasonPoint => DuringSeason && !WonSeason && !SeasonOver;

    /// <summary>The player is in a season that has yet to hand out its last rewards, or to forfeit them.</summary>
    public static bool HasUnsettledSeason => SeasonStarted && !SeasonEnded;

    /// <summary>Joins a season that has begun, once the last is settled. True once for each.</summary>
    public static bool HasNewSeason
    {
        get
        {
            var isForLevel = (RemoteConfig.SeasonMinLevel < 1 || MaxLevel >= RemoteConfig.SeasonMinLevel)
                && (RemoteConfig.SeasonMaxLevel < 1 || MaxLevel <= RemoteConfig.SeasonMaxLevel);
            if (!SpecialEventManager.EventUnlocked || !isForLevel || HasUnsettledSeason
                || !CanJoin(SeasonSaveData, RemoteConfig.SeasonId, RemoteConfig.SeasonEndTime, RemoteConfig.SeasonJoinDay))
                return false;
            SeasonSaveData.Construct(RemoteConfig.SeasonId, RemoteConfig.SeasonEndTime);
            UserNameType = UserNameType.Default;
            SeasonStarted = true;
            WearSeasonPasses();
            return true;
        }
    }

    /// <summary>For each start, and when an earlier season is settled.</summary>
    internal static void ResumeSeason()
    {
        // The remote values may have moved the end. Once they announce the next season, only the record knows it.
        SeasonSaveData.EndTime = SeasonEndTime;
        var before = (SeasonSaveData.Id, SeasonEnded);
        SeasonSaveData.Resume(RemoteConfig.SeasonId);
        if (before == (SeasonSaveData.Id, SeasonEnded))
            return;
        SetSeasonEnded();
        WearSeasonPasses();
    }

    /// <summary>Gives the name and the border of the passes that the player has.</summary>
    private static void WearSeasonPasses() => (BoughtSeasonSilver, BoughtSeasonGold) = (BoughtSeasonSilver, BoughtSeasonGold);

    /// <summary>Comes with a silver name and border, unless the player has the golden ones.</summary>
    public static bool BoughtSeasonSilver
    {
        get => SeasonSaveData.BoughtSilver;
        set
        {
            SeasonSaveData.BoughtSilver = value;
            if (!value)
                return;
            if (UserNameType != UserNameType.Golden)
                UserNameType = UserNameType.Silver;
            if (AvatarBorderID != (int)UserAvatarBorderType.Golden)
                SetSeasonBorder(UserAvatarBorderType.Silver);
            SetNewAvatarBorder(AvatarBorderID, true);
        }
    }

    public static bool BoughtSeasonGold
    {
        get => SeasonSaveData.BoughtGold;
        set
        {
            SeasonSaveData.BoughtGold = value;
            if (!value)
                return;
            UserNameType = UserNameType.Golden;
            SetNewAvatarBorder((int)UserAvatarBorderType.Golden, true);
            SetSeasonBorder(UserAvatarBorderType.Golden);
        }
    }

    private static void SetSeasonBorder(UserAvatarBorderType border)
    {
        AvatarBorderID = (int)border;
        Messenger.Broadcast(EventID.ChangeAvatarBorder);
    }

    /// <summary>Takes back the name and the border that came with the pass.</summary>
    public static void SetSeasonEnded()
    {
        UserNameType = UserNameType.Default;
        AvatarBorderID = PreviewAvatarBorderID;
        SetNewAvatarBorder((int)UserAvatarBorderType.Silver, false);
        SetNewAvatarBorder((int)UserAvatarBorderType.Golden, false);
    }

    public static void SetSeasonClaimedReward() => SeasonEnded = ClaimedSeasonLastRewards = true;
}
