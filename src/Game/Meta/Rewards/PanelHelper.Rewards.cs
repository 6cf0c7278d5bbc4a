using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

/// <content>What the player gets, and what he is offered beside it.</content>
public static partial class PanelHelper
{
    /// <summary>Things of the live events are left out while there is none.</summary>
    public static IReward? ShowReward(List<ItemData> itemDatas, Callback? onClose)
        => GetInstanceOr<IReward>(onClose)?.OnShowReward([.. itemDatas.Where(static item => item.itemType != ItemType.EventItem
            || Manager.DuringEvent)], onClose);

    /// <summary>A mini game is won.</summary>
    public static void ShowMiniGameRewards(List<ItemData> rewards, Callback? callback)
        => ShowLevelComplete(TargetType.HelpAmbulance,
            () => ShowReward(rewards, callback)?.OnShowWatchAds(RewardedVideoFromType.X2UnblockCar, null));

    /// <summary>Comforts a player who has lost.</summary>
    public static void ShowLoseReward(Callback? callback) => GetInstance<ILoseReward>()?.OnShow(callback);

    /// <summary>The running offer shows on the popup, if there is one and the popup has room for it.</summary>
    public static void ShowInstanceOffer(GameObject? root)
    {
        if (GamePrefs.HasInstanceOffer())
            root?.GetComponent<ISetItemInstanceOffer>()?.ShowOffer();
    }
}
