/*
 * Builds two runs on a board of 7 by 8, each tied to one pad, and has a pad show its spaceship
 * only after its own run has matched.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two pads are cleared, and a rocket lands on each.</summary>
    [Demonstrates(EntityType.SpaceshipPad)]
    public sealed class HelpSpaceship : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 8, a, b);
            var (pad1, run1) = (CreateSpaceshipPad(1, 2, isVertical: true), CreateCars(a, (3, 2, Right), (3, 3, Left), (3, 7, Left)));
            // With its last car sent from (4, 7) to (4, 5), run2 fills columns 3 to 5 of row 4,
            // starting on the pad's own cell.
            var (pad2, run2) = (CreateSpaceshipPad(4, 3, isVertical: false), CreateCars(b, (4, 3, Right), (4, 4, Left), (4, 7, Left)));
            return CreateTutorial(
                [Deploy(run1[2], 3, 4), Matching(run1), pad1.ShowSpaceship()],
                [Deploy(run2[2], 4, 5), Matching(run2), pad2.ShowSpaceship()]);
        }
    }
}
