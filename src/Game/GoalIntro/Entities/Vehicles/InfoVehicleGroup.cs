namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A truck that waits for an <see cref="InfoVehiclePart"/>.</summary>
    public sealed class InfoVehicleGroup(VehicleGroup vehicleGroup) : InfoVehicleTarget(vehicleGroup)
    {
        protected override void OnReset()
        {
            base.OnReset();
            vehicleGroup.InfoResetLevel();
        }
    }
}
