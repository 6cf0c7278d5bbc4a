using System.Linq;
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public RaceCar CreateRaceCar(int row, int column, Path path, bool isInfo)
        => CreatePathVehicle<RaceCar>(EntityFactory.Instance!.RaceCar, row, column, path, isInfo);

    public Bus CreateBus(int row, int column, Path path, bool isInfo)
        => CreatePathVehicle<Bus>(EntityFactory.Instance!.Bus, row, column, path, isInfo);

    public BusStation CreateBusStation(int row, int column) => CreateEntity<BusStation>(EntityFactory.Instance!.BusStation, row, column);

    private T CreatePathVehicle<T>(GameObject template, int row, int column, Path path, bool isInfo) where T : PathVehicle, new()
    {
        var vehicle = CreateEntity<T>(template, row, column);
        vehicle.Construct(path, isInfo);
        return vehicle;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.RaceCar, Goal = TargetType.HelpRaceCar)]
    internal Entity? ReadRaceCar(int row, int column)
        => GetPath(EntityType.RaceCar, RaceCar.Count, row, column) is { } path ? CreateRaceCar(row, column, path, isInfo: false) : null;

    [Kind(EntityType.Bus, Goal = TargetType.HelpBus)]
    internal Entity? ReadBus(int row, int column)
        => GetPath(EntityType.Bus, Bus.Count, row, column) is { } path ? CreateBus(row, column, path, isInfo: false) : null;

    /// <summary>Paths are known only while the level loads.</summary>
    private Path? GetPath(EntityType type, int index, int row, int column) => _levelData?.GetPath(type, index, row, column);
}

public sealed partial class LevelData
{
    /// <summary>The path of a kind's n-th vehicle; null when there is none, or it doesn't lead on from the vehicle's cell.</summary>
    internal Path? GetPath(EntityType type, int index, int row, int column)
    {
        var paths = type switch
        {
            EntityType.RaceCar => RaceCarPaths,
            EntityType.Bus => BusPaths,
            EntityType.Tram => TramPaths,
            _ => TrainPath is null ? [] : [TrainPath],
        };
        return index < paths.Count && paths[index].GetDirection(row, column) != Direction.None ? paths[index] : null;
    }

    /// <summary>The same for the token in a cell: the tokens of its kind before it take the paths before its own.</summary>
    private Path? GetPath(EntityType type, int row, int column)
    {
        var index = Cells.Cast<string?>().Take(row * Cells.GetLength(1) + column).SelectMany(GetKinds).Count(kind => kind == type);
        return GetPath(type, index, row, column);
    }

    [TokenCheck(EntityType.RaceCar)]
    [TokenCheck(EntityType.Bus)]
    internal string? CheckPathVehicle(int row, int column, int[] numbers)
        => GetPath(GetEntityType(numbers), row, column) is null ? "stands on no path of its own that leads on" : null;
}

public sealed partial class EntityFactory
{
    public GameObject RaceCar => GetTemplate("RaceCar");

    public TripleSprite RaceCars => GetViews("vehicles/race-car");

    /// <summary>A drawing of its own: a mirror would turn its number round.</summary>
    public Sprite? RaceCarLeft => GetSprite("vehicles/race-car-left");

    public GameObject RaceCarRoad => GetTemplate("RaceCarRoad");

    public GameObject Bus => GetTemplate("Bus");

    public TripleSprite Buses => GetViews("vehicles/bus");

    public GameObject BusRoad => GetTemplate("BusRoad");

    public GameObject BusStation => GetTemplate("BusStation");
}
