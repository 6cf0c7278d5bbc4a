namespace Nimbril;

/// <summary>Bit numbers of what the player has once done or unlocked.</summary>
public enum UserDataFlags
{
    RainbowBusUnlocked = 0,
    TowTruckUnlocked,
    PoliceCarUnlocked,
    ChangeCarUnlocked,
    NextCarUnlocked,
    AddMoveUnlocked,
    DoubleManaUnlocked,
    LuckyCardFirstFreePick,
    LuckyCardClaimedULive,
    ChangedName,
    LoggedInFacebook,
    RatedUs,
    AdsRemoved,
    ClaimedLoseRewards,
    ClaimedPremiumRewards,
}
