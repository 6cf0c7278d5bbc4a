using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Its runs break the bricks under them.</summary>
    [Demonstrates(InfoRainbowBusType.Sculpture)]
    public sealed class RainbowBusSculpture : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UseRainbowBus, RainbowBusName, CarType.Joker, 3);
            var sculpture = CreateSculpture(2, 2, isVertical: true);
            var (pair1, bus1) = (CreateCars(a, (3, 3, Down), (4, 3, Up)), CreateRainbowBus(2, 6, 2, 3, a));
            var (pair2, bus2) = (CreateCars(b, (4, 2, Right), (4, 4, Left)), CreateRainbowBus(4, 6, 4, 4, b));
            var (pair3, bus3) = (CreateCars(c, (2, 2, Down), (3, 2, Up)), CreateRainbowBus(6, 2, 4, 2, c));
            return CreateTutorial(
                [
                    Deploy(bus1), MatchingDamage([bus1.EndCar, .. pair1], sculpture.CreateDamageBricksAction(1, 3, 5)),
                    Move(pair2[1], 4, 3, isExit: false),
                ],
                [Deploy(bus2), MatchingDamage([bus2.EndCar, .. pair2], sculpture.CreateDamageBrickAction(4))],
                [
                    Deploy(bus3), MatchingDamage([bus3.EndCar, .. pair3], sculpture.CreateDamageBricksAction(0, 2)),
                    sculpture.CreateCollectAction(),
                ]);
        }
    }
}
