using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It breaks the bricks around its stop.</summary>
    [Demonstrates(InfoTowTruckType.Sculpture)]
    public sealed class TowTruckSculpture : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(6, 7, InfoTextID.UseTowTruck, TowTruckName, CarType.Clown, 2);
            var sculpture = CreateSculpture(2, 2, isVertical: false);
            var hit1 = Destroy(CreateFakeContainer(1, 4, b), CreateLockedCar(2, 3, a, Left), CreateTrafficCone(3, 4, 3));
            var hit2 = Destroy(CreateFakeContainer(2, 2, a), CreateSleepingCar(3, 3, b, Right), CreateTrafficCone(4, 2, 3));
            var (truck1, truck2) = (CreateTowTruck(2, 6, Left), CreateTowTruck(3, 0, Right));
            hit1 += () => sculpture.OnBricksDamaged(1, 2, 5);
            hit2 += () => sculpture.OnBricksDamaged(0, 3, 4);
            return CreateTutorial(
                [Deploy(truck1, 2, 4), CallFunc.Create(hit1), MoveOut(truck1)],
                [Deploy(truck2, 3, 2), CallFunc.Create(hit2), MoveOut(truck2), sculpture.CreateCollectAction()]);
        }
    }
}
