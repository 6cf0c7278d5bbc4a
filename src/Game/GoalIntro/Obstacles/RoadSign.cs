/*
 * Shows a turn at a sign by means of two cars, one that arrives and one that leaves, and ends with
 * a match that lets the train move.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>The sign turns a car to a place that no deployer reaches.</summary>
    [Demonstrates(EntityType.Redirecter)]
    public sealed class RoadSign : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 5, TextID.Tutorial_RoadSign, DefaultColor);
            CreateBlocks((0, 1), (0, 2), (0, 3), (4, 1), (4, 2), (4, 3));
            var train = CreateTrain(3, 0, Right, 4);
            var pair = CreateCars(DefaultColor, (3, 1, Left), (3, 3, Down));
            var (car, turnedCar) = (CreateCar(1, 4, DefaultColor, Left), CreateCar(1, 2, DefaultColor, Down));
            // The second car shares (1, 2) with the sign and is laid out only when the first is
            // hidden there.
            turnedCar.LayoutEnabled = false;
            Board.CreateRedirecter(1, 2, Down).InfoOnly = true;
            // CallFunc postpones OnLayout until playback reaches it; a direct call would run while
            // the list is built. The turned car then drops to (3, 2), between the pair.
            return CreateTutorial(
            [
                DeployAndStop(car, 1, 2), Delay.Create(0.2f),
                PlaySound.Create(SoundFactory.Redirecter), Hide(car), CallFunc.Create(turnedCar.OnLayout), Delay.Create(0.2f),
                Move(turnedCar, 3, 2, isExit: false), Matching([.. pair, turnedCar]), train.Move(),
            ]);
        }
    }
}
