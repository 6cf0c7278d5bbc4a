/*
 * Sells the packs of the decoration event in the common offer popup, filling in its title, end
 * time, packs and picture. Title and picture come from the event's bundles.
 */
using System;
using System.Collections.Immutable;
using Engine;
using Pellwright;

namespace Nimbril;

public interface IDecoSimulationOffer : IPopupOffer;

[Popup(typeof(IDecoSimulationOffer))]
public sealed class PopupDecoSimulationOffers : EventOffers, IDecoSimulationOffer
{
    public override ShopType shopType => ShopType.DecoSimulationOffer;

    protected override string Title => DecoSimulationConfigsAssetBundle.TextTitleOffer ?? "";

    protected override DateTime? EndTime => GamePrefs.DecoSimulationEndTime;

    protected override ImmutableArray<TypeIAP> GetPacks() => Configs.DecoPackTypeIAPs;

    /// <summary>It has no path of its own in the reports.</summary>
    protected override void SetPath() => PathTypeIDWrap.RollnWinOfferPath();

    protected override void BuildPicture(GameObject place) => place.BundleImage<LoadTextureDecoSimulation>("offer");

    /// <summary>
    /// However it was closed, the icon of the offer is brought up to date.
    /// </summary>
    public override void OnClosePopup(bool viaButton) => IconDecoSimulationOffer.Refresh();

    /// <summary>
    /// The base waits for the callback, as the title needs the loaded tuning.
    /// </summary>
    public override void Exhibit() => PanelHome.LoadDecoSimulationAssetBundle(_ => base.Exhibit());
}
