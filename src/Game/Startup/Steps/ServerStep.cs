namespace Nimbril;

/// <summary>A login that takes longer is made up for later: see <see cref="LateLoginStep"/>.</summary>
[LoadingStep(700)]
internal sealed class ServerStep : LoadingStep
{
    private const float Patience = 1;

    public override void Run(Callback done)
    {
        Manager.Instance.DelayCall(InternetChecker.HasConnection ? Patience : 0, done);
        CloudHelper2.Authenticate(_ => done());
    }
}
