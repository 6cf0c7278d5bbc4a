/*
 * Matches a run next to the barrier, opens the barrier, and only then drives the ambulance along
 * row 1 to the edge, where it is collected.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run beside its post lets the ambulance through.</summary>
    [Demonstrates(EntityType.Barrier)]
    public sealed class OpenBarrier : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 7, TextID.Tutorial_OpenBarrier, DefaultColor);
            var barrier = CreateBarrier(3, 2, Up, 2);
            var ambulance = CreateAmbulance(1, 1, Right);
            // The car from (3, 6) stops at (3, 5), so the run covers columns 3 to 5 and touches
            // the barrier's cell (3, 2).
            var run = CreateCars(DefaultColor, (3, 3, Left), (3, 4, Left), (3, 6, Left));
            return CreateTutorial([DeployAndStop(run[2], 3, 5), Matching(run), barrier.OnOpen(),
                Move(ambulance, 1, 6), ambulance.OnCollect()]);
        }
    }
}
