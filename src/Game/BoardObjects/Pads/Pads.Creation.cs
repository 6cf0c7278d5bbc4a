/*
 * Turns pad entries of a level into controllers on the board, checks such entries, and looks up
 * their pictures. A Read method takes its flag or its direction and length from the entry's
 * parameters, calls the matching Create method and hands back the pad's entity. The Check methods
 * work out the same rectangle from the numbers alone and return a message, or null when nothing is
 * wrong. The size rules come from the controllers themselves, so reading and checking stay in
 * step.
 */
using Engine;

namespace Nimbril;

public sealed partial class Board
{
    public HelipadController CreateHelipadController(int row, int column)
    {
        var controller = new HelipadController();
        controller.Construct(transform, _cells, row, column);
        return controller;
    }

    public SpaceshipPadController CreateSpaceshipPadController(int row, int column, bool isVertical)
    {
        var controller = new SpaceshipPadController();
        controller.Construct(transform, _cells, row, column, isVertical);
        return controller;
    }

    /// <summary>
    /// Takes the flag the other way round from the spaceship pad: true means flat here, upright
    /// there.
    /// </summary>
    public AirlanderPadController CreateAirlanderPadController(int row, int column, bool isHorizontal)
    {
        var controller = new AirlanderPadController();
        controller.Construct(transform, _cells, row, column, isHorizontal);
        return controller;
    }

    public RunwayController CreateRunwayController(int row, int column, Direction direction, int length)
        => CreateRunway<RunwayController>(row, column, direction, length);

    public Runway2Controller CreateRunway2Controller(int row, int column, Direction direction, int length)
        => CreateRunway<Runway2Controller>(row, column, direction, length);

    /// <summary>
    /// Both runway kinds differ only in their overrides, so one body serves them. Construct must
    /// follow at once: until then the controller has no cells, no picture and no place among the
    /// waiting areas.
    /// </summary>
    private T CreateRunway<T>(int row, int column, Direction direction, int length) where T : RunwayController, new()
    {
        var controller = new T();
        controller.Construct(transform, _cells, row, column, direction, length);
        return controller;
    }

    [Kind(EntityType.Helipad, Goal = TargetType.HelpHelicopter, Icon = "vehicles/helicopter-parked", Character = "pilot")]
    internal Entity? ReadHelipad(int row, int column) => CreateHelipadController(row, column).PadEntity;

    [Kind(EntityType.SpaceshipPad, Goal = TargetType.HelpSpaceship, Icon = "vehicles/rocket", Character = "pilot")]
    internal Entity? ReadSpaceshipPad(int row, int column) => CreateSpaceshipPadController(row, column, IsVertical()).PadEntity;

    [Kind(EntityType.AirlanderPad, Goal = TargetType.HelpAirlander, Icon = "vehicles/airship", Character = "pilot")]
    internal Entity? ReadAirlanderPad(int row, int column) => CreateAirlanderPadController(row, column, IsHorizontal()).PadEntity;

    [Kind(EntityType.Runway, Goal = TargetType.HelpPlane, Icon = "vehicles/plane-right", Character = "pilot")]
    internal Entity? ReadRunway(int row, int column)
    {
        // Fills direction and length from the entry's parameters; Construct then turns them into
        // rows and columns.
        LevelData.GetDirectionInt(_params, out var direction, out var length);
        return CreateRunwayController(row, column, direction, length).PadEntity;
    }

    [Kind(EntityType.Runway2, Goal = TargetType.HelpAircraft, Icon = "vehicles/airliner-right", Character = "pilot")]
    internal Entity? ReadRunway2(int row, int column)
    {
        LevelData.GetDirectionInt(_params, out var direction, out var length);
        return CreateRunway2Controller(row, column, direction, length).PadEntity;
    }

    /// <summary>For the few kinds whose flag means upright; without it they lie flat like the others.</summary>
    private bool IsVertical() => LevelData.GetBool(_params, _createEntityParams.ParamCount, defaultValue: false);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Helipad)]
    internal string? CheckHelipad(int row, int column, int[] numbers)
        => CheckArea(row, column, (HelipadController.Size, HelipadController.Size));

    /// <summary>
    /// A second number above zero means upright, so the area is three rows by two columns;
    /// otherwise it is two by three.
    /// </summary>
    [TokenCheck(EntityType.SpaceshipPad)]
    internal string? CheckSpaceshipPad(int row, int column, int[] numbers)
        => CheckArea(row, column, LargePadController.GetSize(numbers[1] > 0));

    /// <summary>
    /// Negated because GetSize asks for upright while this kind's flag says flat.
    /// </summary>
    [TokenCheck(EntityType.AirlanderPad)]
    internal string? CheckAirlanderPad(int row, int column, int[] numbers)
        => CheckArea(row, column, LargePadController.GetSize(!IsHorizontal(row, column, EntityType.AirlanderPad)));

    [TokenCheck(EntityType.Runway)]
    [TokenCheck(EntityType.Runway2)]
    internal string? CheckRunway(int row, int column, int[] numbers)
    {
        // A wide strip to the right with length 5 needs 2 rows and 5 columns; downward it needs 5
        // rows and 2 columns.
        GetDirectionInt(numbers, out var direction, out var length);
        var width = GetEntityType(numbers) == EntityType.Runway2 ? Runway2Controller.Width : 1;
        RunwayController.GetPadSize(width, direction, length, out var rows, out var columns);
        // A bad direction is reported first. The length must then be at least the width, because
        // the plane stops on a square of that side: a wide strip of length 1 would put its end
        // cell at 1 - 2 = -1. The area on the board is checked last.
        return CheckDirection(numbers) ?? (length < width ? "is too short for its plane" : CheckArea(row, column, (rows, columns)));
    }
}

public sealed partial class EntityFactory
{
    public GameObject Helipad => GetTemplate("Helipad");

    public GameObject Helicopter => GetTemplate("Helicopter");

    public GameObject GetSpaceshipPad(bool isVertical) => GetTemplate(isVertical ? "SpaceshipPad/vertical" : "SpaceshipPad/horizontal");

    public GameObject Spaceship => GetTemplate("Spaceship");

    public GameObject GetAirlanderPad(bool isHorizontal) => GetTemplate(isHorizontal ? "AirlanderPad/horizontal" : "AirlanderPad/vertical");

    public GameObject Airlander => GetTemplate("Airlander");

    public GameObject GetRunway(Direction direction) => GetTemplate($"Runway/{GetRunwayView(direction)}");

    public GameObject GetRunway2(Direction direction) => GetTemplate($"Runway2/{GetRunwayView(direction)}");

    /// <summary>
    /// The view name must match the end of a runway template's path. Left has no template of its
    /// own and shares the right one.
    /// </summary>
    private static string GetRunwayView(Direction direction) => direction switch
    {
        Direction.Up => "up",
        Direction.Down => "down",
        _ => "right",
    };

    public Sprite? RunwayCross => GetSprite("board/runway-cross");

    public Sprite? Runway2Cross => GetSprite("board/runway-wide-cross");

    public GameObject Plane => GetTemplate("Plane");

    public TripleSprite Planes => GetViews("vehicles/plane");

    public GameObject Aircraft => GetTemplate("Aircraft");

    public TripleSprite Aircrafts => GetViews("vehicles/airliner");
}
