/*
 * Wraps a vehicle part so that a run can damage it, and ties a new box to its truck.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoVehiclePart(VehiclePart vehiclePart) : InfoEntity(vehiclePart), IDamageable
    {
        private readonly SortingAdapter _sortingAdapter = SortingAdapter.Create(vehiclePart);

        public float OnDamaged() => vehiclePart.InfoOnDamaged();

        protected override void OnReset() => _sortingAdapter.Reset();
    }

    public abstract partial class InfoController
    {
        /// <summary>
        /// The truck has to exist first, and its Vehicle must be a CommodityTruck or the cast
        /// throws.
        /// </summary>
        protected InfoVehiclePart CreateCommodityTruckBox(int row, int column, InfoVehicleGroup truck)
        {
            var box = _board.CreateCommodityTruckBox(row, column);
            ((CommodityTruck)truck.Vehicle).SetBox(box);
            return Add(new InfoVehiclePart(box));
        }
    }
}
