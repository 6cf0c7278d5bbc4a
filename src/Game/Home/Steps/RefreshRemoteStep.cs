namespace Nimbril;

/// <summary>A game that is left open overnight must learn of the events that have begun since. Never under a level.</summary>
[MenuStep(5)]
internal sealed class RefreshRemoteStep : MenuStep
{
    public override bool IsDue => RemoteConfig.IsOutdated;

    public override void Run(Callback done)
    {
        var then = UserInput.HoldUntil(null, done);
        RemoteConfig.Init(continueOnMainThread: false, _ => WrongClockStep.SetRight(then));
    }
}
