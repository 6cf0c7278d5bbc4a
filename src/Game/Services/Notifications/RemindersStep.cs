namespace Nimbril;

[LoadingStep(1100)]
internal sealed class RemindersStep : LoadingStep
{
    public override bool IsDue => IsFirstPass;

    public override void Run(Callback done)
    {
        NotificationConsole.Instance.InitNotification();
        done();
    }
}
