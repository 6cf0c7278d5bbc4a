using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It collects the targets in its lane.</summary>
    public sealed class PoliceCarTarget1Hit(TargetType targetType) : Target1HitController(targetType)
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, InfoTextID.UsePoliceCar, PoliceCarName, CarType.PoliceCar, 3);
            CreateBlocks((2, 2), (4, 4));
            var (target1, cone, car1) = (CreateGoalTarget(2, 4), CreateTrafficCone(2, 3, 3), CreateLockedCar(2, 1, a, Right));
            var (target2, container, car2) = (CreateGoalTarget(4, 2), CreateFakeContainer(4, 3, a), CreateSleepingCar(4, 5, b, Left));
            var (target3, car3, car4) = (CreateGoalTarget(3, 3), CreateCar(1, 3, a, Down), CreateCar(5, 3, b, Up));
            var (police1, police2, police3) = (CreatePolicecar(2, 6, Left), CreatePolicecar(4, 0, Right), CreatePolicecar(0, 3, Down));
            return CreateTutorial(
                [MoveDamage(police1, (4, Destroy(target1)), (3, Destroy(cone)), (1, Destroy(car1))), Move(car3, 2, 3, isExit: false)],
                [MoveDamage(police2, (2, Destroy(target2)), (3, Destroy(container)), (5, Destroy(car2))), Move(car4, 4, 3, isExit: false)],
                [MoveDamage(police3, (3, Destroy(car3)), (4, Destroy(target3)), (5, Destroy(car4)))]);
        }
    }
}
