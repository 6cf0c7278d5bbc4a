/*
 * Matches a run next to each truck's box, so the damage goes to the box, and the truck then drives
 * off and is collected.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>A run beside the goods loads them, and the truck leaves.</summary>
    [Demonstrates(EntityType.CommodityTruck)]
    public sealed class HelpCommodityTruck : InfoController
    {
        protected override ActionX CreateAction()
        {
            const float time = CommodityTruck.LoadTime + 0.1f;
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            var (truck1, truck2) = (CreateCommodityTruck(2, 2, Right), CreateCommodityTruck(4, 4, Left));
            // A box needs its truck, so the trucks come first. Box 1 in (3, 2) touches run 1 at
            // (3, 3), and box 2 in (5, 4) touches run 2 at (5, 3).
            var (box1, box2) = (CreateCommodityTruckBox(3, 2, truck1), CreateCommodityTruckBox(5, 4, truck2));
            var run1 = CreateCars(a, (3, 3, Left), (3, 4, Left), (3, 6, Left));
            var run2 = CreateCars(b, (5, 3, Right), (5, 2, Right), (5, 0, Right));
            return CreateTutorial(
                [Deploy(run1[2], 3, 5), MatchingDamage(run1, time, box1), Move(truck1, 2, 6), truck1.OnCollect()],
                [Deploy(run2[2], 5, 1), MatchingDamage(run2, time, box2), Move(truck2, 4, 0), truck2.OnCollect()]);
        }
    }
}
