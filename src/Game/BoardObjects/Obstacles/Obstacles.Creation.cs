using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public virtual TrafficCone CreateTrafficCone(int row, int column, int level, EntityColor color)
    {
        var cone = CreateEntity<TrafficCone>(EntityFactory.Instance!.TrafficCone, row, column);
        cone.Construct(level, color);
        return cone;
    }

    public virtual DoubleTrafficCone CreateDoubleTrafficCone(int row, int column, EntityColor color1, EntityColor color2)
    {
        var cone = CreateEntity<DoubleTrafficCone>(EntityFactory.Instance!.DoubleTrafficCone, row, column);
        cone.Construct(color1, color2);
        return cone;
    }

    public ConcreteBarrier CreateConcreteBarrier(int row, int column, bool isHorizontal)
    {
        var barrier = CreateEntity<ConcreteBarrier>(EntityFactory.Instance!.ConcreteBarrier, row, column);
        barrier.Construct(isHorizontal);
        return barrier;
    }

    public RoadBlock CreateRoadBlock(int row, int column)
    {
        var block = CreateEntity<RoadBlock>(EntityFactory.Instance!.RoadBlock, row, column);
        block.Construct();
        return block;
    }

    public Obstacle1x2 CreateObstacle1x2(int row, int column, bool isHorizontal)
    {
        var obstacle = CreateEntity<Obstacle1x2>(EntityFactory.Instance!.Obstacle1x2, row, column);
        obstacle.Construct(isHorizontal);
        return obstacle;
    }

    public TrafficConeTray CreateTrafficConeTray(int row, int column, int length, bool horizontal)
    {
        var tray = CreateEntityController<TrafficConeTray>(EntityFactory.Instance!.TrafficConeTray);
        tray.Construct(_cells, row, column, length, horizontal);
        return tray;
    }
}

public sealed partial class Board
{
    public override TrafficCone CreateTrafficCone(int row, int column, int level, EntityColor color)
    {
        AddColor(color);
        return base.CreateTrafficCone(row, column, level, color);
    }

    public override DoubleTrafficCone CreateDoubleTrafficCone(int row, int column, EntityColor color1, EntityColor color2)
    {
        AddColor(color1);
        AddColor(color2);
        return base.CreateDoubleTrafficCone(row, column, color1, color2);
    }

    [Kind(EntityType.TrafficCone)]
    internal Entity? ReadTrafficCone(int row, int column)
    {
        LevelData.GetLevelColor(_params, out var level, out var color);
        return CreateTrafficCone(row, column, level, Swap(color));
    }

    /// <summary>Two of the same colour are one cone for two hits.</summary>
    [Kind(EntityType.DoubleTrafficCone)]
    internal Entity? ReadDoubleTrafficCone(int row, int column)
    {
        LevelData.GetColorColor(_params, out var color1, out var color2);
        return color1 == color2
            ? CreateTrafficCone(row, column, 2, Swap(color1))
            : CreateDoubleTrafficCone(row, column, Swap(color1), Swap(color2));
    }

    [Kind(EntityType.ConcreteBarrier)]
    internal Entity? ReadConcreteBarrier(int row, int column) => CreateConcreteBarrier(row, column, IsHorizontal());

    [Kind(EntityType.RoadBlock)]
    internal Entity? ReadRoadBlock(int row, int column) => CreateRoadBlock(row, column);

    [Kind(EntityType.Obstacle1x2)]
    internal Entity? ReadObstacle1x2(int row, int column) => CreateObstacle1x2(row, column, IsHorizontal());

    [Kind(EntityType.TrafficConeTray)]
    internal Entity? ReadTrafficConeTray(int row, int column)
    {
        LevelData.GetIntBool(_params, out var length, out var horizontal);
        CreateTrafficConeTray(row, column, length, horizontal);
        return null;
    }

    /// <summary>What the token says, and it lies flat when it says nothing.</summary>
    private bool IsHorizontal() => LevelData.GetBool(_params, _createEntityParams.ParamCount, defaultValue: true);
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.TrafficConeTray)]
    internal string? CheckTrafficConeTray(int row, int column, int[] numbers)
    {
        GetIntBool(numbers, out var length, out var horizontal);
        if (length < 1)
            return "has no length";
        return HasArea(row, column, horizontal ? 1 : length, horizontal ? length : 1) ? null : "reaches off the board";
    }
}

public sealed partial class EntityFactory
{
    public GameObject TrafficCone => GetTemplate("TrafficCone");

    public GameObject DoubleTrafficCone => GetTemplate("DoubleTrafficCone");

    public GameObject ConcreteBarrier => GetTemplate("ConcreteBarrier");

    public GameObject RoadBlock => GetTemplate("RoadBlock");

    public GameObject Obstacle1x2 => GetTemplate("Obstacle1x2");

    public GameObject TrafficConeTray => GetTemplate("TrafficConeTray");

    public GameObject TrafficConeItem => GetTemplate("TrafficConeItem");

    public Sprite? GetTrafficConeSprite(int level, EntityColor color)
        => GetSprite(level switch { <= 1 => "objects/cone", 2 => "objects/cone-2", _ => "objects/cone-3" }, GetPaint(color));

    public Sprite? GetDoubleTrafficCone(EntityColor color) => GetSprite("objects/cone-small", GetPaint(color));

    public Sprite? GetConcreteBarrier(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/concrete-barrier" : "objects/concrete-barrier-down", level, 3);

    public Sprite? GetRoadBlock(int level) => GetLevelSprite("objects/road-block", level, 3);

    public Sprite? GetObstacle1x2(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/logs" : "objects/logs-down", level, 2);
}
