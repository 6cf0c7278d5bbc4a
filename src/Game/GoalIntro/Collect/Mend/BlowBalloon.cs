/*
 * Three runs pass round one balloon: two plain hits, then the last hit, after which it is hidden.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Three runs blow it up.</summary>
    [Demonstrates(EntityType.Balloon)]
    public sealed class BlowBalloon : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var balloon = CreateBalloon(3, 3);
            var run1 = CreateCars(a, (2, 2, Right), (2, 3, Down), (2, 6, Left));
            var run2 = CreateCars(b, (3, 4, Left), (4, 4, Up), (0, 4, Down));
            var run3 = CreateCars(c, (4, 2, Right), (4, 3, Up), (4, 6, Left));
            // The runs share cells: run1 and run2 both end at (2, 4), and run3 ends at (4, 4),
            // where a car of run2 stood. Each match has to clear its cells before the next run
            // drives in.
            return CreateTutorial(
                [DeployAndStop(run1[2], 2, 4), Hit(run1, balloon)],
                [DeployAndStop(run2[2], 2, 4), Hit(run2, balloon)],
                [DeployAndStop(run3[2], 4, 4), LastHit(run3, balloon), Hide(balloon)]);
        }
    }
}
