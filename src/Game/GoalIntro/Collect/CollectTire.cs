/*
 * Three runs empty two tire trays, and each tray is removed in the step that takes its last tires.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run takes a tire for each cell of a tray that it touches.</summary>
    [Demonstrates(EntityType.TireTray)]
    public sealed class CollectTire : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, a, b, c);
            var (tray1, tray2) = (CreateTireTray(1, 2, 4), CreateTireTray(4, 3, 4));
            var run1 = CreateCars(a, (3, 6, Left), (3, 4, Down), (3, 3, Down));
            var run2 = CreateCars(b, (5, 0, Right), (4, 2, Right), (3, 2, Down));
            var run3 = CreateCars(c, (6, 4, Up), (2, 4, Left), (1, 4, Left));
            // Items go from the highest index down: tray1 gives 3, then 2, then 1 and 0. run3's
            // first car stops at (3, 4), where run1 stood when it hit tray2, but that tray is gone
            // after the second step, so run3 takes from tray1 alone.
            return CreateTutorial(
                [Deploy(run1[0], 3, 5), MatchingDamage(run1, tray1.CreateDamageItem(3), tray2.CreateDamageItems(3, 2))],
                [Deploy(run2[0], 5, 2), MatchingDamage(run2, tray1.CreateDamageItem(2), tray2.CreateDamageItems(1, 0)),
                    tray2.CreateRemove()],
                [Deploy(run3[0], 3, 4), MatchingDamage(run3, tray1.CreateDamageItems(1, 0)), tray1.CreateRemove()]);
        }
    }
}
