namespace Nimbril;

/// <summary>The remote values come with the analytics service.</summary>
[LoadingStep(200)]
internal sealed class RemoteConfigStep : LoadingStep
{
    /// <summary>Seconds; the answer would only come if the network came back just now.</summary>
    private const float OfflineTimeout = 1;

    public override void Run(Callback done)
        => AnalyticsServiceManager.Init(_ => done(), InternetChecker.HasConnection ? -1 : OfflineTimeout);
}
