using Harrowkin.Remote;
using Harrowkin.Remote.Pellwright;
using Harrowkin.Utils;

namespace Nimbril;

[LoadingStep(1000)]
internal sealed class ServicesStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done)
    {
        Manager.Instance.Init(GamePrefs.MaxLevel > 1);
        ServiceLocator.SharedInstance.RegisterService<IRemoteService, LocalRemoteService>();
        ServiceLocator.SharedInstance.RegisterService<IPellwrightRemote, PellwrightRemoteService>();
        done();
    }
}
