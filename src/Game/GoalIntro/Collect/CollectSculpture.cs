/*
 * Two runs stand on the bricks and break three each, and the sculpture is collected after the
 * sixth.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Runs break the bricks under them, until the sculpture lies bare.</summary>
    [Demonstrates(EntityType.Sculpture)]
    public sealed class CollectSculpture : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(6, 7, a, b);
            var sculpture = CreateSculpture(2, 2, isVertical: false);
            var run1 = CreateCars(a, (2, 6, Left), (2, 3, Left), (2, 2, Right));
            var run2 = CreateCars(b, (3, 0, Right), (3, 3, Right), (3, 4, Left));
            // The brick numbers follow the order of the cars: run1 stands at columns 4, 3, 2 of
            // row 2 and breaks 2, 1, 0, and run2 stands at columns 2, 3, 4 of row 3 and breaks 3,
            // 4, 5.
            return CreateTutorial(
                [Deploy(run1[0], 2, 4), MatchingDamage(run1, sculpture.CreateDamageBricksAction(2, 1, 0))],
                [Deploy(run2[0], 3, 2), MatchingDamage(run2, sculpture.CreateDamageBricksAction(3, 4, 5)),
                    sculpture.CreateCollectAction()]);
        }
    }
}
