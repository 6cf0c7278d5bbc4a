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
    [TokenReader(EntityType.Bench)]
    internal Entity? ReadBench(int row, int column) => CreateBench(row, column, LevelData.GetDirection(_params), isInfo: false);

    [TokenReader(EntityType.Fountain)]
    internal Entity? ReadFountain(int row, int column) => CreateFountain(row, column, isInfo: false);

    [TokenReader(EntityType.Fountain1x2)]
    internal Entity? ReadFountain1x2(int row, int column) => CreateFountain1x2(row, column, IsHorizontal(), isInfo: false);
}
