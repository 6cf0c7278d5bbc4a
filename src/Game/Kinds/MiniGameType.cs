namespace Nimbril;

public enum MiniGameType
{
    UnblockCar = 0,
    MatchThree,
    ParkingJam,
}
