using System;
using System.Collections.Immutable;
using Engine;
using Pellwright;
using Pellwright.Server;

namespace Nimbril;

public interface ITournamentOffer : IPopupOffer;

[Popup(typeof(ITournamentOffer))]
public sealed class PopupTournamentOffer : EventOffers, ITournamentOffer
{
    private Image _picture = null!;

    public override ShopType shopType => ShopType.TournamentOffer;

    protected override string Title => EasterRaceConfigsAssetBundle.GetTextTitle() ?? TextManager.GetText(TextID.bundle_race_799);

    protected override DateTime? EndTime => ServerHelper.TournamentEndTime;

    protected override int ExtraLives => RemoteConfig.TournamentExtraMaxlive;

    protected override ImmutableArray<TypeIAP> GetPacks() => Configs.RacePackTypeIAPs;

    protected override void SetPath() => PathTypeIDWrap.TournamentOfferPath();

    protected override void BuildPicture(GameObject place) => _picture = place.Image("icons/icon-trophy").GetComponent<Image>()!;

    public override void OnOpenPopup()
    {
        _picture.SetSpriteNotNull(EasterRaceAssetBundle.SagaIcon);
        base.OnOpenPopup();
    }
}
