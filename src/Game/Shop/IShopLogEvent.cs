/// <summary>Why the shop was opened, for the analytics.</summary>
public enum ShopFromType
{
    Non = -1,
    Menu,
    AddLive,
    AddTicket,
    AddBrainOut,
    BuyBooster,
    BuyBeginBooster,
    AddMoves,
    LuckyCard,
    ParkingJamIce,
    ParkingJamTicket,
    BuyDice,
    Season,
    RetryAndHelp,
    WinLevel,
    RetryLevel,
}

/// <summary>Reports a visit of the shop; it lies on the popup that is the shop.</summary>
public interface IShopLogEvent
{
    /// <param name="extraValue">How much the player had of what he lacked.</param>
    void SetData(ShopFromType fromType, int extraValue);

    void OnLogEvent();
}
