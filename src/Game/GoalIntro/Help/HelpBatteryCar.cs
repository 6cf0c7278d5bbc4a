/*
 * Charges a car with two runs beside it, then clears the lane ahead with a third and collects it
 * at the edge.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two runs charge it; then it needs a free lane.</summary>
    [Demonstrates(EntityType.BatteryCar)]
    public sealed class HelpBatteryCar : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(5, 8, a, b, c);
            var car = CreateBatteryCar(2, 2, Right);
            // MatchingDamage is given 0.1 more than the charge time.
            var time = ((BatteryCar)car.Vehicle).ChargeTime + 0.1f;
            var run1 = CreateCars(a, (1, 2, Down), (1, 3, Left), (1, 7, Left));
            var run2 = CreateCars(b, (3, 2, Up), (3, 3, Left), (3, 7, Left));
            var run3 = CreateCars(c, (2, 4, Right), (2, 5, Left), (2, 7, Left));
            // After the second charge the car gets from (2, 2) just to (2, 3), as (2, 4) is still
            // taken; run 3 frees the rest of the lane.
            return CreateTutorial(
                [DeployAndStop(run1[2], 1, 4), MatchingDamage(run1, time, car)],
                [DeployAndStop(run2[2], 3, 4), MatchingDamage(run2, time, car), Move(car, 2, 3)],
                [DeployAndStop(run3[2], 2, 6), Matching(run3), Move(car, 2, 3, 2, 7), car.OnCollect()]);
        }
    }
}
