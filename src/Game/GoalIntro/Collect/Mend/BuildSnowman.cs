using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs collect it.</summary>
    [Demonstrates(EntityType.Snowman)]
    public sealed class BuildSnowman : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(5, 7, a, b, c);
            var snowman = CreateSnowman(2, 3);
            var run1 = CreateCars(a, (1, 2, Right), (1, 3, Down), (1, 6, Left));
            var run2 = CreateCars(b, (2, 2, Right), (3, 2, Up), (0, 2, Down));
            var run3 = CreateCars(c, (2, 4, Left), (3, 4, Up), (0, 4, Down));
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), Hit(run1, snowman)],
                [DeployAndStop(run2[2], 1, 2), Hit(run2, snowman)],
                [DeployAndStop(run3[2], 1, 4), LastHit(run3, snowman)]);
        }
    }
}
