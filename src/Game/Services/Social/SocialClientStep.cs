namespace Nimbril;

/// <summary>Before any picture of the player is shown: without the client he would count as logged out, and lose his.</summary>
[LoadingStep(950)]
internal sealed class SocialClientStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done) => FacebookManager.Instance.InitFB(done);
}
