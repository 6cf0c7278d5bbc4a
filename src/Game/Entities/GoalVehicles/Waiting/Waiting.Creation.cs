using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public FireTruck CreateFireTruck(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<FireTruck>(EntityFactory.Instance!.FireTruck, row, column, direction, isInfo);

    public BatteryCar CreateBatteryCar(int row, int column, Direction direction, bool isInfo)
        => CreateVehicle<BatteryCar>(EntityFactory.Instance!.BatteryCar, row, column, direction, isInfo);

    public virtual PickupTruck CreatePickupTruck(int row, int column, EntityColor color, Direction direction, bool isInfo)
        => CreateEntity<PickupTruck>(EntityFactory.Instance!.PickupTruck, row, column, truck => truck.Construct(color, direction, isInfo));

    public CommodityTruck CreateCommodityTruck(int row, int column, Direction direction, bool isInfo)
        => CreateEntity<CommodityTruck>(EntityFactory.Instance!.CommodityTruck, row, column, truck => truck.Construct(direction, isInfo));

    public VehiclePart CreateCommodityTruckBox(int row, int column)
        => CreateEntity<VehiclePart>(EntityFactory.Instance!.CommodityTruckBox, row, column,
            static box => box.Construct(EntityType.CommodityTruckBox, EntityColor.None));
}

public sealed partial class Board
{
    public override PickupTruck CreatePickupTruck(int row, int column, EntityColor color, Direction direction, bool isInfo)
    {
        AddColor(color);
        return base.CreatePickupTruck(row, column, color, direction, isInfo);
    }

    [Kind(EntityType.FireTruck, Goal = TargetType.HelpFireTruck, Character = "firefighter")]
    internal Entity? ReadFireTruck(int row, int column) => CreateFireTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.BatteryCar, Goal = TargetType.HelpBatteryCar)]
    internal Entity? ReadBatteryCar(int row, int column) => CreateBatteryCar(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.PickupTruck, Goal = TargetType.HelpPickupTruck)]
    internal Entity? ReadPickupTruck(int row, int column)
    {
        LevelData.GetColorDirection(_params, out var color, out var direction);
        return CreatePickupTruck(row, column, Swap(color), direction, isInfo: false);
    }

    [Kind(EntityType.CommodityTruck, Goal = TargetType.HelpCommodityTruck)]
    internal Entity? ReadCommodityTruck(int row, int column)
        => CreateCommodityTruck(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.CommodityTruckBox)]
    internal Entity? ReadCommodityTruckBox(int row, int column) => CreateCommodityTruckBox(row, column);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.FireTruck)]
    [TokenCheck(EntityType.BatteryCar)]
    [TokenCheck(EntityType.PickupTruck)]
    [TokenCheck(EntityType.CommodityTruck)]
    internal static string? CheckWaitingVehicle(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject FireTruck => GetTemplate("FireTruck");

    public TripleSprite FireTruckLv1s => GetViews("vehicles/fire-truck-broken");

    public TripleSprite FireTruckLv2s => GetViews("vehicles/fire-truck");

    public GameObject BatteryCar => GetTemplate("BatteryCar");

    public TripleSprite BatteryCars => GetViews("vehicles/battery-car");

    public GameObject PickupTruck => GetTemplate("PickupTruck");

    public TripleSprite PickupTrucks => GetViews("vehicles/pickup-truck");

    /// <summary>On the truck and in its cloud; it looks the same from all sides.</summary>
    public Sprite? GetPickupTruckBox(EntityColor color) => GetSprite("vehicles/pickup-box", GetPaint(color) ?? "none");

    public GameObject CommodityTruck => GetTemplate("CommodityTruck");

    public TripleSprite CommodityTrucks => GetViews("vehicles/lorry");

    public GameObject CommodityTruckBox => GetTemplate("CommodityTruckBox");
}
