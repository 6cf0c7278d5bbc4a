/*
 * Chains two matches: a yellow run damages two containers, which lets a red run form, and that one
 * damages the third container. The order of the actions matters, since each move needs cells that
 * an earlier step has emptied.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run beside a container frees the car in it.</summary>
    [Demonstrates(EntityType.Container)]
    public sealed class RemoveContainer : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(6, 6, TextID.Tutorial_RemoveContainer, DefaultColor);
            var red = CreateCars(EntityColor.Red, (1, 2, Down), (2, 2, Down), (4, 2, Up));
            var green = CreateCars(EntityColor.Green, (3, 1, Left), (3, 2, Right));
            var yellow = CreateCars(DefaultColor, (2, 3, Left), (4, 3, Left), (3, 5, Left));
            // Yellow in column 3 touches containers 2 and 3, at (3, 2) and (4, 2). When the green
            // car has left (3, 2), the reds drop to rows 2 and 3, and their run touches container
            // 1 at (3, 1).
            var (container1, container2, container3) = (CreateContainer(green[0]), CreateContainer(green[1]), CreateContainer(red[2]));
            return CreateTutorial(
            [
                DeployAndStop(yellow[2], 3, 3),
                MatchingDamage(yellow, Container.DamagedTime, container2, container3),
                Move(green[1], 3, 5, isExit: true),
                Parallel.Create(Move(red[1], 3, 2, isExit: false), Move(red[0], 2, 2, isExit: false)),
                MatchingDamage(red, Container.DamagedTime, container1),
                Move(green[0], 3, 0, isExit: true),
            ]);
        }
    }
}
