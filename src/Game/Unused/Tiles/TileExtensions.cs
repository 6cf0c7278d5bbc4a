using Nimbril;

/// <summary>Reads the kinds of things as the first tiles had them, before a level was made of entities.</summary>
public static class TileExtensions
{
    /// <summary>The colour of a road cone.</summary>
    public static CarType ToCarType(this DestroyableType type) => type switch
    {
        DestroyableType.RoadConeBlue => CarType.Blue,
        DestroyableType.RoadConeGreen => CarType.Green,
        DestroyableType.RoadConePurple => CarType.Purple,
        DestroyableType.RoadConeRed => CarType.Red,
        DestroyableType.RoadConeYellow => CarType.Yellow,
        _ => CarType.Mono,
    };

    public static CarType ToCarType(this ClogType type) => type switch
    {
        ClogType.RedObstacle => CarType.Red,
        ClogType.XmasTree => CarType.Green,
        ClogType.YellowObstacle => CarType.Yellow,
        ClogType.BlueObstacle => CarType.Blue,
        ClogType.PurpleObstacle => CarType.Purple,
        _ => CarType.Mono,
    };

    /// <summary>What has no direction looks to the left.</summary>
    public static Direction ToDirection(this CarDirection direction)
        => direction is CarDirection.Up or CarDirection.Right or CarDirection.Down ? (Direction)direction : Direction.Left;

    /// <summary>What has no direction looks to the left.</summary>
    public static CarDirection ToCarDirection(this Direction direction)
        => direction is Direction.Up or Direction.Right or Direction.Down ? (CarDirection)direction : CarDirection.Left;

    public static bool IsVerticle(this CarDirection direction) => direction is CarDirection.Up or CarDirection.Down;

    public static bool IsHorizontal(this CarDirection direction) => direction is CarDirection.Left or CarDirection.Right;

    public static bool IsRunway(this UnderBlockType type) => type is UnderBlockType.Runway or UnderBlockType.Runway2;

    public static bool IsUnder3x2(this UnderBlockType type)
        => type is UnderBlockType.RockedPad or UnderBlockType.Sculpture or UnderBlockType.AirlanderPad;

    public static bool IsToggleBarrie(this BarrieType type) => type == BarrieType.ToggleBarrie;

    public static bool IsBarrieNoRoot(this BarrieType type) => type == BarrieType.Soil;

    /// <summary>It runs on rails.</summary>
    public static bool IsTrainType(this TrainType type) => type is TrainType.Train or TrainType.Tram;
}
