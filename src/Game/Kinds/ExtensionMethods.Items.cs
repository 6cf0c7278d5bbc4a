using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>Kinds of rewards, and what they are elsewhere.</content>
public static partial class ExtensionMethods
{
    /// <summary>Kinds of which two can't be added up to one: their number tells which, not how many.</summary>
    public static bool ExceptionItemType(this ItemType itemType, bool includeUnlimitedLive = false)
        => itemType is ItemType.Level or ItemType.Avatar or ItemType.AvatarBorder or ItemType.MaxLive
            || (includeUnlimitedLive && itemType == ItemType.UnlimitedLive);

    /// <summary>What lets the player play on.</summary>
    public static bool ItemAsLive(this ItemType itemType)
        => itemType is ItemType.Live or ItemType.UnlimitedLive or ItemType.Ticket or ItemType.BrainOutTicket;

    public static ItemType ToItemType(this BoosterType boosterType) => boosterType switch
    {
        BoosterType.Joker => ItemType.Joker,
        BoosterType.Clown => ItemType.Clown,
        BoosterType.PoliceCar => ItemType.PoliceCar,
        BoosterType.ChangeCar => ItemType.ChangeCar,
        _ => ItemType.Non,
    };

    public static ItemType ToItemType(this UnlockFunctionType feature) => feature switch
    {
        UnlockFunctionType.Joker => ItemType.Joker,
        UnlockFunctionType.Clown => ItemType.Clown,
        UnlockFunctionType.PoliceCar => ItemType.PoliceCar,
        UnlockFunctionType.ChangeCar => ItemType.ChangeCar,
        UnlockFunctionType.NextCar => ItemType.NextCar,
        UnlockFunctionType.AddMoves => ItemType.AddMoves,
        UnlockFunctionType.DoubleMana => ItemType.DoubleMana,
        _ => ItemType.Non,
    };

    public static BoosterType ToBoosterType(this ItemType itemType) => itemType switch
    {
        ItemType.Joker => BoosterType.Joker,
        ItemType.Clown => BoosterType.Clown,
        ItemType.PoliceCar => BoosterType.PoliceCar,
        ItemType.ChangeCar => BoosterType.ChangeCar,
        _ => BoosterType.None,
    };

    /// <summary>Twice as much of everything.</summary>
    public static List<ItemData> ToX2(this List<ItemData> items) => [.. items.Select(item => new ItemData(item.itemType, item.number * 2))];

    public static bool IsNoAdsType(this TypeIAP product) => product == TypeIAP.remove_ads_499;

    public static GetFromType ToGetFromType(this SeasonPassType pass) => pass switch
    {
        SeasonPassType.Golden => GetFromType.SeasonGoldenRewards,
        SeasonPassType.Silver => GetFromType.SeasonSilverRewards,
        _ => GetFromType.SeasonFreeRewards,
    };

    public static BorderType ToBorderType(this UserAvatarBorderType border) => border switch
    {
        UserAvatarBorderType.Silver => BorderType.Silver,
        UserAvatarBorderType.Golden => BorderType.Golden,
        _ => BorderType.Default,
    };
}
