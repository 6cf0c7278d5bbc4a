public enum TrainType
{
    Train = 0,
    Tram,
    RaceCar,
    Bus,
}
