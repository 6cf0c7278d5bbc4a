/*
 * Connects the lift truck and its box to the board, the level data and the entity factory. The
 * Read methods call the Create methods, which make an entity from its factory template; the truck
 * then gets its direction through Construct, while the box needs no such call. The two templates
 * build the parts that LiftTruck and LiftTruckBox look up by name in OnCreate.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public LiftTruck CreateLiftTruck(int row, int column, Direction direction, bool isInfo)
        => CreateEntity<LiftTruck>(EntityFactory.Instance!.LiftTruck, row, column, truck => truck.Construct(direction, isInfo));

    public LiftTruckBox CreateLiftTruckBox(int row, int column)
        => CreateEntity<LiftTruckBox>(EntityFactory.Instance!.LiftTruckBox, row, column);
}

public sealed partial class Board
{
    [Kind(EntityType.LiftTruck)]
    internal Entity? ReadLiftTruck(int row, int column) => CreateLiftTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.LiftTruckBox, Goal = TargetType.CollectLiftTruckBox, Icon = "objects/lift-box")]
    internal Entity? ReadLiftTruckBox(int row, int column) => CreateLiftTruckBox(row, column);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.LiftTruck)]
    internal static string? CheckLiftTruck(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject LiftTruck => GetTemplate("LiftTruck");

    public TripleSprite LiftTrucks => GetViews("vehicles/lift-truck");

    public GameObject LiftTruckBox => GetTemplate("LiftTruckBox");

    /// <summary>
    /// Left and right share one picture, up and down the other.
    /// </summary>
    public Sprite? GetLiftTruckBoxPad(Direction direction)
        => GetSprite(direction.IsHorizontal() ? "objects/pallet" : "objects/pallet-down");
}

[Template("Entities/LiftTruck")]
internal sealed class LiftTruckTemplate() : EntityTemplate("vehicles/lift-truck-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        var body = root.GetChild("Body")!;
        // Hidden at first; LiftTruck shows the fork when it faces up.
        AddSprite(body, "Fork", "vehicles/lift-truck-fork").gameObject.At(0, 0.6f).Hidden();
        // Needs no offset here, as LiftTruck places it anew for each direction.
        AddSprite(body, "Led", "vehicles/warning-light").gameObject.Hidden();
    }
}

[Template("Entities/LiftTruckBox")]
internal sealed class LiftTruckBoxTemplate() : GoalVehicleTemplate("objects/pallet")
{
    /// <summary>
    /// The body itself is the pallet; the box on it stays hidden until a hit.
    /// </summary>
    protected override void AddParts(GameObject body) => AddPart(body, "Box", "objects/lift-box").Hidden();
}
