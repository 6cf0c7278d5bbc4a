namespace Nimbril;

[LoadingStep(830)]
internal sealed class DaysAwayStep : LoadingStep
{
    public override void Run(Callback done)
    {
        WelcomeBackStep.CountDaysAway();
        done();
    }
}
