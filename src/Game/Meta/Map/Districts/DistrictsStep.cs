namespace Nimbril;

/// <summary>Map and level both need the districts, and their first frames have enough to do.</summary>
[LoadingStep(815)]
internal sealed class DistrictsStep : LoadingStep
{
    public override void Run(Callback done)
    {
        var district = District.OfLevel(GamePrefs.CurrentLevel);
        // The level comes next, and at the very first start its backdrop takes long to draw.
        if (!Loading.HasMap)
            Backdrop.Load(district.UseBackdrop());
        done();
    }
}
