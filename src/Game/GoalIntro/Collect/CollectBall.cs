/*
 * Four runs empty two ball trays, and each tray is removed in the step that takes its last ball.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run takes balls of its colour from the trays that it touches.</summary>
    [Demonstrates(EntityType.BallTray)]
    public sealed class CollectBall : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, a, b, c, d);
            // The colours after the cell are the balls by index, from 0. tray1 holds c, c, b, a,
            // so the run in a takes item 3, the run in b item 2, and the run in c items 1 and 0.
            // If a colour changes here, the indices below must follow.
            var (tray1, tray2) = (CreateBallTray(1, 3, c, c, b, a), CreateBallTray(4, 2, d, b, c, d));
            var run1 = CreateCars(a, (3, 6, Left), (4, 4, Left), (5, 4, Up));
            var run2 = CreateCars(b, (1, 0, Right), (2, 2, Right), (3, 2, Down));
            var run3 = CreateCars(c, (3, 6, Left), (3, 3, Down), (3, 1, Right));
            var run4 = CreateCars(d, (0, 1, Down), (4, 1, Right), (5, 1, Right));
            // run3[2] can move to (3, 2) only after run2's match has cleared that cell. The move
            // closes up run3 and also frees (3, 1), where run4[0] stops in the last step.
            return CreateTutorial(
                [Deploy(run1[0], 3, 4), MatchingDamage(run1, tray1.CreateDamageItem(3))],
                [
                    Deploy(run2[0], 1, 2), MatchingDamage(run2, tray1.CreateDamageItem(2), tray2.CreateDamageItem(1)),
                    Move(run3[2], 3, 2, isExit: false),
                ],
                [Deploy(run3[0], 3, 4), MatchingDamage(run3, tray1.CreateDamageItems(1, 0), tray2.CreateDamageItem(2)),
                    tray1.CreateRemove()],
                [Deploy(run4[0], 3, 1), MatchingDamage(run4, tray2.CreateDamageItems(3, 0)), tray2.CreateRemove()]);
        }
    }
}
