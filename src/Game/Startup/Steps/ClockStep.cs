namespace Nimbril;

[LoadingStep(400)]
internal sealed class ClockStep : NetworkLoadingStep
{
    protected override void Ask(Callback answered)
    {
        if (!IsFirstPass)
        {
            answered();
            return;
        }
        Cached.Init();
        TimeHelper.Init(() => answered());
    }
}
