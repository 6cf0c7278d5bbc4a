/*
 * Gives typed access to the saved values in _values and keeps no state of its own: a property
 * reads and writes its controller directly, and nothing here checks ranges or keeps related values
 * in step. Structured data is handed out through properties without a setter. Stars and scores lie
 * in groups of LevelStep levels, which GetGroup and GetIndex find from a level counted from 1.
 * SyncLatest and the two setters that use SetNextSyncValue belong to the merge with the cloud.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Nimbril.MiniGames;

namespace Nimbril.SavedGame;

/// <content>Nothing in the game reads these. The values themselves are still kept and carried along.</content>
public sealed partial class GameData
{
    /// <summary>
    /// The amounts from here to BrainOutTickets are written by calling Set, while later ones assign
    /// Value. Keep the form each has when you copy or regroup these lines.
    /// </summary>
    public int ChangeCars { get => _values.ChangeCars.Value; set => _values.ChangeCars.Set(value); }
    public int NextCars { get => _values.NextCars.Value; set => _values.NextCars.Set(value); }
    public int AddMoves { get => _values.AddMoves.Value; set => _values.AddMoves.Set(value); }
    public int DoubleManas { get => _values.DoubleManas.Value; set => _values.DoubleManas.Set(value); }
    public int BrainOutTickets { get => _values.BrainOutTickets.Value; set => _values.BrainOutTickets.Set(value); }
    /// <summary>
    /// From here on a write assigns Value. It replaces the amount, so adding a life means reading,
    /// adding and writing back.
    /// </summary>
    public int FreeLives { get => _values.FreeLives.Value; set => _values.FreeLives.Value = value; }
    public int ExtraMaxLives { get => _values.ExtraMaxLives.Value; set => _values.ExtraMaxLives.Value = value; }
    /// <summary>
    /// Null is allowed and has to be tested for on its own: in C#, comparing a null DateTime? by
    /// &lt; or &gt; is false in both directions, so "not yet reached" and "already passed" would
    /// both fail.
    /// </summary>
    public DateTime? FreeLifeNextTime { get => _values.FreeLifeNextTime.Value; set => _values.FreeLifeNextTime.Value = value; }

    public DateTime? FreeLifeVideoNextTime
    {
        get => _values.FreeLifeVideoNextTime.Value;
        set => _values.FreeLifeVideoNextTime.Value = value;
    }

    /// <summary>
    /// Kept apart from FreeLives and ExtraMaxLives; setting an end time here leaves both of those
    /// amounts as they are.
    /// </summary>
    public DateTime? UnlimitedLivesEndTime
    {
        get => _values.UnlimitedLivesEndTime.Value;
        set => _values.UnlimitedLivesEndTime.Value = value;
    }

    public int FreeTickets { get => _values.FreeTickets.Value; set => _values.FreeTickets.Value = value; }
    public DateTime? FreeTicketNextTime { get => _values.FreeTicketNextTime.Value; set => _values.FreeTicketNextTime.Value = value; }
    public int MiniGameMaxLevel { get => _values.MiniGameMaxLevel.Value; set => _values.MiniGameMaxLevel.Value = value; }
    public int CountWinLevel { get => _values.CountWinLevel.Value; set => _values.CountWinLevel.Value = value; }
    public int WinStreak { get => _values.WinStreak.Value; set => _values.WinStreak.Value = value; }
    /// <summary>
    /// Stored like any other number here; nothing in this class applies it to a level.
    /// </summary>
    public int ForcedVariantLevel { get => _values.ForcedVariantLevel.Value; set => _values.ForcedVariantLevel.Value = value; }
    public int SessionCount { get => _values.SessionCount.Value; set => _values.SessionCount.Value = value; }
    /// <summary>
    /// The start and end of a session, and the highest level at each, are four separate values.
    /// Writing one leaves the other three, so a caller that records a start or an end must write
    /// its time and its level together.
    /// </summary>
    public DateTime? SessionLastStartTime { get => _values.SessionLastStartTime.Value; set => _values.SessionLastStartTime.Value = value; }
    public DateTime? SessionLastEndTime { get => _values.SessionLastEndTime.Value; set => _values.SessionLastEndTime.Value = value; }

    public int SessionLastStartMaxLevel
    {
        get => _values.SessionLastStartMaxLevel.Value;
        set => _values.SessionLastStartMaxLevel.Value = value;
    }

    public int SessionLastEndMaxLevel { get => _values.SessionLastEndMaxLevel.Value; set => _values.SessionLastEndMaxLevel.Value = value; }
    /// <summary>
    /// A long among ints: casting it to int would lose the upper 32 bits.
    /// </summary>
    public long UnlockFunctions { get => _values.UnlockFunctions.Value; set => _values.UnlockFunctions.Value = value; }

    public string FirstInstallAppVersion
    {
        get => _values.FirstInstallAppVersion.Value;
        set => _values.FirstInstallAppVersion.Value = value;
    }

    public int FirstInstallDataVersion
    {
        get => _values.FirstInstallDataVersion.Value;
        set => _values.FirstInstallDataVersion.Value = value;
    }

    public string NewUserID { get => _values.NewUserID.Value; set => _values.NewUserID.Value = value; }
    public string UserName { get => _values.UserName.Value; set => _values.UserName.Value = value; }
    public int UserNameType { get => _values.UserNameType.Value; set => _values.UserNameType.Value = value; }
    public int AvatarID { get => _values.AvatarID.Value; set => _values.AvatarID.Value = value; }
    public int AvatarBorderID { get => _values.AvatarBorderID.Value; set => _values.AvatarBorderID.Value = value; }
    /// <summary>
    /// Separate from AvatarBorderID, so a preview can change without touching the border that is in
    /// use.
    /// </summary>
    public int PreviewAvatarBorderID { get => _values.PreviewAvatarBorderID.Value; set => _values.PreviewAvatarBorderID.Value = value; }
    public int NewAvatar { get => _values.NewAvatar.Value; set => _values.NewAvatar.Value = value; }
    public int NewAvatarBorder { get => _values.NewAvatarBorder.Value; set => _values.NewAvatarBorder.Value = value; }
    public string FacebookName { get => _values.FacebookName.Value; set => _values.FacebookName.Value = value; }
    public string FacebookID { get => _values.FacebookID.Value; set => _values.FacebookID.Value = value; }
    public DateTime? EventEndTime { get => _values.EventEndTime.Value; set => _values.EventEndTime.Value = value; }
    /// <summary>
    /// Goes one step further than the properties below: the entry in _values wraps the data, and
    /// its SaveData is what callers get.
    /// </summary>
    public MiniGamesSaveData MiniGamesSaveData => _values.MiniGamesSaveData.SaveData;
    public DateTime? MiniGameEndTime { get => _values.MiniGameEndTime.Value; set => _values.MiniGameEndTime.Value = value; }
    /// <summary>
    /// This and the save data after it have no setter. Callers work on what _values holds and can't
    /// put another in its place.
    /// </summary>
    public ParkingJamSaveData ParkingJamSaveData => _values.ParkingJamSaveData;
    public RollAndWinSaveData RollAndWinSaveData => _values.RollAndWinSaveData;
    public RocketRiseSaveData RocketRiseSaveData => _values.RocketRiseSaveData;
    public DecoSimulationSaveData DecoSimulationSaveData => _values.DecoSimulationSaveData;
    public SeasonSaveData SeasonSaveData => _values.SeasonSaveData;
    public TournamentSaveData TournamentSaveData => _values.TournamentSaveData;
    public XmasTreeDecorSaveData XmasTreeDecorSaveData => _values.XmasTreeDecorSaveData;

    /// <summary>
    /// A flag of its own, not worked out from SeasonSaveData; a new season has to clear it
    /// explicitly.
    /// </summary>
    public bool ClaimedSeasonLastRewards
    {
        get => _values.ClaimedSeasonLastRewards.Value;
        set => _values.ClaimedSeasonLastRewards.Value = value;
    }

    public int CurrentChallengeType { get => _values.CurrentChallengeType.Value; set => _values.CurrentChallengeType.Value = value; }

    /// <summary>
    /// Doesn't start over when CurrentChallengeType changes; whoever switches the type must also
    /// reset the count.
    /// </summary>
    public int CurrentChallengePlayCount
    {
        get => _values.CurrentChallengePlayCount.Value;
        set => _values.CurrentChallengePlayCount.Value = value;
    }

    public int AdventureVideoChangeCarCount
    {
        get => _values.AdventureVideoChangeCarCount.Value;
        set => _values.AdventureVideoChangeCarCount.Value = value;
    }

    /// <summary>
    /// Independent of BrainOutRewardedLevel: nothing here keeps the rewarded level at or below the
    /// highest one.
    /// </summary>
    public int BrainOutMaxLevel { get => _values.BrainOutMaxLevel.Value; set => _values.BrainOutMaxLevel.Value = value; }
    public int BrainOutRewardedLevel { get => _values.BrainOutRewardedLevel.Value; set => _values.BrainOutRewardedLevel.Value = value; }

    public int BrainOutVideoChangeCarCount
    {
        get => _values.BrainOutVideoChangeCarCount.Value;
        set => _values.BrainOutVideoChangeCarCount.Value = value;
    }

    public OnlineGiftSaveData OnlineGiftSaveData => _values.OnlineGiftSaveData;
    /// <summary>
    /// The CountNextTime properties hand out the whole entry rather than a Value, so changes are
    /// made through its own members.
    /// </summary>
    public CountNextTime VideoFreeCoin => _values.VideoFreeCoin;
    public CountNextTime VideoLife => _values.VideoLife;
    public CountNextTime VideoAdventureTicket => _values.VideoAdventureTicket;
    public CountNextTime VideoBrainOutTicket => _values.VideoBrainOutTicket;
    public CountNextTime VideoLuckyCard => _values.VideoLuckyCard;
    public CountNextTime VideoMiniGame => _values.VideoMiniGame;
    public CountNextTime VideoAdd3Moves => _values.VideoAdd3Moves;
    public CountNextTime VideoAddBooster => _values.VideoAddBooster;
    /// <summary>
    /// One number for all levels, unlike the rush counts further down, which are kept per level.
    /// </summary>
    public int VideoChangeCarCount { get => _values.VideoChangeCarCount.Value; set => _values.VideoChangeCarCount.Value = value; }
    public int InterstitialWinCount { get => _values.InterstitialWinCount.Value; set => _values.InterstitialWinCount.Value = value; }
    public int InterstitialRetryCount { get => _values.InterstitialRetryCount.Value; set => _values.InterstitialRetryCount.Value = value; }
    public int WatchAdCount { get => _values.WatchAdCount.Value; set => _values.WatchAdCount.Value = value; }

    public DateTime? FreeCoinsVideoStartTime
    {
        get => _values.FreeCoinsVideoStartTime.Value;
        set => _values.FreeCoinsVideoStartTime.Value = value;
    }

    public DateTime? FreeLuckyCardReadyTime
    {
        get => _values.FreeLuckyCardReadyTime.Value;
        set => _values.FreeLuckyCardReadyTime.Value = value;
    }

    public int CountFreeSpin { get => _values.CountFreeSpin.Value; set => _values.CountFreeSpin.Value = value; }
    public int CountPaidSpin { get => _values.CountPaidSpin.Value; set => _values.CountPaidSpin.Value = value; }
    public int ClaimedDailyRewards { get => _values.ClaimedDailyRewards.Value; set => _values.ClaimedDailyRewards.Value = value; }
    public int DayOfDailyRewards { get => _values.DayOfDailyRewards.Value; set => _values.DayOfDailyRewards.Value = value; }
    /// <summary>
    /// A plain int, unlike the DateTime? used for most other moments here, so it can't be null and
    /// has no built-in "never".
    /// </summary>
    public int LastDayGetDailyRewards { get => _values.LastDayGetDailyRewards.Value; set => _values.LastDayGetDailyRewards.Value = value; }
    public int CountWeek { get => _values.CountWeek.Value; set => _values.CountWeek.Value = value; }

    public int ClaimWelcomeLevelReward
    {
        get => _values.ClaimWelcomeLevelReward.Value;
        set => _values.ClaimWelcomeLevelReward.Value = value;
    }

    public int ClaimedPremiumReward { get => _values.ClaimedPremiumReward.Value; set => _values.ClaimedPremiumReward.Value = value; }
    public int IndexPremiumReward { get => _values.IndexPremiumReward.Value; set => _values.IndexPremiumReward.Value = value; }
    public int WelcomeBackCount { get => _values.WelcomeBackCount.Value; set => _values.WelcomeBackCount.Value = value; }
    /// <summary>
    /// DailyStartTime2 is a second, separate value; setting either leaves the other alone.
    /// </summary>
    public DateTime? DailyStartTime { get => _values.DailyStartTime.Value; set => _values.DailyStartTime.Value = value; }
    public DateTime? DailyStartTime2 { get => _values.DailyStartTime2.Value; set => _values.DailyStartTime2.Value = value; }
    public DateTime? LastStartTime { get => _values.LastStartTime.Value; set => _values.LastStartTime.Value = value; }

    public DateTime? TimeShowDailyNotification
    {
        get => _values.TimeShowDailyNotification.Value;
        set => _values.TimeShowDailyNotification.Value = value;
    }

    /// <summary>
    /// The whole array of the controller that GetLuckyCardRatio and SetLuckyCardRatio reach by
    /// index, so both ways see the same data. It can be null. Change a single entry through
    /// SetLuckyCardRatio, not in the array got here, so that the write passes through the
    /// controller.
    /// </summary>
    public int[]? LuckyCardRatios { get => _values.LuckyCardRatios.Values; set => _values.LuckyCardRatios.Values = value; }
    /// <summary>
    /// Holds its own ratios, apart from LuckyCardRatios; GetLuckyCardFreeRatio and
    /// SetLuckyCardFreeRatio reach the same controller by index.
    /// </summary>
    public int[]? LuckyCardFreeRatios { get => _values.LuckyCardFreeRatios.Values; set => _values.LuckyCardFreeRatios.Values = value; }
    /// <summary>
    /// Has no setter; entries are changed through the dictionary itself.
    /// </summary>
    public IDictIntInt LuckyRatioIAPLuckyRatios => _values.LuckyRatioIAPLuckyRatios;

    public DateTime? LuckyRatioRetryStartTime
    {
        get => _values.LuckyRatioRetryStartTime.Value;
        set => _values.LuckyRatioRetryStartTime.Value = value;
    }

    /// <summary>
    /// Not tied to LuckyRatioRetryStartTime: a new start time doesn't set this back to 0.
    /// </summary>
    public int LuckyRatioRetryCount { get => _values.LuckyRatioRetryCount.Value; set => _values.LuckyRatioRetryCount.Value = value; }

    public int LuckyRatioConversionCount
    {
        get => _values.LuckyRatioConversionCount.Value;
        set => _values.LuckyRatioConversionCount.Value = value;
    }

    /// <summary>
    /// Assigning here writes the value directly, whereas SetTypeIAP leaves it alone until the next
    /// merge. Choose by whether the change must be readable at once.
    /// </summary>
    public int TypeIAP { get => _values.TypeIAP.Value; set => _values.TypeIAP.Value = value; }
    public string ExtraBundle { get => _values.ExtraBundle.Value; set => _values.ExtraBundle.Value = value; }
    /// <summary>
    /// Has the same two ways of writing as TypeIAP: directly here, or at the next merge through
    /// SetCount999ToShow1999.
    /// </summary>
    public int Count999ToShow1999 { get => _values.Count999ToShow1999.Value; set => _values.Count999ToShow1999.Value = value; }
    public int SmallBundleInShop { get => _values.SmallBundleInShop.Value; set => _values.SmallBundleInShop.Value = value; }
    public int InstanceOfferType { get => _values.InstanceOfferType.Value; set => _values.InstanceOfferType.Value = value; }
    /// <summary>
    /// A second value beside InstanceOfferType; nothing here copies one into the other.
    /// </summary>
    public int InstanceOfferTypeTemp { get => _values.InstanceOfferTypeTemp.Value; set => _values.InstanceOfferTypeTemp.Value = value; }
    public DateTime? LastPurchasedTime { get => _values.LastPurchasedTime.Value; set => _values.LastPurchasedTime.Value = value; }
    /// <summary>
    /// A CountNextTime2, not the CountNextTime of the video entries, so the two can't stand in for
    /// each other.
    /// </summary>
    public CountNextTime2 InstanceOfferTime => _values.InstanceOfferTime;

    public DateTime? SpecialBundleStartTime
    {
        get => _values.SpecialBundleStartTime.Value;
        set => _values.SpecialBundleStartTime.Value = value;
    }

    public DateTime? Show2PacksTime { get => _values.Show2PacksTime.Value; set => _values.Show2PacksTime.Value = value; }
    public DateTime? LimitedPackStartTime { get => _values.LimitedPackStartTime.Value; set => _values.LimitedPackStartTime.Value = value; }

    public DateTime? StartTimeShowLastOneTimeOfferInshop
    {
        get => _values.StartTimeShowLastOneTimeOfferInshop.Value;
        set => _values.StartTimeShowLastOneTimeOfferInshop.Value = value;
    }

    public int NewSuperBundlePack { get => _values.NewSuperBundlePack.Value; set => _values.NewSuperBundlePack.Value = value; }
    public int SuperOffer { get => _values.SuperOffer.Value; set => _values.SuperOffer.Value = value; }
    /// <summary>
    /// Held independently of SumUserBuyToShowWeekend and BoughtIAPCount; recording a purchase means
    /// updating whichever of them apply.
    /// </summary>
    public int MaxUserBuy { get => _values.MaxUserBuy.Value; set => _values.MaxUserBuy.Value = value; }

    public int SumUserBuyToShowWeekend
    {
        get => _values.SumUserBuyToShowWeekend.Value;
        set => _values.SumUserBuyToShowWeekend.Value = value;
    }

    public DateTime? NextWeekend { get => _values.NextWeekend.Value; set => _values.NextWeekend.Value = value; }
    public int BoughtIAPCount { get => _values.BoughtIAPCount.Value; set => _values.BoughtIAPCount.Value = value; }
    public DateTime? FirstTimeOpen { get => _values.FirstTimeOpen.Value; set => _values.FirstTimeOpen.Value = value; }
    public int SessionBought2999 { get => _values.SessionBought2999.Value; set => _values.SessionBought2999.Value = value; }
    public int SessionShowShop { get => _values.SessionShowShop.Value; set => _values.SessionShowShop.Value = value; }

    public int DayRemainReceiveRewards
    {
        get => _values.DayRemainReceiveRewards.Value;
        set => _values.DayRemainReceiveRewards.Value = value;
    }

    /// <summary>
    /// Kept as raw text: it is neither parsed nor checked here, so its format is a matter for
    /// whoever writes and reads it.
    /// </summary>
    public string MembershipRewardsReceiveDaily
    {
        get => _values.MembershipRewardsReceiveDaily.Value;
        set => _values.MembershipRewardsReceiveDaily.Value = value;
    }

    /// <summary>
    /// Written separately from DayReceivedMembershipRewards and DayRemainReceiveRewards. Giving out
    /// a day's reward has to update all that depend on it, or they drift apart.
    /// </summary>
    public DateTime? LastDayReceiveMembershipRewards
    {
        get => _values.LastDayReceiveMembershipRewards.Value;
        set => _values.LastDayReceiveMembershipRewards.Value = value;
    }

    public int DayReceivedMembershipRewards
    {
        get => _values.DayReceivedMembershipRewards.Value;
        set => _values.DayReceivedMembershipRewards.Value = value;
    }

    public bool LogShowWeekendOffer { get => _values.LogShowWeekendOffer.Value; set => _values.LogShowWeekendOffer.Value = value; }

    public int DailyRewardSubscriptionCount
    {
        get => _values.DailyRewardSubscriptionCount.Value;
        set => _values.DailyRewardSubscriptionCount.Value = value;
    }

    public int MonthlyRewardSubscriptionCount
    {
        get => _values.MonthlyRewardSubscriptionCount.Value;
        set => _values.MonthlyRewardSubscriptionCount.Value = value;
    }

    /// <summary>
    /// Nothing ensures that the start lies before EndDaySubscription, and either may be null.
    /// </summary>
    public DateTime? StartDaySubscription { get => _values.StartDaySubscription.Value; set => _values.StartDaySubscription.Value = value; }
    public DateTime? EndDaySubscription { get => _values.EndDaySubscription.Value; set => _values.EndDaySubscription.Value = value; }

    /// <summary>
    /// An int with no check against known types, so an unexpected number is passed on as it is.
    /// </summary>
    public int SubscriptionSubscribedType
    {
        get => _values.SubscriptionSubscribedType.Value;
        set => _values.SubscriptionSubscribedType.Value = value;
    }

    public DateTime? LastDayGetDailySubscription
    {
        get => _values.LastDayGetDailySubscription.Value;
        set => _values.LastDayGetDailySubscription.Value = value;
    }

    public DateTime? LastDayGetMonthlySubscription
    {
        get => _values.LastDayGetMonthlySubscription.Value;
        set => _values.LastDayGetMonthlySubscription.Value = value;
    }

    /// <summary>
    /// A stored flag, not derived from EndDaySubscription: it stays true after that day until
    /// someone clears it.
    /// </summary>
    public bool SubscriptionSubscribed { get => _values.SubscriptionSubscribed.Value; set => _values.SubscriptionSubscribed.Value = value; }

    public DateTime? EndTimeShowSubAndroid
    {
        get => _values.EndTimeShowSubAndroid.Value;
        set => _values.EndTimeShowSubAndroid.Value = value;
    }

    /// <summary>
    /// A set of bits, as UnlockAllAvatar shows. Add one with a bitwise or; assigning a single bit
    /// would drop the others.
    /// </summary>
    public int BoughtAvatar { get => _values.BoughtAvatar.Value; set => _values.BoughtAvatar.Value = value; }
    public int BoughtAvatarBorder { get => _values.BoughtAvatarBorder.Value; set => _values.BoughtAvatarBorder.Value = value; }
    /// <summary>
    /// Sets bits 0 to 24, since (1 &lt;&lt; 25) - 1 is 33554431. It assigns rather than adds, so a
    /// bit from 25 up would be cleared. Should there be more avatars than 25, the shift must grow
    /// with them; an int has room for 31 bits below its sign.
    /// </summary>
    public void UnlockAllAvatar() => BoughtAvatar = (1 << 25) - 1;
    /// <summary>
    /// Works the same way for borders with bits 0 to 8: (1 &lt;&lt; 9) - 1 is 511.
    /// </summary>
    public void UnlockAllAvatarBorder() => BoughtAvatarBorder = (1 << 9) - 1;
    /// <summary>
    /// Unwraps SaveData in the way MiniGamesSaveData does, as does AdventureSaveData below.
    /// </summary>
    public ChallengeSaveData RushSaveData => _values.RushSaveData.SaveData;
    public ChallengeSaveData AdventureSaveData => _values.AdventureSaveData.SaveData;
    /// <summary>
    /// Levels count from 1 and the array from 0: level 1 reads index 0, level 5 index 4. Level 0
    /// would ask for index -1.
    /// </summary>
    public int GetRushVideoChangeCarCount(int level) => _values.RushVideoChangeCarCounts.GetValue(level - 1);
    /// <summary>
    /// Must shift the level just as the getter does, or a count would be read back for the
    /// neighbouring level.
    /// </summary>
    public void SetRushVideoChangeCarCount(int level, int count) => _values.RushVideoChangeCarCounts.SetValue(level - 1, count);
    /// <summary>
    /// Clears the counts of all levels at once; to reset one level, set its count to 0.
    /// </summary>
    public void ClearRushVideoChangeCarCounts() => _values.RushVideoChangeCarCounts.Clear();
    /// <summary>
    /// Takes the index as it is, counted from 0, without the shift by one of the rush counts.
    /// </summary>
    public int GetLuckyCardRatio(int index) => _values.LuckyCardRatios.GetValue(index);
    public void SetLuckyCardRatio(int index, int ratio) => _values.LuckyCardRatios.SetValue(index, ratio);
    public int GetLuckyCardFreeRatio(int index) => _values.LuckyCardFreeRatios.GetValue(index);
    /// <summary>
    /// Changes only the free ratios; those of SetLuckyCardRatio are stored separately.
    /// </summary>
    public void SetLuckyCardFreeRatio(int index, int ratio) => _values.LuckyCardFreeRatios.SetValue(index, ratio);

    // These two change nothing now: the next merge with the cloud gives the value to both sides.
    public void SetTypeIAP(int typeIAP) => _values.TypeIAP.SetNextSyncValue(typeIAP);
    public void SetCount999ToShow1999(int count) => _values.Count999ToShow1999.SetNextSyncValue(count);

    /// <summary>-1 for a level without a result.</summary>
    public int GetStar(int level) => GetGroup(_values.StarGroups, level)?.GetValue(GetIndex(level)) ?? -1;

    /// <summary>
    /// Does nothing, without a sign, for a level below 1 or beyond the last group. It stores the
    /// star as given, even if lower than the one already there, so a caller that wants the best
    /// result has to compare first.
    /// </summary>
    public void SetStar(int level, int star) => GetGroup(_values.StarGroups, level)?.SetValue(GetIndex(level), star);
    /// <summary>
    /// Gives 0 for a level outside the groups, so that case looks the same as a score of 0; GetStar
    /// gives -1 there instead.
    /// </summary>
    public int GetScores(int level) => GetGroup(_values.ScoreGroups, level)?.GetValue(GetIndex(level)) ?? 0;
    /// <summary>
    /// Drops the score silently when the level has no group, and otherwise overwrites a higher one,
    /// as SetStar does.
    /// </summary>
    public void SetScores(int level, int scores) => GetGroup(_values.ScoreGroups, level)?.SetValue(GetIndex(level), scores);
    /// <summary>
    /// Summing GetLevelStars leaves out the levels at -1, which would otherwise lower the total. It
    /// walks through all levels and builds a dictionary on each call, so keep the result rather
    /// than calling it every frame.
    /// </summary>
    public int GetTotalStars() => GetLevelStars().Values.Sum();

    /// <summary>By level, of those that have any.</summary>
    public Dictionary<int, int> GetLevelStars()
        => Enumerable.Range(1, _values.StarGroups.Length * LevelStep).Where(level => GetStar(level) > 0)
            .ToDictionary(level => level, GetStar);

    /// <summary>Copies a value from the later side to the other, and tells whether this side has taken it.</summary>
    public static bool SyncLatest(PropertyController controller)
    {
        // The direction comes from this shared flag, not from comparing the two values, so it must
        // be settled before the call. One flag for all controllers means they all follow the same
        // side while it stays unchanged.
        if (SyncFuncs.LocalLatest)
            controller.WriteCloud();
        else
            controller.ReadCloud();
        // True even when both sides already held the same value, so it says where the value came
        // from, not that it changed.
        return !SyncFuncs.LocalLatest;
    }

    /// <summary>
    /// Null for a level without a group, which the callers turn into a default or a skipped write.
    /// With a LevelStep of 50, level 50 gives 49 / 50 = group 0 and level 51 gives group 1. The
    /// test for levels below 1 is needed because integer division rounds towards zero: level 0
    /// would give -1 / 50 = 0 and land in the first group. Beyond the last group,
    /// ElementAtOrDefault gives null.
    /// </summary>
    private static IntArrayController? GetGroup(IntArrayController[] groups, int level)
        => level < 1 ? null : groups.ElementAtOrDefault((level - 1) / LevelStep);

    /// <summary>
    /// The place within the group: with a LevelStep of 50, level 50 gives 49 and level 51 starts
    /// again at 0. Level 0 would give -1, but the callers reach this only behind ?. on GetGroup,
    /// which skips the argument when the group is null.
    /// </summary>
    private static int GetIndex(int level) => (level - 1) % LevelStep;
}
