/*
 * Plays four rounds on four runways, two along rows and two along columns, and shows a plane once
 * the run there is matched.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Four runways are cleared, and a plane lands on each.</summary>
    [Demonstrates(EntityType.Runway)]
    public sealed class HelpPlane : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            // The colours go in the order of the rounds, so a and b come twice.
            Init(7, 7, a, b, a, b);
            var (runway1, run1) = (CreateRunway(1, 2, Left, 4), CreateCars(a, (1, 3, Right), (1, 4, Left), (1, 6, Left)));
            var (runway2, run2) = (CreateRunway(1, 1, Down, 4), CreateCars(b, (3, 1, Up), (2, 1, Down), (1, 0, Right)));
            var (runway3, run3) = (CreateRunway(5, 1, Right, 4), CreateCars(a, (5, 3, Left), (5, 2, Right), (6, 1, Up)));
            var (runway4, run4) = (CreateRunway(2, 5, Up, 4), CreateCars(b, (3, 5, Down), (4, 5, Up), (5, 6, Left)));
            // A third car may come from the side: run 2 waits in rows 2 and 3 of column 1, and the
            // car from (1, 0) completes it at (1, 1).
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), Matching(run1), runway1.ShowPlane()],
                [Deploy(run2[2], 1, 1), Matching(run2), runway2.ShowPlane()],
                [Deploy(run3[2], 5, 1), Matching(run3), runway3.ShowPlane()],
                [Deploy(run4[2], 5, 5), Matching(run4), runway4.ShowPlane()]);
        }
    }
}
