using System.Numerics;

namespace Nimbril;

/// <summary>A place of the demonstration board; all on it draws over the played one.</summary>
public sealed class InfoCell(int row, int column, Vector3 position) : BaseCell(0, row, column, position)
{
    public override void Add(Entity entity)
    {
        Add(entity, SortingOrders.InfoStart);
        entity.InfoCell = this;
    }
}
