/*
 * Three tow truck visits empty two tire trays between them, and each visit takes only what touches
 * that truck's stop.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It takes the tires that lie next to its stop.</summary>
    [Demonstrates(InfoTowTruckType.TireTray)]
    public sealed class TowTruckTireTray : InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(7, 7, InfoTextID.UseTowTruck, TowTruckName, CarType.Clown, 3);
            var (tray1, tray2) = (CreateTireTray(2, 2, 3), CreateTireTray(4, 3, 2));
            // Item 0 is hidden before the first step and is in no later take, so tray1 gives item
            // 2 and then item 1.
            tray1.Hide(0);
            // TakeItems returns a callback, joined here with that of Destroy so that one CallFunc
            // fires both, and hands out an action that plays while the truck leaves. isLast is
            // true only on a tray's final take: tray2 in hit2, tray1 in hit3.
            var hit1 = Destroy(CreateTrafficCone(2, 4, 3)) + tray2.TakeItems(out var taken1, isLast: false, 1);
            var hit2 = Destroy(CreateFakeContainer(5, 2, ContextColor))
                + tray1.TakeItems(out var taken2, isLast: false, 2) + tray2.TakeItems(out var taken3, isLast: true, 0);
            var hit3 = tray1.TakeItems(out var taken4, isLast: true, 1);
            var (truck1, truck2, truck3) = (CreateTowTruck(3, 6, Left), CreateTowTruck(4, 0, Right), CreateTowTruck(2, 6, Left));
            return CreateTutorial(
                [Deploy(truck1, 3, 4), CallFunc.Create(hit1), Parallel.Create(MoveOut(truck1), taken1)],
                [Deploy(truck2, 4, 2), CallFunc.Create(hit2), Parallel.Create(MoveOut(truck2), taken2, taken3)],
                [Deploy(truck3, 2, 4), CallFunc.Create(hit3), Parallel.Create(MoveOut(truck3), taken4)]);
        }
    }
}
