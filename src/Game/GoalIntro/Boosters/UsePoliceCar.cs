/*
 * Two police cars clear a row each, and a third drives down column 3. The cars that slide into
 * rows 2 and 4 after the first two drives are among those that the third destroys.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It destroys all that is in its lane, and passes walls.</summary>
    [Demonstrates(InfoPoliceCarType.Default)]
    public sealed class UsePoliceCar : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 3);
            // Each block stands in a lane, (2, 2) for police1 and (4, 4) for police2, and no
            // damage entry names it: the police car passes it and still hits the car behind.
            CreateBlocks((2, 2), (4, 4));
            var (car1, cone1, container1) = (CreateLockedCar(2, 1, a, Right), CreateTrafficCone(2, 3, 3), CreateFakeContainer(2, 4, b));
            var (car2, cone2) = (CreateSleepingCar(4, 5, b, Left), CreateTrafficCone(4, 3, 3, a));
            var container2 = CreateFakeContainer(4, 2, c, b);
            var (car3, car4, container3) = (CreateCar(1, 3, a, Down), CreateCar(5, 3, b, Up), CreateFakeContainer(3, 3, c));
            var (police1, police2, police3) = (CreatePolicecar(2, 6, Left), CreatePolicecar(4, 0, Right), CreatePolicecar(0, 3, Down));
            // In the first step the numbers are columns in driving order: from column 6 leftward,
            // container1 at 4, cone1 at 3, car1 at 1. car3 can slide to (2, 3) only once cone1 is
            // gone from there, as car4 waits for cone2 at (4, 3).
            return CreateTutorial(
                [MoveDamage(police1, (4, Destroy(container1)), (3, Destroy(cone1)), (1, Destroy(car1))), Move(car3, 2, 3, isExit: false)],
                [MoveDamage(police2, (2, Destroy(container2)), (3, Destroy(cone2)), (5, Destroy(car2))), Move(car4, 4, 3, isExit: false)],
                [MoveDamage(police3, (3, Destroy(car3)), (4, Destroy(container3)), (5, Destroy(car4)))]);
        }
    }
}
