using Engine;

namespace Nimbril;

/// <summary>The remote values come with the analytics service.</summary>
[LoadingStep(200)]
internal sealed class RemoteConfigStep : LoadingStep
{
    /// <summary>Seconds; the answer would only come if the network came back just now.</summary>
    private const float OfflineTimeout = 1;

    private static readonly PerGame<bool> _isFetched = new();

    /// <summary>The values are the service's of this start, and not those that it told last.</summary>
    public static bool IsFetched => _isFetched.Value;

    public override void Run(Callback done) => AnalyticsServiceManager.Init(isFetched =>
    {
        _isFetched.Value = isFetched;
        done();
    }, InternetChecker.HasConnection ? -1 : OfflineTimeout);
}
