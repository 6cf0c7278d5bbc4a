namespace Nimbril;

public enum LevelType
{
    None = -1,
    Saga = 0,
    Rush = 1,
    Adventure = 2,
    BrainOut = 3,
    Master = 4,
    ParkingJam = 50,
    PlantsZombies = 51,
    Luxor = 52,
    Tetris = 53,
}
