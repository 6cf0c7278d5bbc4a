/*
 * Passes one deployment on through three colours: the red match wakes a green car, the green match
 * wakes a blue one, and the blue car drives out.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A sleeping car neither drives nor matches until a run beside it wakes it.</summary>
    [Demonstrates(EntityType.Sleeper)]
    public sealed class RemoveSleeper : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 6, TextID.Tutorial_RemoveSleeper, EntityColor.Red);
            var red = CreateCars(EntityColor.Red, (1, 2, Left), (1, 3, Left), (1, 5, Left));
            var green = CreateCars(EntityColor.Green, (1, 1, Left), (2, 1, Up), (3, 1, Up));
            var blue = CreateCar(3, 2, EntityColor.Blue, Right);
            // Red at (1, 2) lies beside the sleeper at (1, 1). Once awake, that car completes
            // green in column 1, whose end at (3, 1) lies beside blue at (3, 2). Swapping the two
            // damaging matches would break this chain.
            var (greenSleeper, blueSleeper) = (CreateSleeper(green[0]), CreateSleeper(blue));
            return CreateTutorial(
            [
                DeployAndStop(red[2], 1, 4),
                MatchingDamage(red, Entity.DestroyedTime, greenSleeper),
                MatchingDamage(green, Entity.DestroyedTime, blueSleeper),
                Move(blue, 3, 5, isExit: true),
            ]);
        }
    }
}
