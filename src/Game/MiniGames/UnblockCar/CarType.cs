namespace Nimbril.MiniGames.UnblockCar;

/// <summary>Columns by rows. The numbers stand in the levels' texts.</summary>
public enum CarType
{
    Ambulance = 0,
    Car1x2 = 1,
    Car2x1 = 2,
    Car1x3 = 3,
    Car3x1 = 4,

    Blue = Car1x2,
    White = Car2x1,
    Cyan = Car1x3,
    Red = Car3x1,
}

public static class ExtensionMethods
{
    public static void GetLengthDirection(this CarType type, out int length, out Direction direction)
    {
        length = type is CarType.Car1x3 or CarType.Car3x1 ? 3 : 2;
        direction = type is CarType.Car1x2 or CarType.Car1x3 ? Direction.Up : Direction.Right;
    }
}
