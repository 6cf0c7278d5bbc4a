/*
 * Handles a lift truck and its box as one intro entity, of which only the truck's wrapper is
 * registered. Linking, hitting and collecting the box come back as actions for a caller to put in
 * order; the first two end with a delay that covers the movement they start.
 */
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A lift truck together with its box.</summary>
    public sealed class InfoLiftTruck(LiftTruck liftTruck, LiftTruckBox box) : InfoVehicle(liftTruck)
    {
        private const float LinkPause = 0.1f;

        /// <summary>
        /// Not passed to Add, so this class has to forward the layout and the reset to it.
        /// </summary>
        private readonly InfoTarget _infoBox = new(box);

        public override void OnLayout()
        {
            base.OnLayout();
            _infoBox.OnLayout();
        }

        public ActionX LinkBox()
            => Sequence.Create(CallFunc.Create(() => liftTruck.InfoLinkBox(box)), Delay.Create(LiftTruck.LinkBoxDuration + LinkPause));

        public ActionX OnBoxDamaged()
            => Sequence.Create(CallFunc.Create(() => box.InfoOnDamaged()), Delay.Create(LiftTruckBox.DamageDuration));

        public ActionX OnCollectBox() => _infoBox.CreateCollectAction();

        protected override void OnReset()
        {
            base.OnReset();
            box.InfoReset();
            // The box's own reset comes first; this one brings back the alpha through InfoTarget.
            _infoBox.Reset();
        }
    }

    public abstract partial class InfoController
    {
        protected InfoLiftTruck CreateLiftTruck(int row, int column, Direction direction, int boxRow, int boxColumn)
            => Add(new InfoLiftTruck(_board.CreateLiftTruck(row, column, direction, isInfo: true),
                _board.CreateLiftTruckBox(boxRow, boxColumn)));
    }
}
