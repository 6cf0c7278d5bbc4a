/*
 * Shows a bus driving from a start cell to an end cell, where a car made in advance takes over;
 * the bus reports that car's colour as its own.
 */
namespace Nimbril;

public sealed partial class Info
{
    public sealed class InfoRainbowBus(Joker rainbowBus, InfoCar endCar) : InfoVehicle(rainbowBus)
    {
        /// <summary>Waits hidden where the bus stops, and takes its place.</summary>
        public InfoCar EndCar => endCar;

        public override EntityColor Color => endCar.Color;

        public override CarType CarType => CarType.Joker;
    }

    public abstract partial class InfoController
    {
        protected InfoRainbowBus CreateRainbowBus(int startRow, int startColumn, int endRow, int endColumn, EntityColor endColor)
        {
            // Both cells must exist on the board. The one direction serves bus and car, so they
            // face the same way.
            var direction = _board.GetCell(startRow, startColumn)!.GetDirectionTo(_board.GetCell(endRow, endColumn)!);
            var bus = _board.CreateJoker(startRow, startColumn, direction, isInfo: true);
            var endCar = CreateCar(endRow, endColumn, endColor, direction);
            // Kept out of the layout, so it stays hidden until the bus arrives.
            endCar.LayoutEnabled = false;
            return Add(new InfoRainbowBus(bus, endCar));
        }
    }
}
