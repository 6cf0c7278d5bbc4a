/*
 * Holds the controllers that make up the older saved game. GameData's constructor passes in an
 * empty list, and the field initializers, which run from top to bottom, fill it through their
 * calls on that list. GameData then works on the list alone: it loops over it to reset, write and
 * read the game, and uses the named fields where it needs a single value. GameDataManager keeps
 * the written text in the player's snapshot and saves it when the shared mark of change is set.
 * The merging functions matter only to an exchange with a cloud, and GameData's cloud methods end
 * without one.
 */
using System;
using Engine;
using Nimbril.MiniGames;
using static Nimbril.SavedGame.ControllerList;

namespace Nimbril.SavedGame;

public sealed partial class GameData
{
    /// <summary>Every value with its key, its default and its rule for merging, in the order in which they are written.</summary>
    private sealed class Values(ControllerList list)
    {
        /// <summary>
        /// GameData.DataVersionChanged compares this value with its cloud value, and SyncSameUser
        /// merges only when the two differ. GetCloudData reads the key with GetLong, while it reads
        /// its other keys with GetInt, so a change of type here has to be made there too.
        /// </summary>
        public readonly LongController DataVersion = list.Long(Keys.DataVersion, SyncFuncs.SyncLongMax);
        /// <summary>
        /// The default, Device.Version, is read while the fields are being built, not when the
        /// value is first asked for.
        /// </summary>
        public readonly StringController FirstInstallAppVersion
            = list.Text(Keys.FirstInstallAppVersion, SyncFuncs.FirstInstallAppVersion, Device.Version);
        /// <summary>
        /// Merged by SyncFirstVersion below, which treats 0 as unknown. The function has to be
        /// static, because a field initializer cannot refer to an instance method.
        /// </summary>
        public readonly IntController FirstInstallDataVersion
            = list.Int(Keys.FirstInstallDataVersion, VersionHandler.Version, SyncFirstVersion);
        /// <summary>
        /// GetCloudData reads this key straight from the cloud as an int, past this controller, and
        /// does the same with the keys of ExtraLives, Jokers, Clowns, PoliceCars, MaxLevel and
        /// Flags. Whoever changes one of those keys or its type must change that report as well.
        /// </summary>
        public readonly ResourceIntController Coins = list.Resource(Keys.Coins2);
        /// <summary>
        /// The inner call on the list runs first, and Local then takes the finished controller and
        /// returns one of the same type. The field can therefore be declared like its neighbours,
        /// and the place in the order is still set by this line.
        /// </summary>
        public readonly IntController FreeLives = Local(list.Max(Keys.FreeLives));
        public readonly ResourceIntController ExtraLives = list.Resource(Keys.ExtraLives);
        public readonly IntController ExtraMaxLives = list.Latest(Keys.ExtraMaxLives);
        public readonly DateTimeController FreeLifeNextTime = list.Date(Keys.FreeLifeNextTime);
        /// <summary>
        /// SyncCloudLastLocal takes the greater amount only for coins, extra lives, extra tickets,
        /// jokers, clowns and police cars. When the game played before signing in replaces the
        /// cloud's, stars are not compared.
        /// </summary>
        public readonly ResourceIntController Stars = list.Resource(Keys.Stars);
        public readonly IntController FreeTickets = Local(list.Max(Keys.FreeTickets));
        public readonly ResourceIntController ExtraTickets = list.Resource(Keys.ExtraTickets);
        public readonly DateTimeController FreeTicketNextTime = list.Date(Keys.FreeTicketNextTime);
        public readonly DateTimeController NextVideoTradeItemTime = Local(list.Date(Keys.NextVideoTradeItemTime));
        public readonly IntController IndexEventReward = Local(list.Max(Keys.IndexEventReward));
        public readonly DateTimeController EventEndTime = list.Date(Keys.EventEndTime);
        public readonly ResourceIntController Jokers = list.Resource(Keys.Jokers2);
        public readonly ResourceIntController Clowns = list.Resource(Keys.Clowns2);
        public readonly ResourceIntController PoliceCars = list.Resource(Keys.PoliceCars2);
        public readonly ResourceIntController PiggyCoins = list.Resource(Keys.PiggyCoins);
        public readonly DateTimeController NextOpenPiggyTime = list.Date(Keys.NextOpenPiggyTime);
        public readonly ResourceIntController StartRewardStars = list.Resource(Keys.StartRewardStars);
        /// <summary>
        /// One array holds LevelStep levels, and -1 marks a level that was not played, while 0
        /// counts as played without opening the next. GetMaxLevelFromStars depends on that: with 3,
        /// 2, 0, -1 and so on in the group at index 1, three levels are played and the last has no
        /// star, so it answers 10 + 3 = 13; with 1 in place of the 0 it answers 14. Another filler
        /// than a negative number would make every untouched level look played.
        /// </summary>
        public readonly IntArrayController[] StarGroups = list.Groups(Keys.StarGroupPrefix, GroupCount, LevelStep, -1);
        /// <summary>
        /// Grouped like the stars, but filled with 0, so a score alone cannot tell an unplayed
        /// level from one that ended with no points. The stars have to be asked for that.
        /// </summary>
        public readonly IntArrayController[] ScoreGroups = list.Groups(Keys.ScoreGroupPrefix, GroupCount, LevelStep, 0);
        /// <summary>
        /// Levels count from 1, which is why this default and that of MaxLevel are 1 and not 0.
        /// ForceSetMaxLevel moves both together, so that the player stands on the level that was
        /// just opened.
        /// </summary>
        public readonly IntController CurrentLevel = Local(list.Latest(Keys.CurrentLevel, 1));
        /// <summary>
        /// Deserialize may raise this after all controllers have been read: up to level 44, the
        /// stars win when they prove a higher level. With 12 stored and stars that prove 14, the
        /// game goes on at 14. The stars never lower it.
        /// </summary>
        public readonly IntController MaxLevel = list.Max(Keys.MaxLevel, 1);
        public readonly IntController MiniGameMaxLevel = list.Max(Keys.MiniGameMaxLevel, 1);
        public readonly DateTimeController FreeChestReadyTime = list.Date(Keys.FreeChestReadyTime);
        public readonly DateTimeController FreeLuckyCardReadyTime = list.Date(Keys.FreeLuckyCardReadyTime);
        public readonly DateTimeController SpecialBundleStartTime = list.Date(Keys.SpecialBundleStartTime);
        public readonly DateTimeController UnlimitedLivesEndTime = list.Date(Keys.UnlimitedLivesEndTime2, DateTimeSyncType.Later);
        public readonly DateTimeController FreeCoinsVideoStartTime = list.Date(Keys.FreeCoinsVideoStartTime);
        public readonly DateTimeController FreeLifeVideoNextTime = list.Date(Keys.FreeLifeVideoNextTime);
        public readonly DateTimeController TimeShowDailyNotification = list.Date(Keys.DailyNotificationTime);
        public readonly DateTimeController DailyStartTime = list.Date(Keys.DailyStartTime);
        public readonly DateTimeController DailyStartTime2 = list.Date(Keys.DailyStartTime2);
        public readonly DateTimeController StarChestStartTime = list.Date(Keys.StarChestStartTime, DateTimeSyncType.Later);
        public readonly DateTimeController LastStartTime = list.Date(Keys.LastStartTime, DateTimeSyncType.Later);
        public readonly IntController WelcomeBackCount = list.Max(Keys.WelcomeBackCount);
        public readonly DateTimeController Show2PacksTime = list.Date(Keys.Show2PacksTime, DateTimeSyncType.Later);
        public readonly DateTimeController StartTimeShowLastOneTimeOfferInshop
            = list.Date(Keys.ShowLastOneTimeOfferInshop, DateTimeSyncType.Later);
        /// <summary>
        /// In this class the plain name TypeIAP means this field, so the constants below have to be
        /// written as Nimbril.TypeIAP. The choice is stored as its number, so giving the existing
        /// constants new numbers would change what a saved game means.
        /// </summary>
        public readonly IntController TypeIAP = list.Max(Keys.WelcomePackTypeIAP, (int)Configs.InitTypeIAP);
        /// <summary>
        /// The first entry is fetched while GameData is being constructed, so
        /// Configs.twoPackTypeIAPs must be filled by then and hold at least one entry. Otherwise
        /// the constructor throws and GameDataManager.Init does not get as far as loading.
        /// </summary>
        public readonly IntController SmallBundleInShop = list.Latest(Keys.SmallBundleInShop, (int)Configs.twoPackTypeIAPs[0]);
        public readonly IntController CoinBundleIAP = list.Max(Keys.CoinBundleIAP, (int)Nimbril.TypeIAP.bundle_coin_399);
        public readonly StringController ExtraBundle = list.Text(Keys.ExtraBundle, SyncFuncs.SyncLatest);
        public readonly IntController SuperOffer = list.Latest(Keys.SuperOffer, (int)Nimbril.TypeIAP.NonOffer);
        public readonly IntController SessionShowShop = list.Max(Keys.SessionShowShop);
        public readonly IntController Flags = list.Bits(Keys.Flags);
        public readonly IntController LocalFlags = Local(list.Bits(Keys.LocalFlags, (int)GameLocalFlags.Default));
        /// <summary>
        /// A long has room for 64 flags, where the ints of Flags and LocalFlags have 32. Flags need
        /// a merging function of their own, not the maximum that DataVersion uses: of 5 (bits 0 and
        /// 2) and 2 (bit 1), the maximum is 5, and bit 1 would be lost.
        /// </summary>
        public readonly LongController UnlockFunctions = list.Long(Keys.UnlockFunctions, SyncFuncs.SyncLongFlags);
        public readonly IntController InterstitialWinCount = Local(list.Max(Keys.InterstitialWinCount));
        public readonly IntController InterstitialRetryCount = Local(list.Max(Keys.InterstitialRetryCount));
        public readonly IntController WatchAdCount = list.Max(Keys.WatchAdCount);
        /// <summary>
        /// ForceSetMaxLevel sets this count and the next to 0 whenever it moves the highest level,
        /// since losses on the former level say nothing about the new one.
        /// </summary>
        public readonly IntController MaxLevelLoseCount = Local(list.Latest(Keys.MaxLevelLoseCount));
        public readonly IntController MaxLevelLoseCount2 = Local(list.Latest(Keys.MaxLevelLoseCount2));
        public readonly StringController FacebookName = Local(list.Text(Keys.FacebookName, SyncFuncs.NotEmptyOrLatest));
        public readonly StringController FacebookID = list.Text(Keys.FacebookID);
        public readonly IntController NewSuperBundlePack = Local(list.Max(Keys.NewSuperBundlePack, -1));
        public readonly StringController FreeGiftCode = list.Text(Keys.FreeGiftCode, SyncFuncs.SyncLatest);
        /// <summary>
        /// The key speaks of a sum and the field of a maximum. The saved text knows only the key,
        /// so the field can be renamed freely, but another key would no longer find what players
        /// have stored.
        /// </summary>
        public readonly IntController MaxUserBuy = list.Max(Keys.SumUserIAP);
        public readonly IntController SumUserBuyToShowWeekend = list.Latest(Keys.SumUserIAPToShowWeekend);
        public readonly DateTimeController NextWeekend = list.Date(Keys.NextTimeShowWeekend, DateTimeSyncType.Later);
        public readonly IntController IsClaimedFullPiggy = list.Latest(Keys.ClaimPiggyFull);
        public readonly IntController IsClaimedHalfPiggy = list.Latest(Keys.ClaimPiggyHalf);
        public readonly StringController NewUserID = list.Text(Keys.NewUserID, SyncFuncs.SyncLatest);
        public readonly StringController UserName = list.Text(Keys.UserName, SyncFuncs2.SyncUserName);
        public readonly IntController UserNameType = list.Latest(Keys.UserNameType);
        public readonly IntController AvatarID = list.Latest(Keys.AvatarID);
        public readonly IntController AvatarBorderID = list.Latest(Keys.AvatarBorderID);
        public readonly IntController PreviewAvatarBorderID = list.Latest(Keys.PreviewAvatarBorderID);
        /// <summary>
        /// These are bits, and the default is the set of free avatars, so a new game owns those
        /// from the start. NewAvatar has no such default given.
        /// </summary>
        public readonly IntController BoughtAvatar = list.Bits(Keys.BoughtAvatar, Configs.FreeUserAvatars);
        public readonly IntController NewAvatar = Local(list.Bits(Keys.NewAvatar));
        public readonly IntController NewAvatarBorder = Local(list.Bits(Keys.NewAvatarBorder));
        public readonly IntController BoughtAvatarBorder = list.Bits(Keys.BoughtAvatarBorder, Configs.FreeUserAvatarBorders);
        public readonly ResourceIntController ChangeCars = list.Resource(Keys.ChangeCars);
        public readonly ResourceIntController NextCars = list.Resource(Keys.NextCars);
        public readonly ResourceIntController AddMoves = list.Resource(Keys.AddMoves);
        public readonly ResourceIntController DoubleManas = list.Resource(Keys.DoubleManas);
        public readonly IntController ClaimedStartRewards = list.Bits(Keys.ClaimStartRewards);
        public readonly IntController CountStarChest = list.Max(Keys.CountStarChest);
        public readonly IntController CountFreeSpin = list.Max(Keys.CountFreeSpin);
        public readonly IntController CountPaidSpin = list.Max(Keys.CountPaidSpin);
        public readonly DateTimeController LimitedPackStartTime = Local(list.Date(Keys.StartLimitedPack, DateTimeSyncType.Later));
        public readonly IntController DayOfDailyRewards = Local(list.Latest(Keys.DayOfDailyRewards));
        public readonly IntController CountWeek = Local(list.Latest(Keys.CountWeek));
        /// <summary>
        /// The default of -1 keeps a value that was never set apart from a real 0, as it does for
        /// the other numbers here that start at -1.
        /// </summary>
        public readonly IntController LastDayGetDailyRewards = Local(list.Max(Keys.LastDayGetDailyRewards, -1));
        public readonly IntController ClaimedDailyRewards = Local(list.Max(Keys.ClaimDailyRewards));
        public readonly DateTimeController MiniGameEndTime = Local(list.Date(Keys.TimePlayMiniGame, DateTimeSyncType.Later));
        /// <summary>
        /// WholeRecord gives a SaveDataController around the data, while Record, used just below,
        /// gives the data object itself. Code that reads these fields has to go through the
        /// controller here, but not there.
        /// </summary>
        public readonly SaveDataController<MiniGamesSaveData> MiniGamesSaveData
            = Local(list.WholeRecord<MiniGamesSaveData>(Keys.MiniGames));
        /// <summary>
        /// The field is readonly, so this same object stays in place when another player's game is
        /// loaded.
        /// </summary>
        public readonly ParkingJamSaveData ParkingJamSaveData = list.Record<ParkingJamSaveData>(Keys.ParkingJam);
        public readonly RollAndWinSaveData RollAndWinSaveData = list.Record<RollAndWinSaveData>(Keys.RollAndWin);
        public readonly RocketRiseSaveData RocketRiseSaveData = list.Record<RocketRiseSaveData>(Keys.RocketRise);
        public readonly DecoSimulationSaveData DecoSimulationSaveData = list.Record<DecoSimulationSaveData>(Keys.DecoSimulationSaveData);
        public readonly IntController CurrentChallengeType = Local(list.Max(Keys.CurrentChallengeType));
        public readonly IntController CurrentChallengePlayCount = Local(list.Max(Keys.CurrentChallengePlayCount));
        public readonly SaveDataController<ChallengeSaveData> RushSaveData = Local(list.WholeRecord<ChallengeSaveData>(Keys.Rush));
        /// <summary>
        /// The function makes a new array at each call, with one 0 for each of RushConfig.MaxLevel
        /// levels, so no two callers share a default that one of them might change.
        /// </summary>
        public readonly LatestIntArrayController RushVideoChangeCarCounts
            = Local(list.Numbers(Keys.RushVideoChangeCarCounts, static () => new int[RushConfig.MaxLevel]));
        public readonly SaveDataController<ChallengeSaveData> AdventureSaveData
            = Local(list.WholeRecord<ChallengeSaveData>(Keys.Adventure));
        public readonly IntController AdventureVideoChangeCarCount = Local(list.Latest(Keys.AdventureVideoChangeCarCount));
        public readonly SeasonSaveData SeasonSaveData = list.Record<SeasonSaveData>(Keys.Season2);
        public readonly TournamentSaveData TournamentSaveData = list.Record<TournamentSaveData>(Keys.Tournament);
        public readonly XmasTreeDecorSaveData XmasTreeDecorSaveData = list.Record<XmasTreeDecorSaveData>(Keys.XmasTreeDecor);
        public readonly BoolController ClaimedSeasonLastRewards = list.Bool(Keys.ClaimedSeasonLastRewards);
        public readonly IntController DayRemainReceiveRewards = list.Latest(Keys.DayRemainReceiveRewards);
        public readonly DateTimeController LastDayReceiveMembershipRewards
            = list.Date(Keys.LastDayReceiveMembershipRewards, DateTimeSyncType.Latest);
        public readonly BoolController LogShowWeekendOffer = list.Bool(Keys.LogShowWeekendOffer);
        public readonly StringController MembershipRewardsReceiveDaily = list.Text(Keys.MembershipRewardsReceiveDaily);
        public readonly IntController DayReceivedMembershipRewards = list.Latest(Keys.DayReceivedMembershipRewards, -1);
        public readonly IntController BoughtIAPCount = list.Max(Keys.BoughtIAPCount);
        public readonly IntController SessionBought2999 = list.Max(Keys.SessionBought2999);
        public readonly IntController ClaimWelcomeLevelReward = list.Bits(Keys.ClaimWelcomeLevelReward);
        /// <summary>
        /// The only date here merged with Earlier, as suits a first time. Later and Latest are
        /// separate members of DateTimeSyncType, and the compiler accepts either, so a mix-up
        /// between them goes unnoticed.
        /// </summary>
        public readonly DateTimeController FirstTimeOpen = list.Date(Keys.FirstTimeOpen, DateTimeSyncType.Earlier);
        public readonly IntController ClaimedPremiumReward = list.Bits(Keys.ClaimedPremiumReward);
        public readonly IntController IndexPremiumReward = list.Max(Keys.IndexPremiumReward, -1);
        public readonly IntController Count999ToShow1999 = list.Max(Keys.Count999ToShow1999);
        public readonly ResourceIntController BrainOutTickets = list.Resource(Keys.BrainOutTickets);
        public readonly IntController BrainOutMaxLevel = list.Max(Keys.BrainOutMaxLevel, 1);
        public readonly IntController BrainOutRewardedLevel = list.Max(Keys.BrainOutRewardedLevel);
        public readonly IntController BrainOutVideoChangeCarCount = Local(list.Latest(Keys.BrainOutVideoChangeCarCount));
        /// <summary>
        /// The default is a function, so the ratios are looked up when it is called and not while
        /// the fields are built. It gives null as long as Configs.LuckyCardsDatas is null. The free
        /// ratios below work alike.
        /// </summary>
        public readonly LatestIntArrayController LuckyCardRatios
            = list.Numbers(Keys.LuckyCardRatios, static () => Configs.LuckyCardsDatas?.Ratios);
        public readonly LatestIntArrayController LuckyCardFreeRatios
            = list.Numbers(Keys.LuckyCardFreeRatios, static () => Configs.LuckyCardsDatas?.FreeRatios);
        public readonly IntController DailyRewardSubscriptionCount = list.Latest(Keys.DailyRewardSubscriptionCount);
        public readonly IntController MonthlyRewardSubscriptionCount = list.Latest(Keys.MonthlyRewardSubscriptionCount);
        public readonly DateTimeController StartDaySubscription = list.Date(Keys.StartDaySubscription, DateTimeSyncType.Latest);
        public readonly DateTimeController EndDaySubscription = list.Date(Keys.EndDaySubscription, DateTimeSyncType.Latest);
        public readonly DateTimeController LastDayGetDailySubscription
            = list.Date(Keys.LastDayGetDailySubscription, DateTimeSyncType.Latest);
        public readonly DateTimeController LastDayGetMonthlySubscription
            = list.Date(Keys.LastDayGetMonthlySubscription, DateTimeSyncType.Latest);
        public readonly IntController SubscriptionSubscribedType = list.Latest(Keys.SubscribedType, -1);
        public readonly BoolController SubscriptionSubscribed = list.Bool(Keys.SubscriptionSubscribed);
        public readonly IntController CountWinLevel = list.Latest(Keys.CountWinLevel);
        public readonly IntController WinStreak = list.Latest(Keys.WinStreak);
        public readonly DateTimeController EndTimeShowSubAndroid = list.Date(Keys.EndTimeShowSubAndroid, DateTimeSyncType.Latest);
        /// <summary>
        /// Its type is CountNextTime2, not the CountNextTime of the video counters further down, so
        /// the two cannot stand in for each other.
        /// </summary>
        public readonly CountNextTime2 InstanceOfferTime = list.Record<CountNextTime2>(Keys.InstanceOffer);
        public readonly IntController InstanceOfferType = list.Latest(Keys.InstanceOfferType, -1);
        public readonly IntController InstanceOfferTypeTemp = list.Latest(Keys.InstanceOfferTypeTemp, -1);
        public readonly DateTimeController LastPurchasedTime = list.Date(Keys.LastPurchasedTime, DateTimeSyncType.Latest);
        public readonly IntController SessionCount = list.Max(Keys.SessionCount);
        public readonly DateTimeController SessionLastStartTime = list.Date(Keys.SessionLastStartTime, DateTimeSyncType.Later);
        public readonly DateTimeController SessionLastEndTime = list.Date(Keys.SessionLastEndTime, DateTimeSyncType.Later);
        public readonly IntController SessionLastStartMaxLevel = list.Max(Keys.SessionLastStartMaxLevel);
        public readonly IntController SessionLastEndMaxLevel = list.Max(Keys.SessionLastEndMaxLevel);
        public readonly IntController ForcedVariantLevel = list.Max(Keys.ForcedVariantLevel);
        public readonly DictIntIntController LuckyRatioIAPLuckyRatios = list.Map(Keys.LuckyRatioIAPLuckyRatios);
        public readonly DateTimeController LuckyRatioRetryStartTime = list.Date(Keys.LuckyRatioRetryStartTime, DateTimeSyncType.Latest);
        public readonly IntController LuckyRatioRetryCount = list.Latest(Keys.LuckyRatioRetryCount);
        public readonly IntController LuckyRatioConversionCount = list.Latest(Keys.LuckyRatioConversionCount);
        /// <summary>
        /// Each kind of video has a record and a key of its own, so using up one leaves the waiting
        /// time of the others alone.
        /// </summary>
        public readonly CountNextTime VideoFreeCoin = list.Record<CountNextTime>(Keys.VideoFreeCoin);
        public readonly CountNextTime VideoLife = list.Record<CountNextTime>(Keys.VideoLife);
        public readonly CountNextTime VideoAdventureTicket = list.Record<CountNextTime>(Keys.VideoAdventureTicket);
        public readonly CountNextTime VideoBrainOutTicket = list.Record<CountNextTime>(Keys.VideoBrainOutTicket);
        public readonly CountNextTime VideoLuckyCard = list.Record<CountNextTime>(Keys.VideoLuckyCard);
        public readonly CountNextTime VideoMiniGame = list.Record<CountNextTime>(Keys.VideoMiniGame);
        public readonly CountNextTime VideoAdd3Moves = list.Record<CountNextTime>(Keys.VideoAdd3Moves);
        public readonly CountNextTime VideoAddBooster = list.Record<CountNextTime>(Keys.VideoAddBooster);
        public readonly IntController VideoChangeCarCount = list.Latest(Keys.VideoChangeCarCount);
        public readonly OnlineGiftSaveData OnlineGiftSaveData = list.Record<OnlineGiftSaveData>(Keys.OnlineGift);

        /// <summary>
        /// Rounds up, so that a last group that is only partly filled still gets its array: 40
        /// levels give 49 / 10 = 4 groups, and 41 give 50 / 10 = 5. It is static because the field
        /// initializers above use it, and they cannot reach instance members.
        /// </summary>
        private static int GroupCount => (Configs.MAX_LEVEL + LevelStep - 1) / LevelStep;

        /// <summary>The older of those that are known.</summary>
        private static int SyncFirstVersion(int local, int cloud) => (local, cloud) switch
        {
            (0, 0) => VersionHandler.Version,
            (0, _) or (_, 0) => local + cloud,
            _ => Math.Min(local, cloud),
        };
    }
}
