namespace Nimbril;

[LoadingStep(500)]
internal sealed class ConnectionStep : NetworkLoadingStep
{
    protected override void Ask(Callback answered) => InternetChecker.Init(() => answered(), timeout: LocalPrefs.PassedLevel1 ? 0 : 1);
}
