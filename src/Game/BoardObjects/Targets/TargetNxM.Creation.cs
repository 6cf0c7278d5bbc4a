using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Bench CreateBench(int row, int column, Direction direction, bool isInfo)
    {
        var bench = CreateEntity<Bench>(EntityFactory.Instance!.Bench, row, column);
        bench.Construct(direction, isInfo);
        return bench;
    }

    public Fountain CreateFountain(int row, int column, bool isInfo)
    {
        var fountain = CreateEntity<Fountain>(EntityFactory.Instance!.Fountain, row, column);
        fountain.Construct(isInfo);
        return fountain;
    }

    public Fountain1x2 CreateFountain1x2(int row, int column, bool isHorizontal, bool isInfo)
    {
        var fountain = CreateEntity<Fountain1x2>(EntityFactory.Instance!.Fountain1x2, row, column);
        fountain.Construct(isHorizontal, isInfo);
        return fountain;
    }
}

public sealed partial class Board
{
    [Kind(EntityType.Bench, Goal = TargetType.CollectBench, Icon = "icons/goal-bench")]
    internal Entity? ReadBench(int row, int column) => CreateBench(row, column, LevelData.GetDirection(_params), isInfo: false);

    [Kind(EntityType.Fountain, Goal = TargetType.CollectFountain)]
    internal Entity? ReadFountain(int row, int column) => CreateFountain(row, column, isInfo: false);

    [Kind(EntityType.Fountain1x2, Goal = TargetType.CollectFountain1x2)]
    internal Entity? ReadFountain1x2(int row, int column) => CreateFountain1x2(row, column, IsHorizontal(), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject Bench => GetTemplate("Bench");

    /// <summary>It lies across the way that it faces.</summary>
    public Sprite? GetBench(int level, Direction direction)
        => GetLevelSprite(direction.IsHorizontal() ? "objects/bench-down" : "objects/bench", level, 3);

    public GameObject Fountain => GetTemplate("Fountain");

    public Sprite? GetFountain(int level) => GetLevelSprite("objects/fountain", level, 4);

    public GameObject Fountain1x2 => GetTemplate("Fountain1x2");

    public Sprite? GetFountain1x2(int level, bool isHorizontal)
        => GetLevelSprite(isHorizontal ? "objects/pool" : "objects/pool-down", level, 2);
}
