using System;
using System.Collections.Generic;
using System.Numerics;

namespace Nimbril;

/// <content>
/// Questions about cells and places. The walks along a line end at a hole, or when the function answers true.
/// </content>
public sealed partial class Board
{
    private readonly Direction[] _neighbourDirs = [Direction.Left, Direction.Up, Direction.Right, Direction.Down];

    /// <summary>The place may lie outside; it then gives indices outside, and no cell.</summary>
    public Cell? GetCell(Vector3 worldPosition, out int row, out int column)
    {
        row = GetRow(worldPosition);
        column = (int)MathF.Floor((worldPosition.X - Left - float.Epsilon) / _cellSize);
        return GetCell(row, column);
    }

    public int GetRow(Vector3 worldPosition) => (int)MathF.Floor((Top - worldPosition.Y - float.Epsilon) / _cellSize);

    public float GetRowPosition(float row) => Top - (row + 0.5f) * _cellSize;

    /// <summary>In the board's own units.</summary>
    public Vector3 GetLocalPosition(int row, int column) => new(
        _unscaledCellSize * (2 * column - _columns + 1) / 2, _unscaledCellSize * (_rows - 2 * row - 1) / 2, 0);

    public Vector3 GetLocalPosition(Point point) => GetLocalPosition(point.row, point.column);

    public bool HasCell(int row, int column) => GetCell(row, column) is not null;

    public Car? GetCar(int row, int column) => GetCell(row, column)?.GetCar();

    public bool HasEntity(EntityType type, int row, int column) => GetCell(row, column)?.HasEntity(type) ?? false;

    public Entity? GetEntity(EntityType type, int row, int column) => GetCell(row, column)?.GetEntity(type);

    public List<Entity> GetEntities(EntityType type)
    {
        var entities = new List<Entity>();
        BrowseCells(cell =>
        {
            if (cell.GetEntity(type) is { } entity)
                entities.Add(entity);
            return true;
        });
        return entities;
    }

    public void GetAdjacentCells(Cell cell, out Cell? left, out Cell? up, out Cell? right, out Cell? down)
    {
        left = GetNeighbourCell(cell, Direction.Left);
        up = GetNeighbourCell(cell, Direction.Up);
        right = GetNeighbourCell(cell, Direction.Right);
        down = GetNeighbourCell(cell, Direction.Down);
    }

    /// <summary>From the place itself to the edge, beyond holes too.</summary>
    public List<Cell> GetCells(int row, int column, Direction direction)
    {
        var cells = new List<Cell>();
        if (direction == Direction.None)
            return cells;
        for (; row >= 0 && column >= 0 && row < _rows && column < _columns; direction.Move(ref row, ref column))
        {
            if (_cells[row, column] is { } cell)
                cells.Add(cell);
        }
        return cells;
    }

    public void BrowseLeftCells(Cell cell, Func<Cell, bool> func) => BrowseNextCells(cell, Direction.Left, func);

    public void BrowseUpCells(Cell cell, Func<Cell, bool> func) => BrowseNextCells(cell, Direction.Up, func);

    public void BrowseRightCells(Cell cell, Func<Cell, bool> func) => BrowseNextCells(cell, Direction.Right, func);

    public void BrowseDownCells(Cell cell, Func<Cell, bool> func) => BrowseNextCells(cell, Direction.Down, func);

    public void BrowseNextCells(Cell cell, Direction direction, Func<Cell, bool> func)
    {
        for (var next = GetNeighbourCell(cell, direction); next is not null && !func(next); next = GetNeighbourCell(next, direction))
        {
        }
    }

    /// <summary>The four neighbours in a new order each time; ends when the function answers false.</summary>
    public void BrowseRandomNeighbourCells(Cell cell, Func<Cell, bool> func)
    {
        _neighbourDirs.Swap();
        foreach (var direction in _neighbourDirs)
        {
            if (GetNeighbourCell(cell, direction) is { } neighbour && !func(neighbour))
                return;
        }
    }

    public Vector3 GetCenterPosition(int row1, int column1, int row2, int column2)
        => (_cells[row1, column1]!.Position + _cells[row2, column2]!.Position) / 2 * new Vector3(1, 1, 0);

    public static float GetDistance(Cell startCell, Cell endCell) => Vector3.Distance(startCell.Position, endCell.Position);

    public static bool IsHorizontal(IReadOnlyList<Car> cars) => IsLine(cars, static cell => cell.Row);

    public static bool IsVertical(IReadOnlyList<Car> cars) => IsLine(cars, static cell => cell.Column);

    private static bool IsLine(IReadOnlyList<Car> cars, Func<Cell, int> getLine)
    {
        for (var i = 1; i < cars.Count; i++)
        {
            if (getLine(cars[i].Cell!) != getLine(cars[0].Cell!))
                return false;
        }
        return cars.Count > 1;
    }

    public bool HasLeftDeployers => HasDeployers(0, isColumn: true);

    public bool HasRightDeployers => HasDeployers(_columns - 1, isColumn: true);

    public bool HasTopDeployers => HasDeployers(0, isColumn: false);

    public bool HasBottomDeployers => HasDeployers(_rows - 1, isColumn: false);

    /// <summary>Corners don't count.</summary>
    private bool HasDeployers(int line, bool isColumn)
    {
        for (var i = 1; i < (isColumn ? _rows : _columns) - 1; i++)
        {
            if ((isColumn ? GetCell(i, line) : GetCell(line, i)) is { HasDeployer: true })
                return true;
        }
        return false;
    }
}
