namespace Nimbril;

public enum DamageType
{
    None = -1,
    Matching,
    MatchingAdjacent,
    TowTruck,
    PoliceCar,
    RoadRoller,
    SnowCar,
}
