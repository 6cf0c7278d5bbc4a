/*
 * Runs beside the root take turns with runs beside the pumpkins: one damages the tree, and the
 * next collects the pumpkin that this freed.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run beside the root frees the farthest pumpkin, and a run beside that collects it.</summary>
    [Demonstrates(EntityType.Pumpkin)]
    public sealed class CollectPumpkin : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b, a, b);
            var tree = CreatePumpkinTree(3, 4, Left, 2);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            var run2 = CreateCars(b, (4, 1, Right), (4, 2, Up), (6, 3, Up));
            var run3 = CreateCars(a, (4, 4, Up), (4, 5, Left), (4, 6, Left));
            var run4 = CreateCars(b, (1, 3, Down), (2, 1, Right), (2, 0, Right));
            // The first step also prepares the last: once run1 has left row 2, two cars of run4
            // slide to (2, 3) and (2, 2), which frees (2, 1) for the third. Pumpkin 1 lies farther
            // from the root than pumpkin 0 and so goes first. Both are fetched while the steps are
            // built, before the tree is damaged.
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), MatchingDamage(run1, 0.5f, tree), Move(run4[0], 2, 3, isExit: false),
                    Move(run4[1], 2, 2, isExit: false)],
                CollectStep(tree.GetTargetPumpkin(1)!, run2, 4, 3),
                [Deploy(run3[2], 4, 6), MatchingDamage(run3, 0.5f, tree)],
                CollectStep(tree.GetTargetPumpkin(0)!, run4, 2, 1));
        }
    }
}
