/*
 * Sells one bundle whose product and end time come from the saved state of the player. Opening
 * sets the purchase path and the countdown before the base opens the popup.
 */
using Engine;
using Pellwright;

namespace Nimbril;

public interface IInstanceOffer : IPopupOffer;

/// <summary>The offer that follows a purchase, for a few hours.</summary>
[Popup(typeof(IInstanceOffer))]
public sealed class PopupIntanceOffer : SingleOffer, IInstanceOffer, IGetShopType
{
    private static readonly Color _strikeLine = new(1, 0.92156863f, 0.015686275f, 1);

    private OfferCountdown _countdown = null!;
    /// <summary>
    /// The product last read while the offer was active. Product falls back on it once the offer
    /// has ended, so an open popup keeps its bundle; this value serves until an active offer was
    /// read.
    /// </summary>
    private TypeIAP _product = TypeIAP.bundle_instance_2999;

    public ShopType shopType => ShopType.Instance;

    /// <summary>The offer may end while its popup is open.</summary>
    protected override TypeIAP Product => _product = GamePrefs.InstanceOfferActive ? GamePrefs.InstanceOfferType : _product;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 800);
        Items = [panel.BigPack("offer-flash")];
        _countdown = panel.TimeLeft();
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.InstanceMenuPath();
        _countdown.CountTo(GamePrefs.InstanceOfferEndTime);
        base.OnOpenPopup();
    }

    protected override void SetItemData(GameObject itemObject, ShopIAPData data)
    {
        // The base call sets the prices first; the old one is recoloured only if the row names a
        // product for it.
        base.SetItemData(itemObject, data);
        if (data.bundleIDOldPrice != TypeIAP.NonOffer)
            itemObject.GetComponent<ISetPrice>()!.SetOldPriceColor(ColorType.Red, _strikeLine);
    }
}
