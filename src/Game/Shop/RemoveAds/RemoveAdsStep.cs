using Engine;

namespace Nimbril;

/// <summary>Follows the first ad of a run, and after that every so many.</summary>
[LevelStep(LevelMoment.WinClosed, 510)]
[LevelStep(LevelMoment.Retry, 510)]
internal sealed class RemoveAdsStep : LevelStep
{
    private static readonly PerGame<int> _adsSinceOffer = new();

    public override bool IsDue => RemoteConfig.CanShowRemoveAd && AdsHelper.LastSeen != InterstitialSeen.None;

    public override void Run(Callback done)
    {
        if (AdsHelper.LastSeen != InterstitialSeen.First && ++_adsSinceOffer.Value < RemoteConfig.InterstitialCountToShowOffer)
        {
            done();
            return;
        }
        _adsSinceOffer.Value = 0;
        ShopLogEvent.SetData(ShopLocationType.GamePlay, Moment == LevelMoment.Retry ? ShopFromType.RetryLevel : ShopFromType.WinLevel);
        PanelHelper.GetInstanceOr<IRemoveAdsOffer>(done)?.OnShow(done);
    }
}
