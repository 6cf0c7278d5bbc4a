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
}
