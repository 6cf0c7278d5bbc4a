using System;
using Engine;
using Nimbril;
using Pellwright;

/// <summary>What a refill popup tells its <see cref="RefillItem"/>.</summary>
public interface IGetRefillItemInfo
{
    int CurrentItem { get; }

    bool IsFullTicket { get; }

    bool HasFree { get; }

    ItemType RefillItemType { get; }

    DateTime? FreeItemNextTime { get; }

    int Price { get; }

    int OldPrice { get; }

    ColorType TextNumberColor { get; }

    TextID TextTitle { get; }

    TextID TextDescription { get; }

    /// <summary>Makes room for the video, then calls back.</summary>
    void OnWatchAds(Callback callback);

    /// <summary>Counts a watched video; called in the frame in which its reward is booked.</summary>
    void OnSetNextTimeFreeVideo();

    void OnAdsCompleted(bool succed);
}

/// <summary>Exactly one of the callbacks comes, unless the player leaves for the shop's page.</summary>
public interface IReffillItem : IPopup
{
    /// <param name="onSuccess">With what was bought; with 0 of it, and for nothing, if it has come by itself meanwhile.</param>
    void OnShow(Callback<ItemData>? onSuccess, Callback? onCancel);

    void OnShow(Callback<ItemData>? onSuccess, Callback? onWatchAds, Callback? onCancel);
}

/// <summary>Fills up something that refills by itself: all of it for coins, or one for a video.</summary>
public abstract class BasePopupRefill : BaseUseCoin, IReffillItem, IGetRefillItemInfo
{
    private Callback<ItemData>? _onSuccess;
    private Callback? _onWatchAds;

    public abstract int CurrentItem { get; }

    public abstract bool HasFree { get; }

    public abstract ItemType RefillItemType { get; }

    public abstract DateTime? FreeItemNextTime { get; }

    public abstract int OldPrice { get; }

    public abstract ColorType TextNumberColor { get; }

    public abstract TextID TextTitle { get; }

    public abstract TextID TextDescription { get; }

    /// <summary>How many a purchase adds.</summary>
    public int ChangeValue => Math.Max(0, MaxItem - CurrentItem);

    public bool IsFullTicket => ChangeValue == 0;

    int IGetRefillItemInfo.Price => RefillPrice;

    protected abstract int MaxItem { get; }

    protected abstract int RefillPrice { get; }

    protected override bool HasSomethingToSell => !IsFullTicket;

    protected override (ShopFromType From, int Stock) ShopReason
        => RefillItemType == ItemType.Live
            ? (ShopFromType.AddLive, CurrentItem)
            : (ShopFromType.AddTicket, MainMenu.Active ? CurrentItem : 0);

    protected override void Build(GameObject popup)
    {
        var panel = popup.Panel(590, RefillItem.HeightWhenFull);
        panel.Ribbon(TextTitle);
        panel.Warden(CharacterAnimation.Happy);
        panel.CloseButton();
        panel.VideoButton();
        SetItemInstanceOffer.AddTo(panel, PathTypeIDWrap.InstanceRetryPath, lift: 250);
        // The warden must stay clear of the coin bar.
        popup.GetComponent<SetContentPopupBuyItem>()!.ContentPositionYHasVideo = 0;
        popup.With<RefillItem>(refill => refill.Build(panel, OnClickButton));
    }

    public void OnShow(Callback<ItemData>? onSuccess, Callback? onCancel) => OnShow(onSuccess, null, onCancel);

    public void OnShow(Callback<ItemData>? onSuccess, Callback? onWatchAds, Callback? onCancel)
    {
        (_onSuccess, _onWatchAds, Price) = (onSuccess, onWatchAds, RefillPrice);
        ShowPopupUseCoin(onCancel);
    }

    public void OnWatchAds(Callback callback) => StepAside(callback);

    public abstract void OnSetNextTimeFreeVideo();

    public void OnAdsCompleted(bool succed)
    {
        if (succed)
            Answer(_onWatchAds);
        else
            ComeBack();
    }

    public override void Exhibit()
    {
        GamePrefs.InitForExhibit();
        PanelHelper.CheckVideoReady(gameObject, PanelHelper.IsAlwaysReady, null);
        GetComponent<SetContentPopupBuyItem>()!.SetUpSize(hasVideo: true);
        OnShow(null, null);
    }

    protected override void BuySucced()
    {
        var (item, onSuccess) = (new ItemData(RefillItemType, ChangeValue), _onSuccess);
        if (item.number > 0)
            PanelHelper.ShowReward(item, () => onSuccess?.Invoke(item));
        else
            onSuccess?.Invoke(item);
    }
}
