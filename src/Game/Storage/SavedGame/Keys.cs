/*
 * Gives each stored value of the older saved game the short text under which it is found again.
 * The controllers take such a text as their key and use it both in the saved game and in the
 * cloud, so changing one here loses the values already stored under it. A constant may be renamed
 * freely, its text may not. No two constants share a text, and nothing checks this, so a new one
 * has to be compared with the whole class, the older and retired keys at the end included.
 */
namespace Nimbril.SavedGame;

/// <summary>The keys of the older saved game. The same short key may mean something else among <see cref="Keys2"/>.</summary>
public static class Keys
{
    // Identity and versions.
    public const string Version = "v";
    /// <summary>
    /// Only "v" and "v2" are versions; "v3" to "v12" belong to the videos and OnlineGift further
    /// down.
    /// </summary>
    public const string DataVersion = "v2";
    public const string FirstInstallAppVersion = "fiav";
    public const string FirstInstallDataVersion = "fidv";
    /// <summary>
    /// Not the same entry as UserID, which is "id" and is found in the cloud only.
    /// </summary>
    public const string NewUserID = "id2";
    public const string UserName = "i1";
    /// <summary>
    /// A key counts as a whole, so "i11" has nothing to do with "i1". Only the two group prefixes
    /// get a number appended.
    /// </summary>
    public const string UserNameType = "i11";
    public const string AvatarID = "i2";
    public const string AvatarBorderID = "i3";
    public const string PreviewAvatarBorderID = "i32";
    public const string BoughtAvatar = "i6";
    public const string NewAvatar = "i7";
    public const string BoughtAvatarBorder = "i8";
    public const string NewAvatarBorder = "i9";
    /// <summary>
    /// The first letter is no reliable group: "h" also serves level losses, ad counts and the shop.
    /// Search all keys before taking the next number.
    /// </summary>
    public const string FacebookName = "h5";
    public const string FacebookID = "h11";

    // Currencies and items.
    public const string Coins2 = "a5";
    public const string Stars = "a6";
    public const string PiggyCoins = "a7";
    public const string StartRewardStars = "a9";
    public const string ExtraLives = "a32";
    public const string ExtraTickets = "a16";
    /// <summary>
    /// The amounts in use are "b4" to "b6". The names without the 2 are "b1" to "b3", which are
    /// read only to bring an older game up to date.
    /// </summary>
    public const string Jokers2 = "b4";
    public const string Clowns2 = "b5";
    public const string PoliceCars2 = "b6";
    public const string ChangeCars = "j1";
    public const string NextCars = "j2";
    public const string AddMoves = "j3";
    public const string DoubleManas = "j4";
    /// <summary>
    /// Belongs with the BrainOut keys "l2", "l3" and "l31" below, while "l4" and "l5" are for the
    /// lucky card.
    /// </summary>
    public const string BrainOutTickets = "l1";

    // Lives and tickets.
    public const string FreeLives = "a3";
    public const string ExtraMaxLives = "a33";
    public const string FreeLifeNextTime = "a4";
    public const string FreeLifeVideoNextTime = "e66";
    /// <summary>
    /// The name without the 2 is "e52", one of the older keys. A value written there would not
    /// reach code that reads this one.
    /// </summary>
    public const string UnlimitedLivesEndTime2 = "e522";
    public const string FreeTickets = "a15";
    public const string FreeTicketNextTime = "a17";

    // The saga.
    public const string CurrentLevel = "e1";
    public const string MaxLevel = "e2";
    public const string MiniGameMaxLevel = "e22";
    public const string CountWinLevel = "n0";
    public const string WinStreak = "n1";
    public const string MaxLevelLoseCount = "h4";
    /// <summary>
    /// Here the 2 does not mark a successor: "h4" is not among the older keys, so both have to be
    /// kept.
    /// </summary>
    public const string MaxLevelLoseCount2 = "h42";
    public const string ForcedVariantLevel = "o10";
    public const string SessionCount = "o7";
    public const string SessionLastStartTime = "o8";
    public const string SessionLastEndTime = "o9";
    /// <summary>
    /// Start and end each have a time and a level, but the numbers do not run in pairs: "o8" goes
    /// with "o11", and "o9" with "o12".
    /// </summary>
    public const string SessionLastStartMaxLevel = "o11";
    public const string SessionLastEndMaxLevel = "o12";
    /// <summary>
    /// Not a key in itself: ControllerList.Groups appends numbers from 1, so three groups take
    /// "c1", "c2" and "c3". No other key may be "c" with a number.
    /// </summary>
    public const string StarGroupPrefix = "c";
    /// <summary>
    /// Numbered in the same way, "d1" onwards. "dcs" below cannot collide, since only digits are
    /// appended.
    /// </summary>
    public const string ScoreGroupPrefix = "d";

