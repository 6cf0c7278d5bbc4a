/*
 * Sells two bundles, opened either in the usual way or straight after a one-time offer. Both ways
 * end in OnOpenPopup; a flag set by OnShowAfterOneTime tells them apart there.
 */
using System.Collections.Immutable;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IOffer2Pack : IPopupOffer
{
    /// <summary>Right after the last one-time offer was bought; a purchase is reported with that way.</summary>
    void OnShowAfterOneTime(Callback? onClose);
}

[Popup(typeof(IOffer2Pack))]
public sealed class PopupTwoOffers : MultiOffers, IOffer2Pack, IGetShopType
{
    private bool _followsOneTime;

    public ShopType shopType => ShopType.TwoOffer;

    protected override TextID TitleID => TextID.Title_Special_Offer;

    protected override ImmutableArray<TypeIAP> GetPacks() => Configs.twoPackTypeIAPs;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(660, 850);
        panel.Showpiece("offer-gift", 250, -74);
        Items = panel.Cards(ShopBuilding.ItemSize, ("card-pink", "bundle-small"), ("card-teal", "bundle-large"));
    }

    public void OnShowAfterOneTime(Callback? onClose)
    {
        // Must be set before OpenPopup, since OnOpenPopup reads it to choose the purchase path.
        _followsOneTime = true;
        OpenPopup(onClose);
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.TwoPack();
        // Comes after TwoPack, which is called for both ways.
        if (_followsOneTime)
            PathTypeIDWrap.TwoPack2();
        // Holds for one opening only; otherwise a later, ordinary one would be reported as
        // following a one-time offer.
        _followsOneTime = false;
        base.OnOpenPopup();
    }
}
