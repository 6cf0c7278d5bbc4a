/*
 * Four steps go clockwise round the board from the top, each with a run that passes on the outer
 * side of the litter it picks up.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run of any colour picks up the litter beside it.</summary>
    [Demonstrates(EntityType.Garbage)]
    public sealed class CollectGarbage : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            // In the first step the car from (1, 6) stops at (1, 5) and fills columns 3 to 5 of
            // row 1, and the car at (1, 4) touches the litter at (2, 4).
            return CreateTutorial(
                CollectStep(CreateGarbage(2, 4), CreateCars(a, (1, 3, Right), (1, 4, Down), (1, 6, Left)), 1, 5),
                CollectStep(CreateGarbage(4, 4), CreateCars(b, (3, 5, Down), (4, 5, Left), (6, 5, Up)), 5, 5),
                CollectStep(CreateGarbage(4, 2), CreateCars(c, (5, 3, Left), (5, 2, Up), (5, 0, Right)), 5, 1),
                CollectStep(CreateGarbage(2, 2), CreateCars(d, (3, 1, Up), (2, 1, Right), (0, 1, Down)), 1, 1));
        }
    }
}
