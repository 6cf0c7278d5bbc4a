namespace Nimbril;

/// <summary>Some of the ads are followed by an offer to remove them, as soon as nothing else comes up.</summary>
[MenuStep(595, MenuStepKind.EventStart)]
internal sealed class RemoveAdsStep : MenuStep
{
    public override bool IsDue
        => RemoteConfig.CanShowRemoveAd && AdsHelper.SeenSinceOffer >= RemoteConfig.InterstitialCountToShowOffer;

    public override void Run(Callback done)
    {
        AdsHelper.SeenSinceOffer = 0;
        ShopLogEvent.SetData(ShopLocationType.GamePlay, ShopFromType.WinLevel);
        PanelHelper.GetInstanceOr<IRemoveAdsOffer>(done)?.OnShow(done);
    }
}
