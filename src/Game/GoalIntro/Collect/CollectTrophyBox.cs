/*
 * One run collects the open box, the closed one is then toggled, and a second run collects it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run touches both boxes, and collects only the open one.</summary>
    [Demonstrates(EntityType.TrophyBox)]
    public sealed class CollectTrophyBox : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (closed, open) = (CreateTrophyBox(3, 2, isOpened: false), CreateTrophyBox(3, 4, isOpened: true));
            var run1 = CreateCars(a, (2, 2, Down), (2, 3, Left), (2, 6, Left));
            var run2 = CreateCars(b, (4, 2, Up), (4, 3, Left), (4, 6, Left));
            // run1 fills (2, 2) to (2, 4), above both boxes. Toggle is added to the end of the
            // first step, so closed changes only after run1 has touched it and before run2
            // arrives.
            return CreateTutorial([.. CollectStep(open, run1, 2, 4), CallFunc.Create(closed.Toggle)], CollectStep(closed, run2, 4, 4));
        }
    }
}
