/*
 * Drives a race car along a bent path in three legs, with a run matched on each leg before the car
 * takes it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Its track is cleared leg by leg.</summary>
    [Demonstrates(EntityType.RaceCar)]
    public sealed class HelpRaceCar : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(6, 8, a, b, a);
            // The legs are row 1 to column 3, column 3 down to row 4, and row 4 to column 6. The
            // moves end at the corners, where the car is turned for the next leg.
            var car = CreateRaceCar(1, 1, new Path(new(1, 1), new(1, 3), new(4, 3), new(4, 6)));
            var run1 = CreateCars(a, (1, 2, Left), (1, 3, Left), (1, 7, Left));
            var run2 = CreateCars(b, (2, 3, Down), (3, 3, Up), (5, 3, Up));
            var run3 = CreateCars(a, (4, 4, Right), (4, 5, Left), (4, 7, Left));
            return CreateTutorial(
                [Deploy(run1[2], 1, 4), Matching(run1), Move(car, 1, 3, Down)],
                [Deploy(run2[2], 4, 3), Matching(run2), Move(car, 1, 3, 4, 3, Right)],
                [Deploy(run3[2], 4, 6), Matching(run3), Move(car, 4, 3, 4, 6), car.OnCollect()]);
        }
    }
}
