using Engine;

namespace Nimbril;

/// <content>Rewards.</content>
public sealed partial class UIFactory
{
    /// <param name="index">Which avatar or frame.</param>
    public static Sprite? GetSpriteItemRewards(ItemType itemType, int index = 0) => itemType switch
    {
        ItemType.EventItem => Manager.EventCollectIcon ?? Resources.Load<Sprite>("icons/icon-trophy"),
        ItemType.Dice when Manager.DiceIcon is { } dice => dice,
        ItemType.Avatar => GetAvatar(index),
        ItemType.AvatarBorder => GetAvatarBorder(index),
        _ => Resources.Load<Sprite>("icons/icon-" + GetItemIcon(itemType)),
    };

    private static string GetItemIcon(ItemType itemType) => itemType switch
    {
        ItemType.Coin => "coin",
        ItemType.Live or ItemType.RefillLive or ItemType.MaxLive => "heart",
        ItemType.UnlimitedLive => "heart-endless",
        ItemType.Joker => "booster-joker",
        ItemType.Clown => "booster-clown",
        ItemType.PoliceCar => "booster-police",
        ItemType.ChangeCar => "booster-colour",
        ItemType.NextCar => "next-car",
        ItemType.AddMoves => "add-moves",
        ItemType.DoubleMana => "double-mana",
        ItemType.Jackpot => "jackpot",
        ItemType.Star => "star-full",
        ItemType.Level => "flag",
        ItemType.Ticket => "ticket",
        ItemType.BrainOutTicket => "ticket-puzzle",
        ItemType.ParkingJamTicket => "ticket-parking",
        ItemType.ParkingJamIceBooster => "booster-ice",
        ItemType.Dice => "dice",
        ItemType.RemoveAds => "no-ads",
        ItemType.DayReceivedMembership => "member",
        _ => "gift",
    };
}
