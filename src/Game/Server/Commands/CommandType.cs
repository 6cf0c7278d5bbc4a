namespace Nimbril;

/// <summary>What an entry of a command does. The support writes these numbers.</summary>
public enum CommandType
{
    None = -1,
    AddCoin,
    AddLife,
    AddUnlimitedLives,
    RefillLives,
    SetMaxLives,
    AddAdventureTicket,
    AddBrainOutTicket,
    AddRainbowBus,
    AddTowTruck,
    AddPoliceCar,
    AddChangeCar,
    AddJackpot,
    AddNextCar,
    AddAddMoves,
    AddDoubleMana,
    AddEventItem,
    SetBoughtAvatar,
    SetBoughtAvatarBorder,
    RemoveAds,
    SetMaxLevel,
    SetDaysReceivedMembership,
    SetUserData,
    SendUserData,
    SetSkipVideo,
    AddDice,
    RequireUpdateVersion,
    AddParkingJamTicket,
    AddParkingJamIce,
    SetLocalInt,
    SetLocalString,
    BuyIAP,
    ForceVariantLevel,

    // These count only as a whole command, and the player is asked first.
    OverrideUserData = 100,
    ClearUserData,
}
