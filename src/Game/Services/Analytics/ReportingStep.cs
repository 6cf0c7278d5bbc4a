namespace Nimbril;

/// <summary>What the reports need of the remote values.</summary>
[LoadingStep(250)]
internal sealed class ReportingStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done)
    {
        AnalyticsParams.Init();
        Manager.AddComponent<DetectLocation>();
        done();
    }
}
