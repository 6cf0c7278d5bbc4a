/*
 * Sells the bundle that the player has reached in a chain. Product chooses it, OnOpenPopup gives
 * it to the label, and OnSucced either leaves this popup open or passes on to the popup with two
 * packs.
 */
using Engine;
using Pellwright;

namespace Nimbril;

public interface IOneTimeOffer : IPopupOffer;

/// <summary>The player's step in a chain of bundles. After the last come the two offers.</summary>
[Popup(typeof(IOneTimeOffer))]
public sealed class PopupOneTimeOffer : SingleOffer, IOneTimeOffer, IGetShopType
{
    private ItemOneTimeOffer _label = null!;

    public ShopType shopType => ShopType.Onetime;

    /// <summary>
    /// Below the level that unlocks the special offer it is the configured first bundle; from that
    /// level on, the saved step counts.
    /// </summary>
    protected override TypeIAP Product
        => GamePrefs.MaxLevel < LevelUnlockFunctionScriptableObject.Instance!.LevelSpecialOffer
            ? Configs.typeIAPFirstOneTimeOffer
            : GamePrefs.TypeIAP;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 800);
        Items = [panel.BigPack("offer-gift")];
        _label = panel.AddComponent<ItemOneTimeOffer>();
        _label.TextUnique = panel.Tag("Unique", Anchor.Top, 0, -74);
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.OneTimePack();
        _label.SetProduct(Product);
        base.OnOpenPopup();
    }

    protected override void OnSucced(TypeIAP typeIAP, bool isSucced)
    {
        if (isSucced)
            LogEvent(typeIAP);
        // After a failure, or when the two packs may not be shown, the popup stays and plays its
        // opening animation again.
        if (!isSucced || !Configs.CanShowTwoPack)
        {
            PlayOpenAnimation();
            return;
        }
        // This popup closes without animation when the other one runs the callback.
        PanelHelper.GetInstance<IOffer2Pack>()!.OnShowAfterOneTime(() => ClosePopup(playAnimation: false));
        PanelHelper.LogShopEvent(gameObject);
    }
}
