/*
 * Two snowmen take three hits each: two from runs of their own colour and the third from a
 * booster, a tow truck for one and a police car for the other. That third hit is followed by
 * Finish, which collects the snowman.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Only runs of its own colour hit a snowman, and any booster does.</summary>
    [Demonstrates(EntityType.ColoredSnowman)]
    public sealed class BuildColoredSnowman : InfoController
    {
        /// <summary>
        /// CollectTime goes ahead of the collect action because the boosters call OnDamaged as a
        /// plain callback, which takes up no time in the step.
        /// </summary>
        private static ActionX Finish(InfoTargetMultipleHit snowman) => Sequence.Create(snowman.CollectTime, snowman.CreateCollectAction());

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            // There is one car type for each step, in playing order: four runs by colour, then
            // Clown for the tow truck and PoliceCar.
            Init(7, 7, TextManager2.GetText(InfoTextID.BuildColoredSnowman),
                [a.ToCarType(), b.ToCarType(), a.ToCarType(), b.ToCarType(), CarType.Clown, CarType.PoliceCar]);
            var (snowman1, snowman2) = (CreateColoredSnowman(2, 2, a), CreateColoredSnowman(4, 4, b));
            var run1 = CreateCars(a, (3, 2, Right), (3, 3, Left), (3, 6, Left));
            var run2 = CreateCars(b, (4, 3, Up), (2, 3, Down), (2, 6, Left));
            var run3 = CreateCars(a, (1, 1, Right), (1, 2, Down), (1, 6, Left));
            var run4 = CreateCars(b, (5, 5, Left), (5, 4, Up), (5, 0, Right));
            var (truck, police) = (CreateTowTruck(2, 6, Left), CreatePolicecar(4, 0, Right));
            // run1 also touches snowman2 from (3, 4), but it is in a and hits only snowman1. Its
            // match frees (3, 3) for run2[1], which in turn leaves (2, 3) to run2[2]. The truck
            // later stops at (2, 3), beside snowman1; the 4 given to the police car is the column
            // of snowman2 in row 4. The lambdas hold OnDamaged back until the booster is there.
            return CreateTutorial(
                [Deploy(run1[2], 3, 4), Hit(run1, snowman1), Move(run2[1], 3, 3, isExit: false)],
                [Deploy(run2[2], 2, 3), Hit(run2, snowman2)],
                [Deploy(run3[2], 1, 3), Hit(run3, snowman1)],
                [Deploy(run4[2], 5, 3), Hit(run4, snowman2)],
                [Deploy(truck, 2, 3), CallFunc.Create(() => snowman1.OnDamaged()), Parallel.Create(Finish(snowman1), MoveOut(truck))],
                [MoveDamage(police, (4, () => snowman2.OnDamaged())), Finish(snowman2)]);
        }
    }
}
