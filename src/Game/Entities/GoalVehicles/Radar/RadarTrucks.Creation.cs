using System;
using System.Linq;
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public RadarTruck CreateRadarTruck(int row, int column, Direction direction, bool isInfo)
        => CreateEntity<RadarTruck>(EntityFactory.Instance!.RadarTruck, row, column, truck => truck.Construct(direction, isInfo));

    public RadarTruck2 CreateRadarTruck2(int row, int column, Direction direction, bool isInfo)
        => CreateEntity<RadarTruck2>(EntityFactory.Instance!.RadarTruck2, row, column, truck => truck.Construct(direction, isInfo));
}

public sealed partial class Board
{
    [Kind(EntityType.RadarTruck, Goal = TargetType.HelpRadarTruck, Icon = "icons/goal-radar-truck")]
    internal Entity? ReadRadarTruck(int row, int column) => CreateRadarTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.RadarTruck2, Goal = TargetType.HelpRadarTruck2, Icon = "icons/goal-relay-truck")]
    internal Entity? ReadRadarTruck2(int row, int column) => CreateRadarTruck2(row, column, LevelData.GetDirection(_params), isInfo: false);

    /// <summary>Staged moves for some vehicles alone, each of which looks at its lane before any of them starts.</summary>
    internal SequenceMoveController CreateMoveController(Func<Vehicle, bool> accept)
    {
        var controller = new SequenceMoveController();
        controller.Construct(_cells, accept, isCheckForMove: true);
        return controller;
    }
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.RadarTruck)]
    [TokenCheck(EntityType.RadarTruck2)]
    internal static string? CheckRadarTruck(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject RadarTruck => GetTemplate("RadarTruck");

    public TripleSprite RadarTrucks => GetViews("vehicles/radar-truck");

    /// <summary>A full turn; its second half is the first one backwards, to be mirrored.</summary>
    public Sprite?[] RadarPans
        => [.. Enumerable.Range(0, 10).Select(static index => GetLevelSprite("vehicles/radar", 6 - Math.Abs(index - 5), 6))];

    public GameObject RadarTruck2 => GetTemplate("RadarTruck2");

    public TripleSprite RadarTruck2s => GetViews("vehicles/relay-truck");

    public Sprite? RadarTruck2Dish => GetSprite("vehicles/relay-dish");
}

[Template("Entities/RadarTruck")]
internal sealed class RadarTruckTemplate() : GoalVehicleTemplate("vehicles/radar-truck-right")
{
    protected override void AddParts(GameObject body)
        => AddPart(AddPart(body, "Radar", "vehicles/radar-post", order: 2).At(-0.25f, 0.45f), "Pan", "vehicles/radar-2", order: 3);
}

/// <summary>Only the body is drawn as one: the lightning lies over the whole board.</summary>
[Template("Entities/RadarTruck2")]
internal sealed class RadarTruck2Template() : EntityTemplate("vehicles/relay-truck-right")
{
    public override void Build(GameObject root)
    {
        base.Build(root);
        var body = root.GetChild("Body")!.With<SortingGroup>();
        AddSprite(body, "Mast", "vehicles/relay-aerial", order: 1).gameObject.At(-0.24f, 0.36f).Child("Tip").At(0, 0.22f);
    }
}
