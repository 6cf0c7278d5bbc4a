using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It clears the snow of its lane, also from under other things.</summary>
    [Demonstrates(InfoPoliceCarType.Snow)]
    public sealed class PoliceCarSnow : InfoController
    {
        private static Callback Clear(InfoSnow snow, IDestroyable? above = null) => () =>
        {
            above?.OnDestroyed();
            snow.OnRemoved(delay: above is not null);
        };

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 3);
            CreateBlocks((2, 2), (4, 4), (3, 3));
            var snow1 = CreateSnows((2, 5), (2, 4), (2, 3), (2, 1));
            var (car1, cone) = (CreateLockedCar(2, 4, a, Left), CreateTrafficCone(2, 3, 3, b));
            var snow2 = CreateSnows((4, 1), (4, 2), (4, 3), (4, 5));
            var (car2, container) = (CreateSleepingCar(4, 2, b, Right), CreateFakeContainer(4, 3, c, a));
            var snow3 = CreateSnows((1, 3), (5, 3));
            var (car3, car4) = (CreateCar(1, 3, a, Down), CreateCar(5, 3, b, Up));
            var (police1, police2, police3) = (CreatePolicecar(2, 6, Left), CreatePolicecar(4, 0, Right), CreatePolicecar(0, 3, Down));
            return CreateTutorial(
                [
                    MoveDamage(police1,
                        (5, Clear(snow1[0])), (4, Clear(snow1[1], car1)), (3, Clear(snow1[2], cone)), (1, Clear(snow1[3]))),
                    Move(car3, 2, 3, isExit: false),
                ],
                [
                    MoveDamage(police2,
                        (1, Clear(snow2[0])), (2, Clear(snow2[1], car2)), (3, Clear(snow2[2], container)), (5, Clear(snow2[3]))),
                    Move(car4, 4, 3, isExit: false),
                ],
                [MoveDamage(police3, (1, Clear(snow3[0])), (2, Destroy(car3)), (4, Destroy(car4)), (5, Clear(snow3[1])))]);
        }
    }
}
