using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Beside a target it takes the target's colour, and completes a run two moves later.</summary>
    public sealed class RainbowBusColoredTarget1Hit(TargetType targetType) : Target1HitController(targetType)
    {
        protected override ActionX CreateAction()
        {
            Init(7, 7, InfoTextID.UseRainbowBus, RainbowBusName, CarType.Joker, 3);
            var target = CreateGoalTarget(3, 2);
            GetContextColors(target.Color, out var a, out var b);
            var (bus1, own) = (CreateRainbowBus(3, 6, 3, 3, target.Color), CreateCars(target.Color, (1, 3, Down), (5, 3, Up)));
            var (bus2, pair2) = (CreateRainbowBus(2, 6, 2, 4, a), CreateCars(a, (2, 3, Left), (2, 2, Right)));
            var (bus3, pair3) = (CreateRainbowBus(4, 6, 4, 4, b), CreateCars(b, (4, 3, Left), (4, 2, Right)));
            return CreateTutorial(
                [Deploy(bus1)],
                [Deploy(bus2), Matching([bus2.EndCar, .. pair2]), Move(own[0], 2, 3, isExit: false)],
                [
                    Deploy(bus3), Matching([bus3.EndCar, .. pair3]), Move(own[1], 4, 3, isExit: false),
                    Matching(own[0], bus1.EndCar, own[1]), target.CreateCollectAction(),
                ]);
        }
    }
}
