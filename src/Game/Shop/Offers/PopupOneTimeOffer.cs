using Engine;
using Pellwright;

namespace Nimbril;

public interface IOneTimeOffer : IPopupOffer;

/// <summary>The player's step in a chain of bundles, each of which is sold once. After the last come the two offers.</summary>
[Popup(typeof(IOneTimeOffer))]
public sealed class PopupOneTimeOffer : SingleOffer, IOneTimeOffer, IGetShopType
{
    public ShopType shopType => ShopType.Onetime;

    protected override TypeIAP Product
        => GamePrefs.MaxLevel < LevelUnlockFunctionScriptableObject.Instance!.LevelSpecialOffer
            ? Configs.typeIAPFirstOneTimeOffer
            : GamePrefs.TypeIAP;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 800);
        Items = [panel.BigPack("offer-gift")];
        PanelHelper.SetText(panel.Tag("Unique", Anchor.Top, 0, -74), TextID.Text_Coin_OneTime);
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.OneTimePack();
        base.OnOpenPopup();
    }

    protected override void OnSucced(TypeIAP typeIAP, bool isSucced)
    {
        if (isSucced)
            LogEvent(typeIAP);
        if (!isSucced || !Configs.CanShowTwoPack)
        {
            PlayOpenAnimation();
            return;
        }
        PanelHelper.GetInstance<IOffer2Pack>()!.OnShowAfterOneTime(() => ClosePopup(playAnimation: false));
        PanelHelper.LogShopEvent(gameObject);
    }
}
