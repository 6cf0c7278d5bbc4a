namespace Nimbril;

[LoadingStep(200)]
internal sealed class RemoteConfigStep : LoadingStep
{
    public override void Run(Callback done) => RemoteConfig.Init(true, _ => done());
}
