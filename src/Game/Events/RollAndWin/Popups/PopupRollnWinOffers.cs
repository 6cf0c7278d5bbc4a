using System;
using System.Collections.Immutable;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IRollnWinOffer : IPopupOffer;

[Popup(typeof(IRollnWinOffer))]
public sealed class PopupRollnWinOffers : EventOffers, IRollnWinOffer
{
    public override ShopType shopType => ShopType.RollnWinOffer;

    protected override TextID TitleID => RollAndWinConfig.TitleOfferId;

    protected override DateTime? EndTime => GamePrefs.RollAndWinEndTime;

    protected override ImmutableArray<TypeIAP> GetPacks() => Configs.RollnWinPackTypeIAPs;

    protected override void SetPath() => PathTypeIDWrap.RollnWinOfferPath();

    protected override void BuildPicture(GameObject place) => place.BundleImage<LoadTextureRollnWin>("offer");

    public override void OnClosePopup(bool viaButton) => IconRollnWinOffer.Refresh();

    public override void Exhibit() => RollAndWinEvent.LoadBundles(_ => base.Exhibit());
}