    // Flags and unlocks.
    public const string Flags = "f1";
    /// <summary>
    /// Needs a number of its own beside "f1", because GameFlags and GameLocalFlags give the same
    /// names different bits. "f3" is taken too, by a retired key.
    /// </summary>
    public const string LocalFlags = "f2";
    public const string UnlockFunctions = "g1";

    // Rewards, chests and spins.
    public const string NextOpenPiggyTime = "a8";
    public const string ClaimPiggyHalf = "e62";
    public const string ClaimPiggyFull = "e63";
    public const string CountStarChest = "a10";
    public const string StarChestStartTime = "e59";
    public const string FreeChestReadyTime = "e4";
    public const string FreeCoinsVideoStartTime = "e53";
    public const string FreeLuckyCardReadyTime = "e67";
    public const string CountFreeSpin = "a11";
    public const string CountPaidSpin = "a12";
    public const string FreeGiftCode = "h8";
    public const string ClaimStartRewards = "k1";
    public const string ClaimDailyRewards = "k2";
    public const string DayOfDailyRewards = "k3";
    public const string LastDayGetDailyRewards = "k4";
    public const string CountWeek = "k5";
    public const string ClaimWelcomeLevelReward = "k12";
    public const string ClaimedPremiumReward = "k13";
    public const string IndexPremiumReward = "k14";
    public const string WelcomeBackCount = "e61";
    public const string DailyStartTime = "e58";
    /// <summary>
    /// Stands beside "e58", which is still listed as current; neither replaces the other in this
    /// list.
    /// </summary>
    public const string DailyStartTime2 = "e582";
    public const string LastStartTime = "e60";
    public const string DailyNotificationTime = "e56";
    public const string LuckyCardRatios = "l4";
    public const string LuckyCardFreeRatios = "l5";
    /// <summary>
    /// The second character is the letter l, not the digit 1. "o11" and "o12" are the session
    /// levels, so a slip here would mix two values without any error.
    /// </summary>
    public const string LuckyRatioIAPLuckyRatios = "ol1";
    public const string LuckyRatioRetryStartTime = "ol2";
    public const string LuckyRatioRetryCount = "ol3";
    public const string LuckyRatioConversionCount = "ol4";

    // Events, challenges and mini games.
    public const string NextVideoTradeItemTime = "a20";
    public const string IndexEventReward = "a21";
    public const string EventEndTime = "a25";
    public const string MiniGames = "k6";
    public const string TimePlayMiniGame = "e68";
    public const string ParkingJam = "pj";
    public const string RollAndWin = "rw2";
    public const string RocketRise = "rr";
    public const string DecoSimulationSaveData = "dcs";
    /// <summary>
    /// The plain "s" is retired and must not be used for this again.
    /// </summary>
    public const string Season2 = "s2";
    public const string Tournament = "t";
    public const string XmasTreeDecor = "xtd";
    public const string ClaimedSeasonLastRewards = "k11";
    public const string CurrentChallengeType = "k7";
    public const string CurrentChallengePlayCount = "k72";
    public const string Rush = "k8";
    public const string Adventure = "k9";
    /// <summary>
    /// Belongs to Rush, although Rush is "k8" and "k9" is Adventure. The count for Adventure is
    /// "k92".
    /// </summary>
    public const string RushVideoChangeCarCounts = "k91";
    public const string AdventureVideoChangeCarCount = "k92";
    public const string BrainOutMaxLevel = "l2";
    public const string BrainOutRewardedLevel = "l3";
    public const string BrainOutVideoChangeCarCount = "l31";
    /// <summary>
    /// Follows the video keys in number only; "v3" to "v11" are theirs.
    /// </summary>
    public const string OnlineGift = "v12";

