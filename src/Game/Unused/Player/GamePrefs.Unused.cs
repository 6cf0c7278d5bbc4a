/*
 * Passes values between callers and the saved game: its properties read and write UserData,
 * GameData or the save data of a single mini game, and no field is declared here. Rules such as
 * whether a point can be collected are worked out anew at each read, from saved values, config and
 * the clock, so two reads can differ with no write between them. The methods reset or force a
 * state, and some must change values that belong together, such as the two records of money spent
 * or the fields of a subscription. A few members are constants, and a setter beside them drops
 * what it is given.
 */
using System;
using Engine;
using Nimbril.MiniGames;
using Nimbril.SavedGame;
using Tuning = Nimbril.DecoSimulationConfigsAssetBundle;

namespace Nimbril;

/// <content>Nothing in the game reads these.</content>
public static partial class GamePrefs
{
    // The rush's paid track is not for sale: nobody has it, and nothing is kept of it.
    public static bool RushBoughtIAP { get => false; set { } }
    public static bool DecoSimulationReady { get => DecoSimulationSaveData.Ready; set => DecoSimulationSaveData.Ready = value; }
    public static bool RocketRiseReady { get => RocketRiseSaveData.Ready; set => RocketRiseSaveData.Ready = value; }
    public static bool RocketRiseStarted { get => RocketRiseSaveData.Started; set => RocketRiseSaveData.Started = value; }
    public static bool RocketRiseEnded { get => RocketRiseSaveData.Ended; set => RocketRiseSaveData.Ended = value; }
    public static int RocketRiseCurrentStage { get => RocketRiseSaveData.CurrentStage; set => RocketRiseSaveData.CurrentStage = value; }
    public static int RocketRiseTotalPoints => RocketRiseSaveData.TotalPoints;
    public static DateTime? RocketRiseEndTime { get => RocketRiseSaveData.EndTime; set => RocketRiseSaveData.EndTime = value; }
    public static bool RocketRiseOver => TimeHelper.IsNowOver(RocketRiseEndTime);
    /// <summary>
    /// Winning is not a condition here, so only the event's state and its end time stop the
    /// collecting. The Roll and Win rule below also stops at a win.
    /// </summary>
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
    /// <summary>
    /// Masks out the bits that matter, then wants each of them set; other bits make no difference.
    /// If the mask were 7, claimed bits of 5 would give 5 and fail, while 15 would give 7 and pass.
    /// </summary>
    public static bool IsAllStartRewardsClaimed => (GameData.ClaimedStartRewards & AllStartRewards) == AllStartRewards;

    /// <summary>Joins a new edition; true once for each.</summary>
    public static bool HasNewParkingJam => CheckNewParkingJam();

    /// <summary>What older versions kept of the rotation. No rule here reads it.</summary>
    public static MiniGamesSaveData MiniGamesSaveData => GameData.MiniGamesSaveData;

    /// <summary>
    /// All three boosters are needed here, while a single one is enough for BeginItemUnlocked
    /// below.
    /// </summary>
    public static bool AllBoostersUnlocked => JokerUnlocked && ClownUnlocked && PoliceCarUnlocked;
    public static bool BeginItemUnlocked => NextCarUnlocked || AddMoveUnlocked || DoubleManaUnlocked;

    public static DateTime? TimeShowNotificationDaily
    {
        get => UserData.DailyNotificationShowTime;
        set => UserData.DailyNotificationShowTime = value;
    }

    public static DateTime? FreeCoinsVideoEndTime
    {
        // The saved field is named for a start, but the moment in it serves as the end of the
        // wait: HasFreeVideoCoins compares the clock with it. Keep storing the end, or the wait
        // would be judged from the wrong moment.
        get => GameData.FreeCoinsVideoStartTime;
        set => GameData.FreeCoinsVideoStartTime = value;
    }

    public static bool NewFreeVideoCoin
    {
        // Kept as one flag among the GameLocalFlags rather than as a saved value of its own.
        get => IsFlagOn(GameLocalFlags.NewFreeVideoCoin);
        set => SetFlagOn(GameLocalFlags.NewFreeVideoCoin, value);
    }

