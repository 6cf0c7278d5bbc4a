/*
 * Two steps each play one run and then the collect action of the barrel that the run touches.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run of any colour collects the barrel beside it.</summary>
    [Demonstrates(EntityType.GasBarrel)]
    public sealed class CollectGasBarrel : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(5, 7, a, b);
            var (barrel1, barrel2) = (CreateGasBarrel(3, 3), CreateGasBarrel(2, 2));
            var run1 = CreateCars(a, (3, 4, Up), (2, 4, Down), (0, 4, Down));
            var run2 = CreateCars(b, (1, 2, Right), (1, 3, Left), (1, 6, Left));
            // Both last cars stop at (1, 4), so the first match has to clear that cell before the
            // second run can use it. run1 meets barrel1 from (3, 4), and run2 meets barrel2 from
            // (1, 2).
            return CreateTutorial(
                [Deploy(run1[2], 1, 4), Matching(run1), barrel1.CreateCollectAction()],
                [Deploy(run2[2], 1, 4), Matching(run2), barrel2.CreateCollectAction()]);
        }
    }
}
