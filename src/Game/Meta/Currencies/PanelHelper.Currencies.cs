using Engine;
using Nimbril;

/// <content>Things that are sold for coins.</content>
public static partial class PanelHelper
{
    /// <param name="onItemAdded">Called when there are more lives, for coins or for a video.</param>
    /// <param name="onClose">Called otherwise.</param>
    public static void ShowRefillLive<T>(SceneID sceneID, Callback? onItemAdded, Callback? onClose) where T : class, IReffillItem
    {
        var hasVideo = RemoteConfig.VideoLifeEnabled;
        if (GamePrefs.FullLives && !hasVideo)
            ShowPopupConfirm(TextID.Title_Buy_Lives, TextID.Message_Buy_Lives, onClose, onClose);
        else
            ShowRefillItem<T>(sceneID, hasVideo, GamePrefs.HasVideoLife, RewardedVideoFromType.BuyMoreLive, onItemAdded, onClose);
    }

    /// <inheritdoc cref="ShowRefillLive"/>
    public static void ShowRefillAdventureTicket<T>(SceneID sceneID, Callback? onItemAdded, Callback? onClose) where T : class, IReffillItem
    {
        var hasVideo = RemoteConfig.VideoAdventureTicketEnabled;
        if (GamePrefs.FullTicket && !hasVideo)
            ShowPopupConfirm(TextID.Title_Buy_Tickets, TextID.Message_Full_Tickets, onClose, onClose);
        else
            ShowRefillItem<T>(sceneID, hasVideo, GamePrefs.HasVideoAdventureTicket, RewardedVideoFromType.BuyMoreTickets,
                onItemAdded, onClose);
    }

    /// <param name="hasVideo">Offers a puzzle ticket for a video too.</param>
    public static GameObject? ShowPopupBuyItemByCoin(
        BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop, bool hasVideo = false)
        => ShowBuyItem<IBuyItemByCoin>(buyItemData, onSuccess, onClose, onShowShop, hasVideo);

    public static void ShowPopupBuyItemByCoinMenu(
        BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop)
        => ShowBuyItem<IBuyItemByCoinMainMenu>(buyItemData, onSuccess, onClose, onShowShop, hasVideo: false);

    public static void ShowPopupBuyBrainOutTicketMainMenu(
        BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop)
        => ShowBuyItem<IBuyBrainOutTicketMainMenu>(buyItemData, onSuccess, onClose, onShowShop, hasVideo: true);

    private static GameObject? ShowBuyItem<T>(
        BuyItemData buyItemData, Callback<ItemData>? onSuccess, Callback? onClose, Callback? onShowShop, bool hasVideo)
        where T : class, IBuyItem
    {
        if (GetInstanceOr<T>(onClose) is not { } popup)
            return null;
        if (hasVideo)
            AddBrainOutTicket(popup.gameObject);
        else
            SetUpVideo(popup.gameObject, isOffered: false);
        popup.OnShow(buyItemData, onSuccess, onClose, onShowShop);
        return popup.gameObject;
    }

    private static void ShowRefillItem<T>(
        SceneID sceneID, bool hasVideo, CheckEndTime onCheckVideo, RewardedVideoFromType fromType, Callback? onItemAdded, Callback? onClose)
        where T : class, IReffillItem
    {
        if (GetInstanceOr<T>(onClose) is not { } popup)
            return;
        if (SetUpVideo(popup.gameObject, hasVideo))
            CheckVideoReady(popup.gameObject, onCheckVideo, () => OnAddItemByAds(popup.gameObject));
        ShowInstanceOffer(popup.gameObject);
        popup.OnShow(OnBought, OnWatched, onClose);

        void OnBought(ItemData item)
        {
            if (item.number > 0)
                AnalyticsManager.LogRefillItem(item, sceneID);
            onItemAdded?.Invoke();
        }

        void OnWatched()
        {
            AnalyticsManager.LogShowRewardedVideo(fromType);
            onItemAdded?.Invoke();
        }
    }
}
