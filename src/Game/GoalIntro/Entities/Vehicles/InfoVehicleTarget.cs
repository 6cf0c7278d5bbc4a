using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A vehicle that a goal counts.</summary>
    public class InfoVehicleTarget(Vehicle vehicle) : InfoVehicle(vehicle), IDamageable
    {
        private readonly ColorAdapter _colorAdapter = ColorAdapter.Create(vehicle);

        public float OnDamaged() => Vehicle.InfoOnDamaged();

        /// <summary>It is seen from the side, and then faces again as it did when this was built.</summary>
        public virtual ActionX OnCollect()
        {
            var direction = Direction;
            return Sequence.Create(OnCollect2(), () => Direction = direction);
        }

        /// <summary>It keeps facing right.</summary>
        public ActionX OnCollect2() => Sequence.Create(
            CallFunc.Create(() =>
            {
                Direction = Right;
                Vehicle.InfoOnCollect();
            }),
            InfoController.Collect(this));

        protected override void OnReset()
        {
            base.OnReset();
            _colorAdapter.ResetAlpha();
        }
    }
}
