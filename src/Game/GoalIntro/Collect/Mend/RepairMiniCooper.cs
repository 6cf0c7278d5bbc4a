using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two runs fit the door and the tire, and a third collects the car.</summary>
    [Demonstrates(EntityType.MiniCooper)]
    public sealed class RepairMiniCooper : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var (car, door, tire) = (CreateMiniCooper(3, 3), CreateMiniCooperDoor(2, 2), CreateMiniCooperTire(4, 3));
            ((MiniCooper)car.TargetGroup).SetParts(door.TargetPart, tire.TargetPart);
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Left), (1, 6, Left));
            var run2 = CreateCars(b, (5, 2, Right), (5, 3, Up), (5, 6, Left));
            var run3 = CreateCars(c, (3, 4, Left), (4, 4, Up), (6, 4, Up));
            return CreateTutorial(
                [Deploy(run1[2], 1, 4), MatchingDamage(run1, door.DamageDuration, door)],
                [Deploy(run2[2], 5, 4), MatchingDamage(run2, tire.DamageDuration, tire)],
                [Deploy(run3[2], 5, 4), MatchingDamage(run3, CallFunc.Create(() => car.OnDamaged()), car.CreateCollectAction())]);
        }
    }
}
