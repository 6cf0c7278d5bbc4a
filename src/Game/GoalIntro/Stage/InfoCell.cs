using System.Numerics;

namespace Nimbril;

/// <summary>A place of the demonstration board; all on it draws over the played one.</summary>
public sealed class InfoCell(int row, int column, Vector3 position) : BaseCell(0, row, column, position)
{
    /// <summary>Several may wait in one layer for their turn. The cell then knows only the last.</summary>
    public override void Add(Entity entity)
    {
        if (GetEntity(held => held.Layer == entity.Layer) is { } earlier)
            Remove(earlier);
        Add(entity, SortingOrders.InfoStart);
        entity.InfoCell = this;
    }
}
