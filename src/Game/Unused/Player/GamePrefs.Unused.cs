using System;
using Engine;
using Nimbril.MiniGames;
using Nimbril.SavedGame;

namespace Nimbril;

/// <content>Nothing in the game reads these.</content>
public static partial class GamePrefs
{
    public static bool RushBoughtIAP { get => false; set { } }
    public static bool DecoSimulationReady { get => DecoSimulationSaveData.Ready; set => DecoSimulationSaveData.Ready = value; }
    public static bool RocketRiseReady { get => RocketRiseSaveData.Ready; set => RocketRiseSaveData.Ready = value; }
    public static bool RocketRiseStarted { get => RocketRiseSaveData.Started; set => RocketRiseSaveData.Started = value; }
    public static bool RocketRiseEnded { get => RocketRiseSaveData.Ended; set => RocketRiseSaveData.Ended = value; }
    public static int RocketRiseCurrentStage { get => RocketRiseSaveData.CurrentStage; set => RocketRiseSaveData.CurrentStage = value; }
    public static int RocketRiseTotalPoints => RocketRiseSaveData.TotalPoints;
    public static DateTime? RocketRiseEndTime { get => RocketRiseSaveData.EndTime; set => RocketRiseSaveData.EndTime = value; }
    public static bool RocketRiseOver => TimeHelper.IsNowOver(RocketRiseEndTime);
    public static bool CanCollectRocketRisePoint => DuringRocketRise && !RocketRiseOver;
    public static bool WonRocketRise => false;

    /// <summary>Joins a new edition; true until it is opened for the first time.</summary>
    public static bool HasNewRocketRise
        => RemoteConfig.RocketRiseEnabled
            && JoinOrWait(RocketRiseSaveData, RemoteConfig.RocketRiseId, RemoteConfig.RocketRiseEndTime, RemoteConfig.RocketRiseJoinDay,
                keepsStreak: true);

    public static bool RollAndWinReady { get => RollAndWinSaveData.Ready; set => RollAndWinSaveData.Ready = value; }
    public static bool CanCollectRollAndWinPoint => DuringRollAndWin && !WonRollAndWin && !RollAndWinOver;
    public static bool BoughtSeasonPass => SeasonSaveData.BoughtSeasonPass;
    public static bool IsAllStartRewardsClaimed => (GameData.ClaimedStartRewards & AllStartRewards) == AllStartRewards;

    /// <summary>Joins a new edition; true once for each.</summary>
    public static bool HasNewParkingJam => CheckNewParkingJam();

    /// <summary>What older versions kept of the rotation. No rule here reads it.</summary>
    public static MiniGamesSaveData MiniGamesSaveData => GameData.MiniGamesSaveData;

    public static bool AllBoostersUnlocked => JokerUnlocked && ClownUnlocked && PoliceCarUnlocked;
    public static bool BeginItemUnlocked => NextCarUnlocked || AddMoveUnlocked || DoubleManaUnlocked;

    public static DateTime? TimeShowNotificationDaily
    {
        get => UserData.DailyNotificationShowTime;
        set => UserData.DailyNotificationShowTime = value;
    }

    public static DateTime? FreeCoinsVideoEndTime
    {
        get => GameData.FreeCoinsVideoStartTime;
        set => GameData.FreeCoinsVideoStartTime = value;
    }

    public static bool NewFreeVideoCoin
    {
        get => IsFlagOn(GameLocalFlags.NewFreeVideoCoin);
        set => SetFlagOn(GameLocalFlags.NewFreeVideoCoin, value);
    }

    public static bool HasFreeVideoCoins
        => FreeCoinsVideoEndTime is { } end ? TimeHelper.IsCurrentTimeOver(end)
            : MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelUnlockFreeVideoCoin;

    public static OnlineGiftSaveData OnlineGiftSaveData => UserData.OnlineGiftSaveData;
    public static int _ExtraMaxLives { get => UserData.ExtraMaxLives; set => UserData.ExtraMaxLives = value; }
    public static DateTime? FreeLifeVideoNextTime { get => UserData.FreeLifeVideoNextTime; set => UserData.FreeLifeVideoNextTime = value; }
    public static bool FreeLifeVideoEnabled => false;

    /// <summary>The time without limit that is left, such as "1h 20m"; none when there is none.</summary>
    public static string? UnlimitedLivesValue
        => TimeHelper.SecondsFromCurrent(UnlimitedLivesEndTime) is > 0 and var seconds ? seconds.ToHMSString() : null;

    public static string FirstInstallAppVersion => UserData.FirstAppVersion is { Length: > 0 } version ? version : Device.Version;

    public static int FirstInstallDataVersion
    {
        get => GameData.FirstInstallDataVersion is not 0 and var version ? version : SavedGame.VersionHandler.Version;
        set => GameData.FirstInstallDataVersion = value;
    }

    public static bool GetUserDataEnabled => true;
    public static bool SetUserDataEnabled => true;
    public static bool SetGameDataEnabled => false;
    public static string NewUserID { get => GameData.NewUserID; set => GameData.NewUserID = value; }
    public static bool HasNewAvatar => UserData.HasNewAvatar;
    public static bool HasNewAvatarBorder => UserData.HasNewAvatarBorder;
    public static bool IsNewInstanceOffer { get => InstanceOfferTime.IsNew; set => InstanceOfferTime.IsNew = value; }
    public static int Count999ToShow1999 { get => UserData.Count999ToShow1999; set => UserData.Count999ToShow1999 = value; }
    public static DateTime? EndTimeShowWeekend3 { get => UserData.EndTimeShowWeekend3; set => UserData.EndTimeShowWeekend3 = value; }
    public static bool QuarterlySubscribed => Subscribed && SubscribedType == Configs.typeQuarterlySubscription;
}
