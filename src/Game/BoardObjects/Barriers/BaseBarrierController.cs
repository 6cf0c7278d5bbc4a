using Engine;

namespace Nimbril;

/// <summary>A head cell and a straight run of cells beyond it, drawn as one thing. It stands at the head.</summary>
public abstract class BaseBarrierController : Component
{
    private BaseCell?[,] _cells = null!;

    public Direction Direction { get; private set; }

    /// <summary>Each kind says what it counts.</summary>
    public int Length { get; protected set; }

    public BaseBarrier Head { get; private set; } = null!;

    /// <summary>One that points down is drawn over the rows that it crosses.</summary>
    protected int DownwardOrder => Direction == Direction.Down ? Length * SortingOrders.ObjectStep : 0;

    /// <summary>Puts the head into its cell.</summary>
    protected void Construct<T>(BaseCell?[,] cells, int row, int column, Direction direction, int length) where T : BaseBarrier, new()
    {
        (_cells, Direction, Length) = (cells, direction, length);
        var cell = cells[row, column]!;
        transform.Position = cell.Position;
        Head = gameObject.AddComponent<T>();
        Head.Construct(this, isHead: true);
        Head.Set(row, column);
        Head.InfoOnly = cell is InfoCell;
        cell.Add(Head);
    }

    /// <summary>The cells beyond the head, the nearest first; null for a hole.</summary>
    protected BaseCell?[] GetBodyCells(int count) => BoardHelper.GetCells(_cells, Head.Row, Head.Column, Direction, count + 1)[1..];

    /// <summary>On an object of its own, so that a cover over one cell doesn't hide the whole barrier.</summary>
    protected T AddBody<T>(BaseCell? cell) where T : BaseBarrier, new()
    {
        var body = gameObject.Child("Piece").AddComponent<T>();
        body.Construct(this, isHead: false);
        body.transform.Position = cell?.Position ?? transform.Position;
        cell?.Add(body);
        return body;
    }

    public virtual void SetSortingOrder(int order) => GetComponent<SortingGroup>()!.SortingOrder = order + DownwardOrder;

    /// <summary>A hit of this many segments; all of them when below 0. Returns how long the board waits, or -1.</summary>
    public abstract float OnDamaged(int damage);
}
