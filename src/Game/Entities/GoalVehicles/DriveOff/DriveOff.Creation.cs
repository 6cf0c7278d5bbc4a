/*
 * Takes the drive-off vehicles and the pizza shop from a level's text to the board. The TokenCheck
 * methods of LevelData judge a token's numbers, and the Read methods of Board, which EntityHelper
 * finds by their Kind attribute, take the direction from the current parameters. They pass it to
 * the Create methods of BaseBoard, which build the entity from a template of EntityFactory.
 * Vehicles of two cells take a further step, as their token may stand in the rear cell while they
 * are created at their front.
 */
using System.Linq;
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Ambulance CreateAmbulance(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<Ambulance>(EntityFactory.Instance!.Ambulance, row, column, direction, isInfo);

    public GarbageTruck CreateGarbageTruck(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<GarbageTruck>(EntityFactory.Instance!.GarbageTruck, row, column, direction, isInfo);

    public PizzaCar CreatePizzaCar(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<PizzaCar>(EntityFactory.Instance!.PizzaCar, row, column, direction, isInfo);

    /// <summary>
    /// The shop isn't made through CreateVehicle, so its direction reaches it in the setup
    /// callback.
    /// </summary>
    public PizzaShop CreatePizzaShop(int row, int column, Direction direction, bool isInfo)
        => CreateEntity<PizzaShop>(EntityFactory.Instance!.PizzaShop, row, column, shop => shop.Construct(direction, isInfo));

    /// <summary>The place is that of its front.</summary>
    public SchoolBus CreateSchoolBus(int row, int column, Direction direction, bool isInfo)
    {
        var bus = CreateEntity<SchoolBus>(EntityFactory.Instance!.SchoolBus, row, column);
        bus.Construct(direction, isInfo);
        return bus;
    }

    public ContainerTruck CreateContainerTruck(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<ContainerTruck>(EntityFactory.Instance!.ContainerTruck, row, column, direction, isInfo);

    /// <summary>The place is that of its front.</summary>
    public ContainerTruck2 CreateContainerTruck2(int row, int column, Direction direction)
    {
        // The truck is created at its front cell first; Construct then gives it the direction and
        // the body.
        var truck = CreateEntity<ContainerTruck2>(EntityFactory.Instance!.ContainerTruck2, row, column);
        truck.Construct(direction);
        return truck;
    }
}

public sealed partial class Board
{
    /// <summary>
    /// EntityHelper calls the readers through delegates, so each has to stay non-public, be
    /// declared on Board itself and take just a row and a column.
    /// </summary>
    [Kind(EntityType.Ambulance, Goal = TargetType.HelpAmbulance, Character = "nurse")]
    internal Entity? ReadAmbulance(int row, int column) => CreateAmbulance(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.GarbageTruck, Goal = TargetType.HelpGarbageTruck)]
    internal Entity? ReadGarbageTruck(int row, int column)
        => CreateGarbageTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.PizzaCar, Goal = TargetType.HelpPizzaCar)]
    internal Entity? ReadPizzaCar(int row, int column) => CreatePizzaCar(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.PizzaShop)]
    internal Entity? ReadPizzaShop(int row, int column) => CreatePizzaShop(row, column, LevelData.GetDirection(_params), isInfo: false);

    /// <summary>
    /// Null when the board has no cell for the front; CreateEntity then hands on null and no bus is
    /// made.
    /// </summary>
    [Kind(EntityType.SchoolBus, Goal = TargetType.HelpSchoolBus)]
    internal Entity? ReadSchoolBus(int row, int column)
        => GetFrontCell(row, column, out var direction) is { } front
            ? CreateSchoolBus(front.Row, front.Column, direction, isInfo: false)
            : null;

    [Kind(EntityType.ContainerTruck)]
    internal Entity? ReadContainerTruck(int row, int column)
        => CreateContainerTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.ContainerTruck2)]
    internal Entity? ReadContainerTruck2(int row, int column)
        => GetFrontCell(row, column, out var direction) is { } front ? CreateContainerTruck2(front.Row, front.Column, direction) : null;

    /// <summary>The token of a long vehicle stands in the left or upper one of its two cells.</summary>
    private Cell? GetFrontCell(int row, int column, out Direction direction)
    {
        // Facing right with the token in row 2, column 3, the front is column 4 and the rear is
        // the token's cell. Facing left, the front is the token's cell itself. The direction goes
        // out too, as the caller needs it to build the vehicle.
        direction = LevelData.GetDirection(_params);
        return direction is Direction.Right or Direction.Down ? GetNeighbourCell(row, column, direction) : GetCell(row, column);
    }
}

