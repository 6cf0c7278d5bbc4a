using Engine;

namespace Nimbril;

/// <summary>An entity of a group on neighbouring cells. Nodes are reused while a level lasts.</summary>
public sealed class LinkedEntity : Link4<Entity>
{
    private static readonly PerGame<Pool<LinkedEntity>> _pool = new(() => new Pool<LinkedEntity>(10));

    private Cell? _cell;

    public Entity Entity => Data!;

    /// <summary>Where the entity stood when it was added.</summary>
    public Cell Cell => _cell!;

    public void Construct(Entity entity)
    {
        Data = entity;
        _cell = entity.Cell;
    }

    public bool Link(LinkedEntity other)
    {
        switch (other.Cell.Row - Cell.Row, other.Cell.Column - Cell.Column)
        {
            case (0, -1): LinkLeft(other); return true;
            case (0, 1): LinkRight(other); return true;
            case (-1, 0): LinkUp(other); return true;
            case (1, 0): LinkDown(other); return true;
            default: return false;
        }
    }

    public static LinkedEntity GetFromPool() => _pool.Value.Get();

    public void ReturnToPool()
    {
        Clear();
        _pool.Value.Return(this);
    }

    public static void ClearPool() => _pool.Value.Clear();
}
