using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs repair it.</summary>
    [Demonstrates(EntityType.Wreck)]
    public sealed class RepairWreck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(5, 7, a, c, b);
            var wreck = CreateWreck(2, 2);
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Left), (1, 6, Left));
            var run2 = CreateCars(c, (3, 2, Up), (3, 3, Left), (3, 6, Left));
            var run3 = CreateCars(b, (2, 3, Right), (2, 4, Left), (2, 6, Left));
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), Hit(run1, wreck)],
                [DeployAndStop(run2[2], 3, 4), Hit(run2, wreck)],
                [DeployAndStop(run3[2], 2, 5), LastHit(run3, wreck)]);
        }
    }
}