public sealed partial class LevelData
{
    /// <summary>
    /// For kinds of one cell the direction is all there is to check; null means that the token is
    /// right.
    /// </summary>
    [TokenCheck(EntityType.Ambulance)]
    [TokenCheck(EntityType.GarbageTruck)]
    [TokenCheck(EntityType.PizzaCar)]
    [TokenCheck(EntityType.PizzaShop)]
    [TokenCheck(EntityType.ContainerTruck)]
    internal static string? CheckDriveOff(int row, int column, int[] numbers) => CheckDirection(numbers);

    /// <summary>
    /// The second cell lies right of the token or below it, whichever way the vehicle faces: from
    /// row 2, column 3, both left and right look at column 4. This has to agree with GetFrontCell.
    /// Move changes only this method's own copies of row and column.
    /// </summary>
    [TokenCheck(EntityType.SchoolBus)]
    [TokenCheck(EntityType.ContainerTruck2)]
    internal string? CheckLongVehicle(int row, int column, int[] numbers)
    {
        (GetDirection(numbers).IsHorizontal() ? Direction.Right : Direction.Down).Move(ref row, ref column);
        // A wrong direction is reported before a lack of room, since the cell looked at depends on
        // the direction.
        return CheckDirection(numbers) ?? (HasRoom(row, column) ? null : "has no room for its second cell");
    }
}

public sealed partial class EntityFactory
{
    public GameObject Ambulance => GetTemplate("Ambulance");

    /// <summary>
    /// GetViews keeps the three drawings under their path, so later reads return the same
    /// TripleSprite.
    /// </summary>
    public TripleSprite Ambulances => GetViews("vehicles/ambulance");

    /// <summary>
    /// Unlike the views, the pair is put together on each read; the Lamp reads it again whenever
    /// its view is set.
    /// </summary>
    public DoubleSprite AmbulanceLampRights
        => new(GetSprite("vehicles/ambulance-lamp-right-1"), GetSprite("vehicles/ambulance-lamp-right-2"));

    public DoubleSprite AmbulanceLampDowns
        => new(GetSprite("vehicles/ambulance-lamp-down-1"), GetSprite("vehicles/ambulance-lamp-down-2"));

    /// <summary>
    /// Loads beacon-1 to beacon-5 in the order they play. The length of the array sets the length
    /// of a flash in the Lamp. Both fives have to change together: with a longer range alone, frame
    /// 6 would be clamped to 5 and repeat the last drawing.
    /// </summary>
    public Sprite?[] AmbulanceLampEffects => [.. Enumerable.Range(1, 5).Select(static frame => GetLevelSprite("effects/beacon", frame, 5))];

    public GameObject GarbageTruck => GetTemplate("GarbageTruck");

    public TripleSprite GarbageTrucks => GetViews("vehicles/garbage-truck");

    public GameObject PizzaCar => GetTemplate("PizzaCar");

    public TripleSprite PizzaCars => GetViews("vehicles/pizza-car");

    public GameObject PizzaShop => GetTemplate("PizzaShop");

    public GameObject SchoolBus => GetTemplate("SchoolBus");

    public TripleSprite SchoolBuses => GetViews("vehicles/school-bus");

    public GameObject ContainerTruck => GetTemplate("ContainerTruck");

    public TripleSprite ContainerTrucks => GetViews("vehicles/container-truck");

    public GameObject ContainerTruck2 => GetTemplate("ContainerTruck2");

    public TripleSprite ContainerTruck2s => GetViews("vehicles/container-truck-long");

    /// <summary>
    /// The goal's car as seen facing right; null for types that have no car here, so a caller has
    /// to allow for no picture.
    /// </summary>
    public Sprite? GetSpriteCarTarget(TargetLevelType type) => type switch
    {
        TargetLevelType.Jokers => Jokers.Right,
        TargetLevelType.Ambulances => Ambulances.Right,
        TargetLevelType.PoliceCars => PoliceCars.Right,
        _ => null,
    };
}
