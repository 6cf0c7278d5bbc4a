/*
 * In each of three steps a bus drives to the free end of a pair of cars of one colour and is
 * matched with them as the third car.
 */
using Nimbril.Actions;
using static Nimbril.Direction;

namespace Nimbril;

public sealed partial class Info
{
    /// <summary>It takes the colour that completes a run.</summary>
    [Demonstrates(InfoRainbowBusType.Default)]
    public sealed class UseRainbowBus : InfoController
    {
        protected override ActionX CreateAction()
        {
            GetContextColors(out var a, out var b, out var c);
            Init(7, 7, InfoTextID.UseRainbowBus, RainbowBusName, CarType.Joker, 3);
            var (bus1, pair1) = (CreateRainbowBus(2, 6, 2, 4, a), CreateCars(a, (2, 2, Right), (2, 3, Left)));
            var (bus2, pair2) = (CreateRainbowBus(3, 0, 3, 2, b), CreateCars(b, (3, 3, Right), (3, 4, Left)));
            var (bus3, pair3) = (CreateRainbowBus(4, 6, 4, 4, c), CreateCars(c, (4, 2, Right), (4, 3, Left)));
            // bus1 goes from (2, 6) to (2, 4), next to the cars at columns 2 and 3, so the run
            // fills columns 2 to 4. EndCar is read while the steps are built, before the bus
            // moves.
            return CreateTutorial(
                [Deploy(bus1), Matching([.. pair1, bus1.EndCar])],
                [Deploy(bus2), Matching([.. pair2, bus2.EndCar])],
                [Deploy(bus3), Matching([.. pair3, bus3.EndCar])]);
        }
    }
}
