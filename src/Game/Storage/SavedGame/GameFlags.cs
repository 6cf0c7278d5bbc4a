/*
 * Packs the marks into one int, one bit for each name, so that they are set with | and tested with
 * &. The numbers have to stay as they are: a saved 5 means the marks 1 and 4, and would mean
 * others if the bits moved.
 */
using System;

namespace Nimbril;

/// <summary>Marks of the older saved game.</summary>
[Flags]
public enum GameFlags
{
    JokerUnlocked = 1,
    ClownUnlocked = 2,
    PoliceCarUnlocked = 4,
    GarageUnlocked = 8,
    StarChestUnlocked = 16,
    RewardRushUnlocked = 32,
    RewardRushClaimed = 64,
    RewardRushStarted = 128,
    NewZone = 256,
    WelcomePackUnlocked = 512,
    UnlimitedLives = 1024,
    LuckyWheel = 2048,
    UseCoin = 4096,
    AdsRemoved = 8192,
    BoughtBundle299 = 16384,
    LoginFB = 32768,
    UnlockPiggyPack = 65536,
    BuyCoinLimitedTime = 131072,
    BuySuperOffer = 262144,
    NoticeFullPiggy = 524288,
    ShowPopupChangeUserName = 1048576,
    ChangeNameFirsTime = 2097152,
    IsClaimFreeHalloweenReward = 4194304,
    IsClaimFreeThanksgivingReward = 8388608,
    RatedUs = 16777216,
    LogShowWeekendOffer = 33554432,
    FirstDrawCard = 67108864,
    ClaimedULiveLuckyCard = 134217728,
    ClaimPremiumReward = 268435456,
    BoughtSuperOfferUnderLevel60 = 536870912,
    /// <summary>
    /// Bit 30; after it only the sign bit of the int is left.
    /// </summary>
    Subscribed = 1073741824,
}
