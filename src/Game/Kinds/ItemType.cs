namespace Nimbril;

/// <summary>Reward and currency kinds.</summary>
public enum ItemType
{
    Non = -1,
    Coin,
    Live,
    Joker,
    Clown,
    PoliceCar,
    Jackpot,
    UnlimitedLive,
    Star,
    Level,
    RefillLive,
    NextCar,
    AddMoves,
    DoubleMana,
    ChangeCar,
    Ticket,
    EventItem,
    Avatar,
    AvatarBorder,
    MaxLive,
    RemoveAds,
    BrainOutTicket,
    DayReceivedMembership,
    ParkingJamTicket,
    ParkingJamIceBooster,
    Dice,
    Limit,
}
