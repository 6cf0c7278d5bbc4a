/*
 * Surrounds one UFO with two runs that match one after the other, the first as a hit and the
 * second as the last hit.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two runs send it home.</summary>
    [Demonstrates(EntityType.UFO)]
    public sealed class HelpUFO : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var ufo = CreateUFO(3, 3);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            // Both runs deploy to (2, 4), so run1 must be gone first. Then run2 fills rows 2 to 4
            // of column 4.
            var run2 = CreateCars(b, (4, 4, Up), (3, 4, Left), (0, 4, Down));
            return CreateTutorial(
                [Deploy(run1[2], 2, 4), Hit(run1, ufo)],
                [Deploy(run2[2], 2, 4), LastHit(run2, ufo)]);
        }
    }
}
