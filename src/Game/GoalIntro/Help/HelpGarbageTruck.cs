/*
 * Clears the lane ahead of one truck and then of a second, and lets each drive to the edge to be
 * collected.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It leaves when its lane is free.</summary>
    [Demonstrates(EntityType.GarbageTruck)]
    public sealed class HelpGarbageTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (truck1, run1) = (CreateGarbageTruck(2, 1, Right), CreateCars(a, (2, 2, Right), (2, 3, Left), (2, 6, Left)));
            var (truck2, run2) = (CreateGarbageTruck(4, 4, Left), CreateCars(b, (4, 3, Right), (4, 2, Right), (4, 0, Right)));
            // Plain Matching is enough, as a truck waits just for its lane: the cars in columns 2
            // to 4 go, then truck 1 drives from column 1 to 6.
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), Matching(run1), Move(truck1, 2, 6), truck1.OnCollect()],
                [Deploy(run2[2], 4, 1), Matching(run2), Move(truck2, 4, 0), truck2.OnCollect()]);
        }
    }
}
