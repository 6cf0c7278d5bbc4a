/*
 * Adds to InfoVehicleTarget a reset of the group's own level, and lets a controller create a
 * commodity truck of that kind.
 */
namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A truck that waits for an <see cref="InfoVehiclePart"/>.</summary>
    public sealed class InfoVehicleGroup(VehicleGroup vehicleGroup) : InfoVehicleTarget(vehicleGroup)
    {
        protected override void OnReset()
        {
            // Vehicle and alpha are reset first, then the level.
            base.OnReset();
            vehicleGroup.InfoResetLevel();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoVehicleGroup CreateCommodityTruck(int row, int column, Direction direction)
            => Add(new InfoVehicleGroup(_board.CreateCommodityTruck(row, column, direction, isInfo: true)));
    }
}
