/*
 * Fills a bus with two runs that touch its cell, then drives it leg by leg along its path and
 * collects it.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>Two runs fill it up; then it drives its route to the stop.</summary>
    [Demonstrates(EntityType.Bus)]
    public sealed class HelpBus : InfoController
    {
        protected override ActionX CreateAction()
        {
            const float time = Bus.FillUpDuration + 0.1f;
            GetContextColors(out var a, out var b);
            Init(7, 7, a, b);
            // It starts in (2, 4), so (1, 4) of run 1 and (2, 3) of run 2 are next to it.
            var bus = CreateBus(new Path(new(2, 4), new(5, 4), new(5, 2), new(2, 2)));
            Board.CreateBusStation(1, 2).InfoOnly = true;
            var run1 = CreateCars(a, (1, 3, Left), (1, 4, Left), (1, 6, Left));
            var run2 = CreateCars(b, (2, 3, Down), (3, 3, Up), (6, 3, Up));
            // A direction at the end of a move turns the bus for the next leg.
            return CreateTutorial(
                [Deploy(run1[2], 1, 5), MatchingDamage(run1, time, bus)],
                [
                    Deploy(run2[2], 4, 3), MatchingDamage(run2, time, bus),
                    Move(bus, 5, 4, Left), Move(bus, 5, 4, 5, 2, Up), Move(bus, 5, 2, 2, 2), bus.OnCollect(),
                ]);
        }
    }
}
