/*
 * Four steps each pair a can with a run of the same colour.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Runs touch two cans, and collect only that of their own colour.</summary>
    [Demonstrates(EntityType.TrashCan)]
    public sealed class CollectTrashCan : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            // The run in a ends at (2, 5), which also touches the can in b at (3, 5); that can
            // stays for the next run. The can and the cars of a step must get the same colour, as
            // the one decides whether the other can collect it.
            return CreateTutorial(
                CollectStep(CreateTrashCan(1, 4, a), CreateCars(a, (2, 3, Right), (2, 4, Left), (2, 6, Left)), 2, 5),
                CollectStep(CreateTrashCan(3, 5, b), CreateCars(b, (3, 4, Down), (4, 4, Up), (6, 4, Up)), 5, 4),
                CollectStep(CreateTrashCan(5, 3, c), CreateCars(c, (4, 3, Left), (4, 2, Right), (4, 0, Right)), 4, 1),
                CollectStep(CreateTrashCan(3, 1, d), CreateCars(d, (3, 2, Up), (2, 2, Down), (0, 2, Down)), 1, 2));
        }
    }
}
