/*
 * Links three trucks in a chain and clears what blocks their lanes in four rounds; the trucks move
 * in parallel after the third and the fourth.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>None of the three drives until all of them can.</summary>
    [Demonstrates(EntityType.RadarTruck2)]
    public sealed class HelpRadarTruck2 : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c, c);
            var (truck1, truck2, truck3) = (CreateRadarTruck2(1, 1, Right), CreateRadarTruck2(3, 1, Right), CreateRadarTruck2(5, 1, Right));
            ((LinkedTruck)truck1.Vehicle).Link((LinkedTruck)truck2.Vehicle);
            ((LinkedTruck)truck2.Vehicle).Link((LinkedTruck)truck3.Vehicle);
            var run1 = CreateCars(a, (1, 2, Left), (1, 3, Left), (1, 6, Left));
            // Run 1 must go first, as the car from (0, 2) passes (1, 2) on its way to (2, 2).
            var run2 = CreateCars(b, (4, 2, Up), (3, 2, Left), (0, 2, Down));
            var run3 = CreateCars(c, (5, 2, Left), (5, 3, Left), (5, 6, Left));
            var run4 = CreateCars(c, (2, 3, Right), (2, 4, Left), (2, 6, Left));
            var cone = CreateTrafficCone(3, 4, 1);
            // The first two rounds move no truck, since (5, 2) still holds a car of run 3. Then
            // the trucks reach column 3, where the cone in (3, 4) stops truck 2. Run 4 has a car
            // in (2, 4), next to the cone, and its damage opens the way to column 6.
            return CreateTutorial(
                [Deploy(run1[2], 1, 4), Matching(run1)],
                [Deploy(run2[2], 2, 2), Matching(run2)],
                [
                    Deploy(run3[2], 5, 4), Matching(run3),
                    Parallel.Create(Move(truck1, 1, 3), Move(truck2, 3, 3), Move(truck3, 5, 3)), Delay.Create(0.5f),
                ],
                [
                    Deploy(run4[2], 2, 5), MatchingDamage(run4, 0.5f, cone),
                    Parallel.Create(Move(truck1, 1, 3, 1, 6), Move(truck2, 3, 3, 3, 6), Move(truck3, 5, 3, 5, 6)),
                    Parallel.Create(truck1.OnCollect(), truck2.OnCollect(), truck3.OnCollect()),
                ]);
        }
    }
}
