/*
 * Builds a flowerpot from its template, both for direct callers and for a level token, and fetches
 * the flower picture in the paint that belongs to a colour.
 */
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Flowerpot CreateFlowerpot(int row, int column) => CreateEntity<Flowerpot>(EntityFactory.Instance!.Flowerpot, row, column);
}

public sealed partial class Board
{
    [TokenReader(EntityType.Flowerpot)]
    internal Entity? ReadFlowerpot(int row, int column) => CreateFlowerpot(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject Flowerpot => GetTemplate("Flowerpot");

    public Sprite? GetFlower(EntityColor color) => GetSprite("objects/flower", GetPaint(color));
}
