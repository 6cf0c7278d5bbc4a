/*
 * Shows a school bus that is itself a target, and shifts its inner object before the base collect
 * so that the swelling is centred.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoSchoolBus(SchoolBus schoolBus) : InfoVehicleTarget(schoolBus)
    {
        /// <summary>
        /// The shift runs before the base collect, so it adds 0.1 to the whole.
        /// </summary>
        private const float CenterTime = 0.1f;

        /// <summary>It swells around its middle, not its front.</summary>
        public override ActionX OnCollect() => Sequence.Create(
            Move.Create(schoolBus.SchoolBusObject, Vector3.Zero, Direction.GetDeltaPosition(Configs.BoardCellSize / 2),
                CenterTime, local: true),
            base.OnCollect());

        protected override void OnReset()
        {
            base.OnReset();
            // The collect leaves the inner object moved by half a cell; without this the next pass
            // would start off centre.
            schoolBus.SchoolBusObject.At(0, 0);
        }
    }

    public abstract partial class InfoController
    {
        protected InfoSchoolBus CreateSchoolBus(int row, int column, Direction direction)
            => Add(new InfoSchoolBus(_board.CreateSchoolBus(row, column, direction, isInfo: true)));
    }
}
