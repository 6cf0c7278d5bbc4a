namespace Nimbril;

/// <summary>Something that one buys with coins.</summary>
/// <param name="oldPrice">Struck out beside the price; -1 for none.</param>
public readonly record struct BuyItemData(int price, ItemData itemData, TextID itemName, TextID description, int oldPrice = -1)
{
    public static BuyItemData NextCar
        => new(Configs.NextCarBuyCoins, new ItemData(ItemType.NextCar, Configs.NextCarBuyAmount),
            TextID.NextCarName, TextID.NextCarDescription);
    public static BuyItemData AddMove
        => new(Configs.AddMovesBuyCoins, new ItemData(ItemType.AddMoves, Configs.AddMovesBuyAmount),
            TextID.Title_AddMoves, TextID.AddMovesDescription);
    public static BuyItemData DoubleMana
        => new(Configs.DoubleManaBuyCoins, new ItemData(ItemType.DoubleMana, Configs.DoubleManaBuyAmount),
            TextID.DoubleManaName, TextID.DoubleManaDescription);
    public static BuyItemData ChangeCar
        => new(Configs.ChangeCarBuyCoins, new ItemData(ItemType.ChangeCar, Configs.ChangeCarBuyAmount),
            TextID.ChangeCarName, TextID.ChangeCarDescription);
    public static BuyItemData Joker
        => new(Configs.JokerBuyCoins, new ItemData(ItemType.Joker, Configs.JokerBuyAmount), TextID.Joker_Name, TextID.Joker_Desc);
    public static BuyItemData Clown
        => new(Configs.ClownBuyCoins, new ItemData(ItemType.Clown, Configs.ClownBuyAmount), TextID.Clown_Name, TextID.Clown_Desc);
    public static BuyItemData PoliceCar
        => new(Configs.PoliceCarBuyCoins, new ItemData(ItemType.PoliceCar, Configs.PoliceCarBuyAmount),
            TextID.Policecar_Name, TextID.Policecar_Desc);
    public static BuyItemData BrainOutTicket
        => new(BrainOutConfig.TicketPrice, new ItemData(ItemType.BrainOutTicket, BrainOutConfig.TicketPerBuy),
            TextID.BrainOut_Ticket, TextID.BrainOut_Ticket_Description);
    public static BuyItemData ParkingJamTicket
        => new(Configs.ParkingJamTicketBuyCoins, new ItemData(ItemType.ParkingJamTicket, Configs.ParkingJamTicketBuyAmount),
            TextID.ParkingJam_Ticket, TextID.ParkingJam_Ticket_Description);
    public static BuyItemData SlowdownBooster
        => new(Configs.SlowdownBuyCoins, new ItemData(ItemType.ParkingJamIceBooster, Configs.SlowdownBuyAmount),
            TextID.Slowdown_Booster, TextID.Slowdown_Description);
    public static BuyItemData Dice
        => new(Configs.DiceBuyCoins, new ItemData(ItemType.Dice, Configs.DiceBuyAmount), TextID.Dice_name, TextID.Dice_Description);

    public static BuyItemData GetBooster(BoosterType type) => type switch
    {
        BoosterType.Joker => Joker,
        BoosterType.Clown => Clown,
        BoosterType.PoliceCar => PoliceCar,
        _ => ChangeCar,
    };
}
