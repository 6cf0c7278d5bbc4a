using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// A rectangle of places, each a cell or a hole. Row 0 is at the top, column 0 at the left; the object's position is
/// the centre. A hole is like the edge for whoever looks up, walks or drives.
/// </summary>
public abstract partial class BaseBoard<TCell> : Component, IBoard where TCell : BaseCell
{
    protected TCell?[,] _cells = new TCell?[0, 0];
    protected int _rows;
    protected int _columns;
    protected float _cellSize = Configs.BoardCellSize;
    protected float _unscaledCellSize = Configs.BoardCellSize;
    protected float _width;
    protected float _height;

    public virtual int RowCount => _rows;

    public virtual int ColumnCount => _columns;

    public virtual float UnscaledCellSize => _unscaledCellSize;

    public virtual float CellSize => _cellSize;

    public float CellScale => _cellSize / _unscaledCellSize;

    public float Width => _width;

    public float Height => _height;

    public float Left => transform.Position.X - _width / 2;

    public float Right => transform.Position.X + _width / 2;

    public float Bottom => transform.Position.Y - _height / 2;

    public float Top => transform.Position.Y + _height / 2;

    public TCell? GetCell(int row, int column)
        => row < 0 || column < 0 || row > _rows - 1 || column > _columns - 1 ? null : _cells[row, column];

    public TCell? GetCell(Point point) => GetCell(point.row, point.column);

    public virtual ICell? GetICell(int row, int column) => GetCell(row, column);

    public TCell? GetNeighbourCell(TCell cell, Direction direction) => GetNeighbourCell(cell.Row, cell.Column, direction);

    public TCell? GetNeighbourCell(int row, int column, Direction direction)
    {
        if (direction == Direction.None)
            return null;
        direction.Move(ref row, ref column);
        return GetCell(row, column);
    }

    /// <summary>Also for a hole and for places beyond the edge.</summary>
    public virtual Vector3 GetCellPosition(int row, int column) => GetCell(row, column)?.Position
        ?? new Vector3(Left + (column + 0.5f) * _cellSize, Top - (row + 0.5f) * _cellSize, 0);

    /// <summary>Brings the entity to the cell, which must exist, and puts it in.</summary>
    public void Add(int row, int column, Entity entity)
    {
        var cell = _cells[row, column]!;
        entity.transform.Position = cell.Position;
        cell.Add(entity);
    }

    /// <summary>Shifts the object by the template's own place.</summary>
    public static void AddOffset(GameObject objectToMove, GameObject template)
    {
        var offset = template.transform.LocalPosition;
        objectToMove.transform.Position += new Vector3(offset.X, offset.Y, 0);
    }

    /// <summary>Puts it in without moving it; nothing happens at a hole.</summary>
    public virtual void AddEntity(int row, int column, Entity entity) => GetCell(row, column)?.Add(entity);

    public virtual bool SwapColor(ref EntityColor color) => false;

    public virtual void AddColor(EntityColor color) { }

    public static Direction GetDirection(TCell startCell, TCell endCell) => startCell.GetDirectionTo(endCell);

    /// <summary>Where a vehicle is that has driven on for some cells.</summary>
    public Vector3 GetExitPosition(Vector3 endPosition, Direction direction, int cellCount, float deltaCellFactor)
        => endPosition + direction.GetDeltaPosition((cellCount + deltaCellFactor) * _cellSize);
}
