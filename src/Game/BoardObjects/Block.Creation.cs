using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Block CreateBlock(int row, int column) => CreateEntity<Block>(EntityFactory.Instance!.Block, row, column, hasOffset: true);
}

public sealed partial class Board
{
    [Kind(EntityType.Block)]
    internal Entity? ReadBlock(int row, int column) => CreateBlock(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject Block => EventAssetBundle.CurbstonePrefab ?? GetTemplate("Block");
}