    // Videos and ads.
    public const string VideoFreeCoin = "v3";
    public const string VideoLife = "v4";
    public const string VideoAdventureTicket = "v5";
    public const string VideoBrainOutTicket = "v6";
    public const string VideoLuckyCard = "v7";
    public const string VideoMiniGame = "v8";
    public const string VideoAdd3Moves = "v9";
    public const string VideoAddBooster = "v10";
    public const string VideoChangeCarCount = "v11";
    public const string InterstitialWinCount = "h3";
    public const string InterstitialRetryCount = "h33";
    public const string WatchAdCount = "h32";

    // Shop, membership and subscription.
    public const string WelcomePackTypeIAP = "e11";
    /// <summary>
    /// The gap before this key is not free: "e12" is among the retired ones.
    /// </summary>
    public const string CoinBundleIAP = "e13";
    public const string ExtraBundle = "e14";
    public const string Count999ToShow1999 = "e16";
    public const string SmallBundleInShop = "e17";
    public const string InstanceOfferType = "e18";
    public const string InstanceOfferTypeTemp = "e19";
    public const string LastPurchasedTime = "e20";
    /// <summary>
    /// Shares its letter with the subscription keys "m1" to "m8", so the next free "m" comes after
    /// this one.
    /// </summary>
    public const string InstanceOffer = "m9";
    public const string SpecialBundleStartTime = "e51";
    public const string Show2PacksTime = "e64";
    public const string StartLimitedPack = "e65";
    public const string ShowLastOneTimeOfferInshop = "e74";
    /// <summary>
    /// The older SuperBundlePack is "h6", which is read only when a game is brought up to date.
    /// </summary>
    public const string NewSuperBundlePack = "h7";
    public const string SuperOffer = "h10";
    public const string SumUserIAP = "h9";
    public const string SumUserIAPToShowWeekend = "h12";
    public const string NextTimeShowWeekend = "h13";
    public const string BoughtIAPCount = "h14";
    public const string FirstTimeOpen = "h15";
    public const string SessionBought2999 = "h16";
    public const string SessionShowShop = "h17";
    public const string DayRemainReceiveRewards = "e69";
    public const string MembershipRewardsReceiveDaily = "e70";
    public const string LastDayReceiveMembershipRewards = "e71";
    public const string DayReceivedMembershipRewards = "e72";
    /// <summary>
    /// GameFlags has a bit of the same name. The two are stored separately, and setting one leaves
    /// the other as it was.
    /// </summary>
    public const string LogShowWeekendOffer = "e73";
    public const string DailyRewardSubscriptionCount = "m1";
    public const string MonthlyRewardSubscriptionCount = "m2";
    public const string StartDaySubscription = "m3";
    public const string EndDaySubscription = "m4";
    public const string SubscribedType = "m5";
    public const string LastDayGetDailySubscription = "m6";
    public const string LastDayGetMonthlySubscription = "m7";
    public const string SubscriptionSubscribed = "m8";
    public const string EndTimeShowSubAndroid = "e75";

    // In the cloud only.
    public const string UserID = "id";

    // Of older versions: read when they are brought up to date.
    public const string Coins = "a1";
    /// <summary>
    /// Both "a1" and "a2" are older places for coins; the current amount is under "a5".
    /// </summary>
    public const string OldCoins = "a2";
    public const string Jokers = "b1";
    public const string Clowns = "b2";
    public const string PoliceCars = "b3";
    public const string ChestStars = "e3";
    public const string SpecialBundleEndTime = "e5";
    public const string UnlimitedLivesEndTime = "e52";
    public const string RewardRushNextLevel = "e8";
    public const string RewardRushEndTime = "e9";
    public const string RewardRush = "e92";
    public const string RewardRushWinCount = "e10";
    public const string SuperBundlePack = "h6";

    // Once used; they must not be given another meaning.
    public const string EndTimeShowWeekend3 = "h18";
    /// <summary>
    /// A saved game may still carry these keys, and a new use would read the old value as its own.
    /// </summary>
    public const string CountDayBuyLimitedBooster = "a13";
    public const string CountDayBuyLimitedCoin = "a14";
    public const string Language = "e55";
    public const string RewardRushIds = "e6";
    public const string RewardRushCurrentLevel = "e7";
    public const string WelcomePackTypeIAPCompare = "e12";
    public const string TempFlags = "f3";
    public const string FreeChangeUserNameCount = "i5";
    public const string Season = "s";
}
