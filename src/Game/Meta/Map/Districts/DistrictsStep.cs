namespace Nimbril;

/// <summary>Map and level both need the districts, and their first frames have enough to do.</summary>
[LoadingStep(1160)]
internal sealed class DistrictsStep : LoadingStep
{
    public override void Run(Callback done)
    {
        _ = District.All;
        done();
    }
}
