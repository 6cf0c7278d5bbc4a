using Engine;
using Pellwright;

namespace Nimbril;

public interface ILimitedOffer : IPopupOffer;

/// <summary>A box of boosters for a good customer who has run out of them, for a few hours.</summary>
[Popup(typeof(ILimitedOffer))]
public sealed class PopupOfferLimited : SingleOffer, ILimitedOffer
{
    private OfferCountdown _cooldown = null!;

    protected override TypeIAP Product => Configs.typeIAPLimitedBooster;

    protected override void Build(GameObject popup)
    {
        var panel = popup.OfferPanel(620, 800);
        Items = [panel.BigPack("offer-toolbox")];
        _cooldown = panel.TimeLeft();
    }

    public override void OnOpenPopup()
    {
        PathTypeIDWrap.MenuShop();
        _cooldown.CountTo(Configs.GetEndTimeLimited);
        base.OnOpenPopup();
    }
}
