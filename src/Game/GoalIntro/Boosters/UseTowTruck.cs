/*
 * Two tow trucks each free a car that is locked or asleep, clear the cells above and below their
 * stop, and leave with the car.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It clears the cells around its stop, and tows away the car in front.</summary>
    [Demonstrates(InfoTowTruckType.Default)]
    public sealed class UseTowTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UseTowTruck, TowTruckName, CarType.Clown, 2);
            var (car1, cone1, cone2) = (CreateCar(2, 1, a, Right), CreateTrafficCone(1, 2, 3), CreateTrafficCone(3, 2, 3, b));
            var (car2, container1, container2) = (CreateCar(4, 5, b, Left), CreateFakeContainer(3, 4, c), CreateFakeContainer(5, 4, b, a));
            // The car itself goes to its truck and not to Destroy: only the locker or sleeper on
            // it is destroyed, together with the neighbours.
            var (locker, sleeper) = (CreateLocker(car1, 3), CreateSleeper(car2));
            var (truck1, truck2) = (CreateTowTruck(2, 6, Left, car1), CreateTowTruck(4, 0, Right, car2));
            // truck1 stops at (2, 2), between the cones at (1, 2) and (3, 2), with car1 in front
            // at (2, 1). truck2 stops at (4, 4) in the same way, with car2 at (4, 5).
            return CreateTutorial(
                [Deploy(truck1, 2, 2), CallFunc.Create(Destroy(locker, cone1, cone2)), MoveOut(truck1)],
                [Deploy(truck2, 4, 4), CallFunc.Create(Destroy(sleeper, container1, container2)), MoveOut(truck2)]);
        }
    }
}
