using Pellwright.Server;

namespace Nimbril;

[LoadingStep(700)]
internal sealed class ServerStep : LoadingStep
{
    public override void Run(Callback done) => ServerHelper.Init(() => done());
}
