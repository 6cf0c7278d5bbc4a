namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoVehiclePart(VehiclePart vehiclePart) : InfoEntity(vehiclePart), IDamageable
    {
        private readonly SortingAdapter _sortingAdapter = SortingAdapter.Create(vehiclePart);

        public float OnDamaged() => vehiclePart.InfoOnDamaged();

        protected override void OnReset() => _sortingAdapter.Reset();
    }
}
