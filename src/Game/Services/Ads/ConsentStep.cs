namespace Nimbril;

/// <summary>Starts the ad service, before any other service may follow the player.</summary>
[LoadingStep(150)]
internal sealed class ConsentStep : LoadingStep
{
    public override void Run(Callback done) => AdsManager.CheckTermsConsent(() => AppTrackingHelper.Init(done));
}
