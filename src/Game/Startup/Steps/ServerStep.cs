namespace Nimbril;

/// <summary>
/// A login that takes longer is made up for later: see <see cref="LateLoginStep"/>. On a first start it is waited for, as an account may
/// bring a saved game.
/// </summary>
[LoadingStep(700)]
internal sealed class ServerStep : LoadingStep
{
    private const float Patience = 5;

    public override TextID Message => TextID.Message_Finding_Saved_Game;

    public override void Run(Callback done)
    {
        if (!CurrentPlayer.IsFirst || !InternetChecker.HasConnection)
            Manager.Instance.DelayCall(InternetChecker.HasConnection ? Patience : 0, done);
        CloudHelper2.Authenticate(_ => done());
    }
}
