/*
 * Links two trucks and clears their lanes one after the other, moving both trucks in parallel.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>The two drive side by side, as far as both lanes are free.</summary>
    [Demonstrates(EntityType.RadarTruck)]
    public sealed class HelpRadarTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(5, 7, a, b);
            var (truck1, truck2) = (CreateRadarTruck(1, 1, Right), CreateRadarTruck(3, 1, Right));
            ((LinkedTruck)truck1.Vehicle).Link((LinkedTruck)truck2.Vehicle);
            var run1 = CreateCars(a, (1, 2, Left), (1, 3, Left), (1, 6, Left));
            var run2 = CreateCars(b, (3, 3, Right), (3, 4, Left), (3, 6, Left));
            // After run 1 lane 1 is free, yet truck 2 can get no further than (3, 2), as (3, 3)
            // holds a car, so truck 1 stops in column 2 as well. Run 2 frees lane 3, and both
            // drive on to column 6.
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), Matching(run1), Parallel.Create(Move(truck1, 1, 2), Move(truck2, 3, 2)), Delay.Create(1)],
                [
                    DeployAndStop(run2[2], 3, 5), Matching(run2),
                    Parallel.Create(Move(truck1, 1, 2, 1, 6), Move(truck2, 3, 2, 3, 6)),
                    Parallel.Create(truck1.OnCollect(), truck2.OnCollect()),
                ]);
        }
    }
}