    /// <summary>
    /// Once an end time is saved, it alone decides and the level is no longer looked at. Without
    /// one, the player must have reached the unlock level; if the level settings are not there, the
    /// comparison is with null and gives false.
    /// </summary>
    public static bool HasFreeVideoCoins
        => FreeCoinsVideoEndTime is { } end ? TimeHelper.IsCurrentTimeOver(end)
            : MaxLevel >= LevelUnlockFunctionScriptableObject.Instance?.LevelUnlockFreeVideoCoin;

    public static OnlineGiftSaveData OnlineGiftSaveData => UserData.OnlineGiftSaveData;
    public static int _ExtraMaxLives { get => UserData.ExtraMaxLives; set => UserData.ExtraMaxLives = value; }
    public static DateTime? FreeLifeVideoNextTime { get => UserData.FreeLifeVideoNextTime; set => UserData.FreeLifeVideoNextTime = value; }
    public static bool FreeLifeVideoEnabled => false;

    /// <summary>The time without limit that is left, such as "1h 20m"; null when there is none.</summary>
    public static string? UnlimitedLivesValue
        => TimeHelper.SecondsFromCurrent(UnlimitedLivesEndTime) is > 0 and var seconds ? seconds.ToHMSString() : null;

    /// <summary>
    /// Takes the first entry of the saved list of versions. When that is null or empty the device's
    /// present version stands in, and since nothing is written back, the answer changes with the
    /// version until an entry is saved.
    /// </summary>
    public static string FirstInstallAppVersion => UserData.FirstAppVersion is { Length: > 0 } version ? version : Device.Version;

