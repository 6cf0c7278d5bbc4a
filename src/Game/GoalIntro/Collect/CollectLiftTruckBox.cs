/*
 * Two trucks get two runs each: the first run damages the box so that the truck can link to it,
 * and the second clears the row ahead so that the truck can drive out.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run readies the box; the truck lifts it and carries it off as soon as its lane is free.</summary>
    [Demonstrates(EntityType.LiftTruckBox)]
    public sealed class CollectLiftTruckBox : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 8, a, b, b, a);
            // The first cell is the truck's and the second its box's. truck1 stands right beside
            // its box, while truck2 at (4, 1) has a gap at (4, 2) before the box at (4, 3).
            var (truck1, truck2) = (CreateLiftTruck(2, 1, Right, 2, 2), CreateLiftTruck(4, 1, Right, 4, 3));
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Left), (1, 7, Left));
            var run2 = CreateCars(b, (2, 3, Right), (2, 4, Left), (2, 7, Left));
            var run3 = CreateCars(b, (4, 2, Down), (5, 2, Up), (6, 2, Up));
            var run4 = CreateCars(a, (4, 5, Right), (4, 6, Left), (4, 7, Left));
            // truck1 can link at once, but truck2 must wait until run3's car has left (4, 2),
            // drive there and only then link. Both call OnCollectBox at column 6, one cell before
            // they leave through column 7, the last of the eight.
            return CreateTutorial(
                [Deploy(run1[2], 1, 4), MatchingDamage(run1, truck1.OnBoxDamaged()), truck1.LinkBox()],
                [Deploy(run2[2], 2, 5), Matching(run2), Move(truck1, 2, 6), truck1.OnCollectBox(), Move2(truck1, 2, 7, isExit: true)],
                [
                    Deploy(run3[2], 6, 2), MatchingDamage(run3, truck2.OnBoxDamaged()),
                    Move(truck2, 4, 2), truck2.LinkBox(), Move2(truck2, 4, 3, isExit: false),
                ],
                [
                    Deploy(run4[2], 4, 7), Matching(run4),
                    Move2(truck2, 4, 6, isExit: false), truck2.OnCollectBox(), Move2(truck2, 4, 7, isExit: true),
                ]);
        }
    }
}
