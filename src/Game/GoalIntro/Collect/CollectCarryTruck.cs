/*
 * Two runs hit the truck, and a third gives it the last hit, after which it is hidden.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs load it.</summary>
    [Demonstrates(EntityType.CarryTruck)]
    public sealed class CollectCarryTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            // The colours follow the order of the steps, not of the letters: the second run is in
            // c and the third in b.
            Init(5, 7, a, c, b);
            var truck = CreateCarryTruck(2, 4);
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Down), (1, 6, Left));
            var run2 = CreateCars(c, (3, 2, Up), (3, 3, Up), (3, 6, Left));
            var run3 = CreateCars(b, (2, 2, Right), (2, 3, Right), (2, 0, Right));
            // Each run has one car next to the truck at (2, 4): at (1, 4), (3, 4) and (2, 3).
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), Hit(run1, truck)],
                [DeployAndStop(run2[2], 3, 4), Hit(run2, truck)],
                [DeployAndStop(run3[2], 2, 1), LastHit(run3, truck), Hide(truck)]);
        }
    }
}
