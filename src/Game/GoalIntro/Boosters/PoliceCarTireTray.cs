using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It takes the tires that lie in its lane.</summary>
    [Demonstrates(InfoPoliceCarType.TireTray)]
    public sealed class PoliceCarTireTray : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 3);
            CreateBlocks((2, 3), (4, 3));
            var (tray1, tray2) = (CreateTireTray(2, 1, 3), CreateTireTray(3, 4, 4));
            var (cone, car1) = (CreateTrafficCone(2, 5, 3), CreateLockedCar(2, 4, a, Left));
            var (container, car2) = (CreateFakeContainer(4, 1, a), CreateSleepingCar(4, 2, b, Right));
            var (police1, police2, police3) = (CreatePolicecar(3, 6, Left), CreatePolicecar(2, 6, Left), CreatePolicecar(4, 6, Left));
            var take1 = tray2.TakeItems(out var taken1, isLast: false, 1, 0);
            var take2 = tray1.TakeItems(out var taken2, isLast: false, 2);
            var take3 = tray1.TakeItems(out var taken3, isLast: true, 1, 0);
            var take4 = tray2.TakeItems(out var taken4, isLast: true, 3, 2);
            return CreateTutorial(
                [Parallel.Create(MoveDamage(police1, (5, take1), (1, take2)), taken1, taken2)],
                [Parallel.Create(MoveDamage(police2, (5, Destroy(cone)), (4, Destroy(car1)), (2, take3)), taken3)],
                [Parallel.Create(MoveDamage(police3, (5, take4), (2, Destroy(car2)), (1, Destroy(container))), taken4)]);
        }
    }
}
