using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It breaks the bricks of its lane.</summary>
    [Demonstrates(InfoPoliceCarType.Sculpture)]
    public sealed class PoliceCarSculpture : InfoController
    {
        private static Callback Break(InfoSculpture sculpture, int brick) => () => sculpture.OnBrickDamaged(brick);

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 3);
            CreateBlocks((4, 3));
            var (upright, flat) = (CreateSculpture(2, 1, isVertical: true), CreateSculpture(2, 3, isVertical: false));
            var (cone1, car1) = (CreateTrafficCone(2, 4, 3), CreateLockedCar(2, 3, a, Right));
            var (car2, container2) = (CreateSleepingCar(3, 4, b, Left), CreateFakeContainer(3, 3, a));
            var (container3, car3, cone3) = (CreateFakeContainer(4, 4, b), CreateSleepingCar(4, 2, a, Left), CreateTrafficCone(4, 1, 3));
            var (police1, police2, police3) = (CreatePolicecar(2, 6, Left), CreatePolicecar(3, 6, Left), CreatePolicecar(4, 6, Left));
            return CreateTutorial(
                [
                    MoveDamage(police1,
                        (5, Break(flat, 2)), (4, Destroy(cone1) + Break(flat, 1)), (3, Destroy(car1) + Break(flat, 0)),
                        (2, Break(upright, 1)), (1, Break(upright, 0))),
                ],
                [
                    MoveDamage(police2,
                        (5, Break(flat, 5)), (4, Destroy(car2) + Break(flat, 4)), (3, Destroy(container2) + Break(flat, 3)),
                        (2, Break(upright, 3)), (1, Break(upright, 2))),
                    flat.CreateCollectAction(),
                ],
                [
                    MoveDamage(police3,
                        (4, Destroy(container3)), (2, Destroy(car3) + Break(upright, 5)),
                        (1, Destroy(cone3) + Break(upright, 4))),
                    upright.CreateCollectAction(),
                ]);
        }
    }
}
