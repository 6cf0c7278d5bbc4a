/*
 * Matches one run that has a car on the pad's cell and then shows the helicopter.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It lands when the last car has left its pad.</summary>
    [Demonstrates(EntityType.Helipad)]
    public sealed class HelpHelicopter : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(6, 6, ContextColor);
            var helipad = CreateHelipad(2, 2);
            var run = CreateCars(ContextColor, (2, 1, Right), (2, 2, Left), (2, 5, Left));
            // The car from (2, 5) goes to column 3 and completes columns 1 to 3.
            return CreateTutorial([DeployAndStop(run[2], 2, 3), Matching(run), helipad.ShowHelicopter()]);
        }
    }
}
