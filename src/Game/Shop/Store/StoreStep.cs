namespace Nimbril;

[LoadingStep(1150)]
internal sealed class StoreStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done)
    {
        IAPController.Instance.Init();
        done();
    }
}
