namespace Nimbril;

/// <summary>The session's time counts from here.</summary>
[LoadingStep(110)]
internal sealed class SessionStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done)
    {
        SessionTracker.Init();
        _ = TimerCounter.Instance;
        done();
    }
}
