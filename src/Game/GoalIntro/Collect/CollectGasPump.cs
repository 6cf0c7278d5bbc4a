/*
 * One run above the pump hits it, and one below gives it the last hit.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two runs collect it.</summary>
    [Demonstrates(EntityType.GasPump)]
    public sealed class CollectGasPump : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(5, 7, a, b);
            var pump = CreateGasPump(2, 3);
            var run1 = CreateCars(a, (1, 2, Right), (1, 3, Down), (1, 6, Left));
            var run2 = CreateCars(b, (3, 3, Up), (3, 4, Left), (3, 0, Right));
            // Only the final run uses LastHit, and Hide has to follow it because the hit still
            // plays on the pump.
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), Hit(run1, pump)],
                [DeployAndStop(run2[2], 3, 2), LastHit(run2, pump), Hide(pump)]);
        }
    }
}
