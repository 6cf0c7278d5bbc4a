using System.Collections.Generic;
using Engine;
using Nimbril;

/// <content>What the player gets, and what he is offered beside it.</content>
public static partial class PanelHelper
{
    /// <inheritdoc cref="ShowReward(List{ItemData}, Callback?)"/>
    public static IReward? ShowReward(ItemType itemType, int value, Callback? onClose)
        => ShowReward(new ItemData(itemType, value), onClose);

    /// <inheritdoc cref="ShowReward(List{ItemData}, Callback?)"/>
    public static IReward? ShowReward(ItemData data, Callback? onClose)
    {
        var popup = GetInstanceOr<IReward>(onClose);
        popup?.OnShowReward(data, onClose);
        return popup;
    }

    /// <summary>
    /// Books the rewards at once and shows them. Take the price or set the "claimed" mark in the same frame: then both are
    /// in one save, and closing the game loses and doubles nothing.
    /// </summary>
    public static IReward? ShowReward(List<ItemData> itemDatas, Callback? onClose)
        => GetInstanceOr<IReward>(onClose)?.OnShowReward(RemoveEventItem(itemDatas), onClose);

    /// <summary>
    /// Only shows them. For a prize with a ceremony before it: book it by <see cref="PanelReward.ClaimRewards"/> together
    /// with its price, play the ceremony, then call this.
    /// </summary>
    public static IReward? ShowReward2(List<ItemData> itemDatas, Callback? onClose)
        => GetInstanceOr<IReward>(onClose)?.OnShowReward2(RemoveEventItem(itemDatas), onClose);

    /// <summary>Books what <see cref="ShowReward2"/> will show of a list that may hold things of the live events.</summary>
    public static void ClaimRewards(List<ItemData> itemDatas) => PanelReward.ClaimRewards(RemoveEventItem(itemDatas));

    /// <summary>Offers the same once more for a video.</summary>
    public static void ShowRewardX2(RewardedVideoFromType fromType, List<ItemData> itemDatas, Callback? onClose, Callback<bool>? onVideo)
        => ShowReward(itemDatas, onClose)?.OnShowWatchAds(fromType, onVideo);

    /// <summary>A mini game is won. The rewards are booked at once, in the same save as the win.</summary>
    public static void ShowMiniGameRewards(List<ItemData> rewards, Callback? callback)
    {
        ClaimRewards(rewards);
        ShowLevelComplete(TargetType.HelpAmbulance,
            () => ShowReward2(rewards, callback)?.OnShowWatchAds(RewardedVideoFromType.X2UnblockCar, null));
    }

    /// <summary>Comforts a player who has lost.</summary>
    public static void ShowLoseReward(Callback? callback) => GetInstance<ILoseReward>()?.OnShow(callback);

    /// <summary>The running offer shows on the popup, if there is one and the popup has room for it.</summary>
    public static void ShowInstanceOffer(GameObject? root)
    {
        if (GamePrefs.HasInstanceOffer())
            root?.GetComponent<ISetItemInstanceOffer>()?.ShowOffer();
    }

    /// <summary>A copy, without the things of the live events while there is none.</summary>
    private static List<ItemData> RemoveEventItem(List<ItemData> itemDatas)
        => itemDatas.FindAll(static item => item.itemType != ItemType.EventItem || Manager.DuringEvent);
}
