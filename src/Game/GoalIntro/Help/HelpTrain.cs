/*
 * Shows one run matching in the train's row, after which the train moves.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It crosses the board when its rails are free.</summary>
    [Demonstrates(EntityType.Train)]
    public sealed class HelpTrain : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 7, ContextColor);
            var train = CreateTrain(2, 1, Right, 4);
            // The last car waits on the edge at (2, 6) and stops at (2, 4), closing the run over
            // columns 2 to 4.
            var run = CreateCars(ContextColor, (2, 2, Right), (2, 3, Left), (2, 6, Left));
            return CreateTutorial([DeployAndStop(run[2], 2, 4), Matching(run), train.Move()]);
        }
    }
}
