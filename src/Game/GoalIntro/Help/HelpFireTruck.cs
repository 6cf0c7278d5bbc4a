/*
 * Repairs a truck with a run beside it, moves it up to the next run, and collects it once that has
 * cleared the lane.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>One run repairs it; then it needs a free lane.</summary>
    [Demonstrates(EntityType.FireTruck)]
    public sealed class HelpFireTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(6, 8, a, b);
            var truck = CreateFireTruck(3, 2, Right);
            var run1 = CreateCars(a, (2, 2, Down), (2, 3, Left), (2, 7, Left));
            var run2 = CreateCars(b, (3, 4, Right), (3, 5, Left), (3, 7, Left));
            // The truck stops in (3, 3) since (3, 4) holds a car of run 2; afterwards it goes on
            // from there to column 7.
            return CreateTutorial(
                [DeployAndStop(run1[2], 2, 4), MatchingDamage(run1, ((FireTruck)truck.Vehicle).RepairTime + 0.1f, truck),
                    Move(truck, 3, 3)],
                [DeployAndStop(run2[2], 3, 6), Matching(run2), Move(truck, 3, 3, 3, 7), truck.OnCollect()]);
        }
    }
}
