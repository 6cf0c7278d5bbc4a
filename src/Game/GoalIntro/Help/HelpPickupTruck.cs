/*
 * Loads four trucks in turn, each by a run of its colour that touches it, then drives the truck to
 * the edge and collects it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each is loaded by a run of its own colour.</summary>
    [Demonstrates(EntityType.PickupTruck)]
    public sealed class HelpPickupTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            const float time = PickupTruck.LoadTime + 0.1f;
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            var (truck1, run1) = (CreatePickupTruck(2, 3, a, Right), CreateCars(a, (2, 4, Right), (2, 5, Left), (2, 6, Left)));
            var (truck2, run2) = (CreatePickupTruck(3, 4, b, Up), CreateCars(b, (4, 4, Up), (5, 4, Up), (6, 4, Up)));
            var (truck3, run3) = (CreatePickupTruck(4, 3, c, Left), CreateCars(c, (4, 2, Left), (4, 1, Right), (4, 0, Right)));
            var (truck4, run4) = (CreatePickupTruck(3, 2, d, Down), CreateCars(d, (2, 2, Down), (1, 2, Down), (0, 2, Down)));
            // The order of the rounds matters: truck 2 in (3, 4) leaves upwards through (2, 4),
            // which run 1 holds until it is matched, and truck 4 in (3, 2) leaves downwards
            // through (4, 2), which run 3 holds. Trucks 1 and 3 have their own run in front of
            // them.
            return CreateTutorial(
                [Deploy(run1[2], 2, 6), MatchingDamage(run1, time, truck1), Move(truck1, 2, 6), truck1.OnCollect()],
                [Deploy(run2[2], 6, 4), MatchingDamage(run2, time, truck2), Move(truck2, 0, 4), truck2.OnCollect()],
                [Deploy(run3[2], 4, 0), MatchingDamage(run3, time, truck3), Move(truck3, 4, 0), truck3.OnCollect()],
                [Deploy(run4[2], 0, 2), MatchingDamage(run4, time, truck4), Move(truck4, 6, 2), truck4.OnCollect()]);
        }
    }
}