    public static int FirstInstallDataVersion
    {
        // A saved 0 means that nothing was recorded, and the present data version is given
        // instead. Reading does not store it, so only the setter pins the number down.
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
    /// <summary>
    /// The saved type alone is not enough, since it counts only while Subscribed is true.
    /// </summary>
    public static bool QuarterlySubscribed => Subscribed && SubscribedType == Configs.typeQuarterlySubscription;

    /// <summary>What older versions kept of it. No rule here reads it.</summary>
    public static ChallengeSaveData? GetChallengeSaveData(ChallengeType type) => type switch
    {
        ChallengeType.Rush => GameData.RushSaveData,
        ChallengeType.Adventure => GameData.AdventureSaveData,
        _ => null,
    };

    public static bool IsRushClaimedIAP(int stage) => false;
    public static void SetRushClaimedIAP(int stage, bool isClaimed) { }

    /// <summary>Skips there: the stages on the way count as claimed, without their rewards.</summary>
    public static void SetDecoSimulationRewardPoints(int points)
    {
        // Without stages in the config nothing changes, neither the points nor the claims.
        if (Tuning.RewardPoints is not { } stages)
            return;
        // Points above the highest reward are cut to it, and the loop below compares with this
        // stored number, not with the argument.
        DecoSimulationRewardPoints = Math.Min(points, Tuning.MaxRewardPoints);
        // Each claim is written both ways, so going to fewer points also withdraws claims. With
        // stages at 10, 20 and 30 and points set to 20, stages 0 and 1 become claimed and stage 2
        // becomes unclaimed.
        for (var stage = 0; stage < stages.Length; stage++)
            SetClaimedDecoSimulationStageRewards(stage, DecoSimulationRewardPoints >= stages[stage]);
    }

    public static void ResetDecoSimulation() => DecoSimulationSaveData.Reset();
    public static void ResetRocketRise() => RocketRiseSaveData.Reset();
    public static void ResetRollAndWin() => RollAndWinSaveData.Reset();

    public static DateTime? LuckyCardFreePickNextTime
    {
        get => UserData.LuckyCardFreePickNextTime;
        set => UserData.LuckyCardFreePickNextTime = value;
    }

    public static bool HasFreePickLuckyCard() => TimeHelper.IsNullOrLessThanCurrentTime(LuckyCardFreePickNextTime);

    /// <summary>Begins the wait for the next free pick; the very first pick begins none.</summary>
    public static void FreePickLuckyCard(bool firstTime)
    {
        // A first pick leaves the saved time as it was, so HasFreePickLuckyCard goes on answering
        // from the old value. Any other pick replaces it with the next time worked out from the
        // config.
        if (!firstTime)
            LuckyCardFreePickNextTime = TimeHelper.GetNextDateTime(Configs.FreeLuckyCard);
    }

    public static void ResetLuckyCardRatios()
    {
        // Both sets are replaced together, the one for paid picks and the one for free picks. If
        // the config has no card data, null is assigned to both.
        UserData.LuckyCardRatios = Configs.LuckyCardsDatas?.Ratios;
        UserData.LuckyCardFreeRatios = Configs.LuckyCardsDatas?.FreeRatios;
    }

    /// <summary>
    /// Clears all bits at once, which takes back every claim that IsAllStartRewardsClaimed looks
    /// for.
    /// </summary>
    public static void ClearClaimedStartReward() => GameData.ClaimedStartRewards = 0;
    public static bool CanPlayBrainOut() => HasBrainOutTicket;
    public static void ResetParkingJam() => ParkingJamSaveData.Reset();
    /// <summary>
    /// Having exactly the price is enough: 100 coins cover a value of 100.
    /// </summary>
    public static bool EnoughtCoint(int value) => Coins >= value;
    public static bool IsOn(GameLocalFlags flags, GameLocalFlags flag) => FlagHelper.IsOn(flags, flag);
    public static int SetOn(int flags, GameLocalFlags flag, bool on) => FlagHelper.SetOn(flags, flag, on);

    /// <summary>
    /// One star means medium, two or more mean hard, and 0 or less falls through to normal.
    /// </summary>
    public static DifficultyType GetDifficulty(int level) => GetStar(level) switch
    {
        1 => DifficultyType.Medium,
        >= 2 => DifficultyType.Hard,
        _ => DifficultyType.Normal,
    };

    /// <summary>Unlike with lives, what has fallen due is credited first.</summary>
    public static void AddFreeTickets(int tickets, bool broadcastEvent = AddBroadcastEvent)
    {
        FreeTickets += tickets;
        // The event carries the total of the tickets, not the number added, and must come after
        // the addition so that listeners get the new total.
        Broadcast(EventID.TicketsChanged, TotalTickets, broadcastEvent);
    }

    public static bool HasVideoFreeCoin() => VideoFreeCoin.IsActive();
    public static bool HasVideoAdventureTicket() => VideoAdventureTicket.IsActive();
    public static bool HasVideoBrainOutTicket() => VideoBrainOutTicket.IsActive();
    public static bool HasVideoAdd3Moves() => VideoAdd3Moves.IsActive();
    public static bool HasVideoAddBooster(out DateTime? nextTime) => VideoAddBooster.IsActive(out nextTime);

    /// <summary>In the older saved game only.</summary>
    public static void UnlockAllAvatar() => GameData.UnlockAllAvatar();

    /// <summary>In the older saved game only; the player loses the borders of the season's passes.</summary>
    public static void UnlockAllAvatarBorder()
    {
        GameData.UnlockAllAvatarBorder();
        SetBoughtAvatarBorder(UserAvatarBorderType.Silver, false);
        SetBoughtAvatarBorder(UserAvatarBorderType.Golden, false);
    }

    public static bool HasInstanceOffer(out DateTime? endTime)
    {
        // Asked once, so that the answer and the end time agree. Without an offer the end time is
        // null, even if one is still saved.
        var hasOffer = HasInstanceOffer();
        endTime = hasOffer ? InstanceOfferEndTime : null;
        return hasOffer;
    }

    /// <summary>
    /// UserData takes this as the value for the next merge, so TypeIAP still reads as before right
    /// after the call. The count below is set in the same way, unlike through its property.
    /// </summary>
    public static void SetTypeIAP(TypeIAP typeIAP) => UserData.SetTypeIAP((int)typeIAP);
    public static void SetCount999ToShow1999(int count) => UserData.SetCount999ToShow1999(count);

    public static void ResetIAPMoney()
    {
        // The sum is held twice, in a local preference and in the user's data. Clear both, or the
        // two records would disagree.
        LocalPrefs.SetFloat(TotalMoneyKey, 0);
        UserData.IAPMoney = 0;
    }

    /// <summary>
    /// The flag, the type, the reward counts, the period and the last reward days go back to none
    /// together. Any one left behind would be carried over into a later subscription, so a new
    /// field of this kind belongs here too.
    /// </summary>
    public static void ResetSubscription()
    {
        Subscribed = false;
        SubscribedType = TypeIAP.Non;
        DailyRewardSubscriptionCount = MonthlyRewardSubscriptionCount = 0;
        StartDaySubscription = EndDaySubscription = null;
        LastDayGetDailySubscription = LastDayGetMonthlySubscription = EndTimeShowSubAndroid = null;
    }
}
