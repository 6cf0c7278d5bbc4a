namespace Nimbril;

/// <summary>What waits to be deployed.</summary>
public enum CarType
{
    None = -1,
    RedCar,
    GreenCar,
    BlueCar,
    YellowCar,
    PurpleCar,
    Joker,
    Clown,
    PoliceCar,
}
