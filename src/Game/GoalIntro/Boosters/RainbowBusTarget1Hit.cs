using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Each of its runs collects the target beside it.</summary>
    public sealed class RainbowBusTarget1Hit(TargetType targetType) : Target1HitController(targetType)
    {
        private ActionX[] Step(InfoTarget target, InfoCar[] pair, InfoRainbowBus bus)
            => [Deploy(bus), MatchingDamage([bus.EndCar, .. pair], target.CreateCollectAction())];

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c, out var d);
            Init(7, 7, InfoTextID.UseRainbowBus, RainbowBusName, CarType.Joker, 4);
            return CreateTutorial(
                Step(CreateGoalTarget(1, 4), CreateCars(a, (2, 4, Left), (2, 3, Right)), CreateRainbowBus(2, 6, 2, 5, a)),
                Step(CreateGoalTarget(4, 5), CreateCars(b, (4, 4, Up), (3, 4, Down)), CreateRainbowBus(6, 4, 5, 4, b)),
                Step(CreateGoalTarget(5, 2), CreateCars(c, (4, 2, Right), (4, 3, Left)), CreateRainbowBus(4, 0, 4, 1, c)),
                Step(CreateGoalTarget(2, 1), CreateCars(d, (2, 2, Down), (3, 2, Up)), CreateRainbowBus(0, 2, 1, 2, d)));
        }
    }
}
