using System;
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It clears the snow around its stop, but not on its way there.</summary>
    [Demonstrates(InfoTowTruckType.Snow)]
    public sealed class TowTruckSnow : InfoController
    {
        private static ActionX Clear(InfoSnow[] snows)
            => Sequence.Create(RemoveSnowDelay, () => Array.ForEach(snows, static snow => snow.OnRemoved(delay: false)));

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UseTowTruck, TowTruckName, CarType.Clown, 2);
            CreateSnows((2, 4), (4, 2));
            var snow1 = CreateSnows((2, 2), (2, 1), (2, 3), (1, 2), (3, 2));
            var snow2 = CreateSnows((4, 4), (4, 3), (4, 5), (3, 4), (5, 4));
            var (car1, cone) = (CreateCar(2, 1, a, Right), CreateTrafficCone(3, 2, 3, b));
            var (car2, container) = (CreateCar(4, 5, b, Left), CreateFakeContainer(3, 4, c, a));
            var (locker, sleeper) = (CreateLocker(car1, 3), CreateSleeper(car2));
            var (truck1, truck2) = (CreateTowTruck(2, 6, Left, car1), CreateTowTruck(4, 0, Right, car2));
            return CreateTutorial(
                [Deploy(truck1, 2, 2), CallFunc.Create(Destroy(locker, cone)), Clear(snow1), MoveOut(truck1)],
                [Deploy(truck2, 4, 4), CallFunc.Create(Destroy(sleeper, container)), Clear(snow2), MoveOut(truck2)]);
        }
    }
}
