/*
 * Plays two rounds, in each of which a third car completes a run and a plane is then shown on that
 * round's runway.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two wide runways are cleared, and an airliner lands on each.</summary>
    [Demonstrates(EntityType.Runway2)]
    public sealed class HelpAircraft : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (runway1, run1) = (CreateRunway2(1, 1, Left, 5), CreateCars(a, (2, 3, Right), (2, 4, Left), (2, 6, Left)));
            var (runway2, run2) = (CreateRunway2(4, 1, Right, 5), CreateCars(b, (4, 2, Right), (4, 3, Left), (4, 6, Left)));
            // In round one the car from (2, 6) stops at (2, 5) and completes columns 3 to 5 of row
            // 2.
            return CreateTutorial(
                [Deploy(run1[2], 2, 5), Matching(run1), runway1.ShowPlane()],
                [Deploy(run2[2], 4, 4), Matching(run2), runway2.ShowPlane()]);
        }
    }
}
