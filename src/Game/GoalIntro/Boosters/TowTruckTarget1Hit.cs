/*
 * A tow truck drives in, stops, clears three cells around it and leaves, once from the right and
 * once from the left.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It collects the targets around its stop.</summary>
    public sealed class TowTruckTarget1Hit(TargetType targetType) : Target1HitController(targetType)
    {
        protected override ActionX CreateAction()
        {
            Init(7, 7, InfoTextID.UseTowTruck, TowTruckName, CarType.Clown, 2);
            // All three items touch truck1's stop at (2, 4): one to the left, one below and one
            // above. If the stop moves, these cells must move too; hit2 is tied to truck2's stop
            // at (4, 2) in the same way.
            var hit1 = Destroy(CreateGoalTarget(2, 3), CreateGoalTarget(3, 4), CreateTrafficCone(1, 4, 3));
            var hit2 = Destroy(CreateGoalTarget(3, 2), CreateGoalTarget(4, 3), CreateFakeContainer(5, 2, ContextColor));
            var (truck1, truck2) = (CreateTowTruck(2, 6, Left), CreateTowTruck(4, 0, Right));
            return CreateTutorial(
                [Deploy(truck1, 2, 4), CallFunc.Create(hit1), MoveOut(truck1)],
                [Deploy(truck2, 4, 2), CallFunc.Create(hit2), MoveOut(truck2)]);
        }
    }
}
