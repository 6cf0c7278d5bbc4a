/*
 * Four steps each pair one box with one run, which its last car completes by driving up.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run of any colour collects the box beside it.</summary>
    [Demonstrates(EntityType.Box)]
    public sealed class CollectBox : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            // The last two numbers are where the third car stops: in the first step it goes from
            // (2, 6) to (2, 5) and fills columns 3 to 5, below the box at (1, 4). The arguments
            // are evaluated first, so all four boxes exist before a step plays.
            return CreateTutorial(
                CollectStep(CreateBox(1, 4), CreateCars(a, (2, 3, Right), (2, 4, Left), (2, 6, Left)), 2, 5),
                CollectStep(CreateBox(4, 5), CreateCars(b, (3, 4, Down), (4, 4, Up), (6, 4, Up)), 5, 4),
                CollectStep(CreateBox(5, 2), CreateCars(c, (4, 3, Left), (4, 2, Right), (4, 0, Right)), 4, 1),
                CollectStep(CreateBox(2, 1), CreateCars(d, (3, 2, Up), (2, 2, Down), (0, 2, Down)), 1, 2));
        }
    }
}
