/*
 * Sends two pizza cars up to a shop, turns them there and collects them at the edge. The cars are
 * kept in fields because Reset has to turn them back.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It drives up to a shop, which sends it on another way.</summary>
    [Demonstrates(EntityType.PizzaCar)]
    public sealed class HelpPizzaCar : InfoController
    {
        private InfoVehicleTarget _pizzaCar1 = null!;
        private InfoVehicleTarget _pizzaCar2 = null!;

        /// <summary>
        /// Resetting an entity leaves its Direction alone, though the rounds turn car 1 to Up and
        /// car 2 to Down. CreateAction must have set the fields first.
        /// </summary>
        protected override void Reset()
        {
            base.Reset();
            (_pizzaCar1.Direction, _pizzaCar2.Direction) = (Left, Right);
        }

        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            CreatePizzaShop(2, 3, Up);
            CreatePizzaShop(4, 3, Down);
            (_pizzaCar1, _pizzaCar2) = (CreatePizzaCar(2, 5, Left), CreatePizzaCar(4, 1, Right));
            var run1 = CreateCars(a, (2, 4, Left), (3, 4, Up), (4, 6, Left));
            var run2 = CreateCars(b, (4, 2, Right), (3, 2, Down), (2, 0, Right));
            // Car 2 starts out facing Right, so OnCollect2 may leave it that way.
            return CreateTutorial(
                [Deploy(run1[2], 4, 4), Matching(run1), Move(_pizzaCar1, 2, 4, Up), Move(_pizzaCar1, 2, 4, 0, 4), _pizzaCar1.OnCollect()],
                [Deploy(run2[2], 2, 2), Matching(run2), Move(_pizzaCar2, 4, 2, Down), Move(_pizzaCar2, 4, 2, 6, 2),
                    _pizzaCar2.OnCollect2()]);
        }
    }
}
