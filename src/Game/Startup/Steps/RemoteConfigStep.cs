namespace Nimbril;

/// <summary>The remote values come with the analytics service.</summary>
[LoadingStep(200)]
internal sealed class RemoteConfigStep : LoadingStep
{
    public override void Run(Callback done) => AnalyticsServiceManager.Init(_ => done());
}
