/*
 * Turns level data into highways, road rollers and conveyors, checks that data, and names their
 * templates and sprites. The Read methods unpack the numbers of a token and pass them to a Create
 * method, which makes the object and then calls its Construct. The Check methods return null for a
 * good token, or words that say what is wrong with it.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public HighwayController CreateHighwayController(int row, int column, int length, bool isHorizontal)
    {
        var controller = gameObject.Child("Highway").AddComponent<HighwayController>();
        // The controller gets the cells themselves, whereas a conveyor's controller gets the whole
        // board.
        controller.Construct(_cells, row, column, length, isHorizontal);
        return controller;
    }

    public RoadRoller CreateRoadRoller(int row, int column, Direction direction)
    {
        var roller = CreateEntity<RoadRoller>(EntityFactory.Instance!.RoadRoller, row, column);
        // Construct enlists the roller for its roll in each turn only when it has a cell, so it
        // must come after the roller has been created at its row and column.
        roller.Construct(direction);
        return roller;
    }
}

public sealed partial class Board
{
    public ConveyorController CreateConveyorController(int row, int column, int width, int height, bool isClockwise)
    {
        var controller = new ConveyorController();
        controller.Construct(this, row, column, width, height, isClockwise);
        return controller;
    }

    /// <summary>
    /// Null goes back because the controller that was made is no Entity; the same holds for
    /// ReadHighway, but a road roller is one and is returned.
    /// </summary>
    [Kind(EntityType.Conveyor)]
    internal Entity? ReadConveyor(int row, int column)
    {
        // The order is width, height, then the turning sense; CheckConveyor reads the same first
        // two numbers, so both must change together.
        LevelData.GetIntIntBool(_params, out var width, out var height, out var isClockwise);
        CreateConveyorController(row, column, width, height, isClockwise);
        return null;
    }

    [Kind(EntityType.Highway)]
    internal Entity? ReadHighway(int row, int column)
    {
        LevelData.GetIntBool(_params, out var length, out var isHorizontal);
        CreateHighwayController(row, column, length, isHorizontal);
        return null;
    }

    [Kind(EntityType.RoadRoller)]
    internal Entity? ReadRoadRoller(int row, int column) => CreateRoadRoller(row, column, LevelData.GetDirection(_params));
}

public sealed partial class LevelData
{
    /// <summary>A belt carries things across a hole in a side, but it can't turn in one.</summary>
    [TokenCheck(EntityType.Conveyor)]
    internal string? CheckConveyor(int row, int column, int[] numbers)
    {
        GetIntInt(numbers, out var width, out var height);
        // Tested first, so that the corners below are worked out only for a ring of at least
        // MinSize each way.
        if (width < ConveyorController.MinSize || height < ConveyorController.MinSize)
            return "is too small for a ring";
        // The last row and column belong to the ring, hence the -1: from row 2 with height 3 it
        // covers rows 2, 3 and 4, so bottom is 2 + 3 - 1 = 4.
        var (bottom, right) = (row + height - 1, column + width - 1);
        return IsHole(row, right) || IsHole(bottom, column) || IsHole(bottom, right) ? "reaches off the board" : null;
    }

    [TokenCheck(EntityType.Highway)]
    internal string? CheckHighway(int row, int column, int[] numbers) => CheckStrip(row, column, numbers);

    /// <summary>
    /// Only the direction is checked, so row and column go unused.
    /// </summary>
    [TokenCheck(EntityType.RoadRoller)]
    internal static string? CheckRoadRoller(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class MainGameConfig
{
    public float ConveyorMoveDuration { get; } = 0.5f;
}

public sealed partial class EntityFactory
{
    public GameObject Conveyor => GetTemplate("Conveyor");

    public GameObject ConveyorArrow => GetTemplate("ConveyorArrow");

    public GameObject ConveyorLock => GetTemplate("ConveyorLock");

    /// <summary>One rail serves above, below and between two runs.</summary>
    public (Sprite? Road, Sprite? Rail) HorizontalHighways => (GetSprite("board/highway"), GetSprite("board/highway-rail"));

    public (Sprite? Road, Sprite? Rail) VerticalHighways => (GetSprite("board/highway-down"), GetSprite("board/highway-rail-side"));

    public Sprite? HighwayCorner => GetSprite("board/highway-post");

    public Sprite? HighwayCenter => GetSprite("board/highway-centre");

    public GameObject RoadRoller => GetTemplate("RoadRoller");

    public TripleSprite RoadRollers => GetViews("vehicles/road-roller");
}
