using Engine;

namespace Nimbril;

/// <content>Rewards.</content>
public sealed partial class UIFactory
{
    /// <param name="index">Which avatar or frame.</param>
    public static Sprite? GetSpriteItemRewards(ItemType itemType, int index = 0) => itemType switch
    {
        ItemType.EventItem => Manager.EventCollectIcon,
        ItemType.Avatar => GetAvatar(index),
        _ => GetItemIcon(itemType) is { } name ? Resources.Load<Sprite>("icons/icon-" + name) : null,
    };

    private static string? GetItemIcon(ItemType itemType) => itemType switch
    {
        ItemType.Coin => "coin",
        ItemType.Live or ItemType.RefillLive or ItemType.MaxLive => "heart",
        ItemType.UnlimitedLive => "heart-endless",
        ItemType.Joker => "booster-joker",
        ItemType.Clown => "booster-clown",
        ItemType.PoliceCar => "booster-police",
        ItemType.ChangeCar => "booster-colour",
        ItemType.NextCar => "next",
        ItemType.AddMoves => "add-moves",
        ItemType.DoubleMana => "battery",
        ItemType.Jackpot => "wheel",
        ItemType.Star => "star-full",
        ItemType.Ticket or ItemType.BrainOutTicket or ItemType.ParkingJamTicket => "ticket",
        ItemType.ParkingJamIceBooster => "hourglass",
        ItemType.Dice => "dice",
        ItemType.AvatarBorder => "avatar",
        ItemType.RemoveAds => "no-ads",
        ItemType.DayReceivedMembership => "member",
        _ => null,
    };
}
