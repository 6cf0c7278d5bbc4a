using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Four runs, one on each side, repair it.</summary>
    [Demonstrates(EntityType.Scooter)]
    public sealed class RepairScooter : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            var scooter = CreateScooter(3, 3);
            var run1 = CreateCars(a, (2, 3, Down), (2, 4, Left), (2, 6, Left));
            var run2 = CreateCars(b, (3, 4, Left), (4, 4, Up), (6, 4, Up));
            var run3 = CreateCars(c, (4, 3, Up), (4, 2, Right), (4, 0, Right));
            var run4 = CreateCars(d, (3, 2, Right), (2, 2, Down), (0, 2, Down));
            return CreateTutorial(
                [DeployAndStop(run1[2], 2, 5), Hit(run1, scooter)],
                [DeployAndStop(run2[2], 5, 4), Hit(run2, scooter)],
                [DeployAndStop(run3[2], 4, 1), Hit(run3, scooter)],
                [DeployAndStop(run4[2], 1, 2), LastHit(run4, scooter)]);
        }
    }
}
