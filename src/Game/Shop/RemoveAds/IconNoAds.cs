using System;
using Engine;

namespace Nimbril;

/// <summary>Leads straight to the store.</summary>
[HomeIcon(HomeSide.Right, 110)]
public sealed class IconNoAds : BaseIconSaga
{
    public override Type PopupType => typeof(IRemoveAdsOffer);

    public override UnlockFunctionType UnlockFunctionType => UnlockFunctionType.Non;

    protected override Sprite? _SpriteIcon => Resources.Load<Sprite>("icons/icon-no-ads");

    protected override bool _CanActive => RemoteConfig.CanShowRemoveAd;

    protected override void Build(GameObject plate)
    {
        PanelHelper.SetText(AddCaption(plate), TextID.Text_Remove_Ads_2);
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
