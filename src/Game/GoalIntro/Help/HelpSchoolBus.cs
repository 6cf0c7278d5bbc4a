/*
 * Stages two passes in turn: in each, a third car completes a run in front of a bus, and the bus
 * drives off over the cells the run leaves.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It leaves when its lane is free.</summary>
    [Demonstrates(EntityType.SchoolBus)]
    public sealed class HelpSchoolBus : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (bus1, run1) = (CreateSchoolBus(2, 2, Right), CreateCars(a, (2, 3, Left), (2, 4, Left), (2, 6, Left)));
            // The arriving car is listed first here, so the second pass deploys run2[0]: from (4,
            // 0) to (4, 1), next to (4, 2) and (4, 3).
            var (bus2, run2) = (CreateSchoolBus(4, 4, Left), CreateCars(b, (4, 0, Right), (4, 2, Right), (4, 3, Left)));
            return CreateTutorial(
                [Deploy(run1[2], 2, 5), Matching(run1), Move(bus1, 2, 6), bus1.OnCollect()],
                [Deploy(run2[0], 4, 1), Matching(run2), Move(bus2, 4, 0), bus2.OnCollect()]);
        }
    }
}
