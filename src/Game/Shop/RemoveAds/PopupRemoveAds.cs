using Engine;
using Pellwright;

namespace Nimbril;

public interface IRemoveAdsOffer : IPopupOffer;

[Popup(typeof(IRemoveAdsOffer))]
public sealed class PopupRemoveAds : BasePopupHasTitle, IRemoveAdsOffer, IGetShopType
{
    private ISetPrice _price = null!;

    public ShopType shopType => ShopType.RemoveAds;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 720);
        SetTitle(TextID.Title_No_Ads_Forever);
        panel.Showpiece("no-ads", 320, -80);
        panel.RectChild("Message").Sized(520, 120).Anchored(Anchor.Bottom, 0, 186).Text(TextID.Message_No_Ads, 29, PopupBuilding.Ink);
        panel.BuyRow(ClickButtonBuy);
        _price = panel.GetComponent<ISetPrice>()!;
    }

    public void OnShow(Callback? onClose)
    {
        EventAnalyticConfigs.LogEventShowOffer(Configs.NoAdsType);
        // It neither costs nor brings coins.
        GetComponent<IShowCurrentCoinInOffer>()!.SetActiveButtonAdd(false);
        OpenPopup(onClose);
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.NoAdsPath();
        _price.ShowPrice(Configs.NoAdsType);
    }

    protected override void OnStarted() => Messenger.AddListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    protected override void OnRemoved() => Messenger.RemoveListener<TypeIAP>(EventID.BoughtLate, OnBoughtLate);

    private void OnBoughtLate(TypeIAP typeIAP)
    {
        if (IsOpen && GamePrefs.AdsRemoved)
            ClosePopup();
    }

    public void ClickButtonBuy()
    {
        if (IsOpen)
            PlayCloseAnimationCallback(() => ProcessIAPSystem.Instance.BuyItem(Configs.NoAdsType, OnResult, showReward: false));
    }

    private void OnResult(TypeIAP typeIAP, bool isSuccess)
    {
        if (!isSuccess)
        {
            PlayOpenAnimation();
            return;
        }
        PanelHelper.LogShopEvent(gameObject);
        ClosePopup(playAnimation: false);
    }
}
