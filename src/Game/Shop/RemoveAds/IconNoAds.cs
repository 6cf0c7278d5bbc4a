using System;
using Engine;

namespace Nimbril;

/// <summary>Leads straight to the store.</summary>
[HomeIcon(HomeSide.Right, 110)]
public sealed class IconNoAds : BaseIconSaga
{
    public override Type PopupType => typeof(IRemoveAdsOffer);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    protected override string? Title => TextManager.GetText(TextID.Text_Remove_Ads_2);

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-no-ads");

    protected override bool _CanActive => RemoteConfig.CanShowRemoveAd;

    protected override void Build(GameObject plate)
    {
        var caption = AddCaption(plate);
        // A caption is made for a time, and these words are longer.
        caption.GetComponent<UiText>()!.FontSize = 19;
        PanelHelper.SetText(caption, TextID.Text_Remove_Ads_2);
        caption.transform.Parent!.gameObject.Placed(static pill => pill.SetActive(true), static pill => pill.SetActive(false));
        Messenger.AddListener<bool>(EventID.IAPRemoveAds, OnAdsRemoved);
    }

    public override void OnClickButton()
    {
        ShopLogEvent.SetData(ShopLocationType.MainMenu, ShopFromType.Menu);
        PathTypeIDWrap.NoAdsPath();
        ProcessIAPSystem.Instance.BuyItem(Configs.NoAdsType, static (_, isBought) =>
        {
            if (isBought)
                PanelHelper.ShowNoticeMessage(TextID.Message_Ads_Removed);
        }, showReward: false);
    }

    private void OnAdsRemoved(bool isRemoved)
    {
        if (this.Exists())
            SetActive(_CanActive);
    }
}
