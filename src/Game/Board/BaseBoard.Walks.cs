using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>Walks over cells. Holes are skipped, and a function ends its walk by answering false.</content>
public abstract partial class BaseBoard<TCell>
{
    public void BrowseCells(Func<TCell, bool> continueFunc)
    {
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                if (_cells[row, column] is { } cell && !continueFunc(cell))
                    return;
            }
        }
    }

    /// <summary>Along a row or a column, both ends included; nothing for any other pair of places.</summary>
    public void BrowseCells(int row1, int column1, int row2, int column2, bool isSkipFirst, bool isSkipLast, Callback<TCell> callback)
    {
        if (row1 != row2 && column1 != column2)
            return;
        var length = Math.Max(Math.Abs(row2 - row1), Math.Abs(column2 - column1));
        if (length == 0 && (isSkipFirst || isSkipLast))
            return;
        var (rowStep, columnStep) = (Math.Sign(row2 - row1), Math.Sign(column2 - column1));
        for (var i = isSkipFirst ? 1 : 0; i <= (isSkipLast ? length - 1 : length); i++)
        {
            if (GetCell(row1 + i * rowStep, column1 + i * columnStep) is { } cell)
                callback(cell);
        }
    }

    /// <summary>From point to point, each place of the way once; a loop of three or more also goes back to the first.</summary>
    public void BrowseCells(IReadOnlyList<Point> points, bool isLoop, Callback<TCell> callback)
    {
        for (var i = 0; i < points.Count; i++)
        {
            var from = points[Math.Max(i - 1, 0)];
            BrowseCells(from.row, from.column, points[i].row, points[i].column, isSkipFirst: i > 0, isSkipLast: false, callback);
        }
        if (isLoop && points.Count > 2)
            BrowseCells(points[^1].row, points[^1].column, points[0].row, points[0].column, isSkipFirst: true, isSkipLast: true, callback);
    }

    /// <summary>The ring of a rectangle, each of its places once.</summary>
    public void BrowseCells(int row, int column, int width, int height, bool isClockwise, Callback<TCell> callback)
    {
        ReadOnlySpan<Direction> sides = isClockwise
            ? [Direction.Right, Direction.Down, Direction.Left, Direction.Up]
            : [Direction.Down, Direction.Right, Direction.Up, Direction.Left];
        foreach (var side in sides)
        {
            for (var left = (side.IsHorizontal() ? width : height) - 1; left > 0; left--)
            {
                if (GetCell(row, column) is { } cell)
                    callback(cell);
                side.Move(ref row, ref column);
            }
        }
    }

    /// <summary>Up to <paramref name="count"/> cells beyond the place; ends also at a hole.</summary>
    public void BrowseCells(int row, int column, Direction direction, int count, Func<TCell, bool> accept)
    {
        for (var cell = GetNeighbourCell(row, column, direction); cell is not null && count > 0; count--)
        {
            if (!accept(cell))
                return;
            cell = GetNeighbourCell(cell, direction);
        }
    }

    /// <summary>Every place up to the edge; holes come as null.</summary>
    public void BrowseCells(TCell cell, Direction direction, Func<TCell?, bool> func)
    {
        var (row, column) = (cell.Row, cell.Column);
        while (Step(direction, ref row, ref column))
        {
            if (!func(_cells[row, column]))
                return;
        }
    }

    /// <summary>One place on; false at the edge, and at once without a direction.</summary>
    private bool Step(Direction direction, ref int row, ref int column)
    {
        if (direction == Direction.None)
            return false;
        direction.Move(ref row, ref column);
        return row >= 0 && column >= 0 && row < _rows && column < _columns;
    }

    public void BrowseNeighbourCells(TCell cell, Func<TCell, Direction, bool> func) => BrowseNeighbourCells(cell.Row, cell.Column, func);

    public void BrowseNeighbourCells(int row, int column, Func<TCell, Direction, bool> func)
        => BrowseNeighbourCells(row, column, Direction.Left, func);

    public void BrowseNeighbourCells(TCell cell, Direction direction, Func<TCell, Direction, bool> func)
        => BrowseNeighbourCells(cell.Row, cell.Column, direction, func);

    /// <summary>Clockwise, from the given direction on.</summary>
    public void BrowseNeighbourCells(int row, int column, Direction direction, Func<TCell, Direction, bool> func)
    {
        for (var i = 0; i < 4; i++, direction = direction.GetRight())
        {
            if (GetNeighbourCell(row, column, direction) is { } neighbour && !func(neighbour, direction))
                return;
        }
    }

    public void Browse8Cells(TCell cell, Callback<TCell> callback) => Browse8Cells(cell, neighbour =>
    {
        callback(neighbour);
        return true;
    });

    public void Browse8Cells(TCell cell, Func<TCell, bool> func)
    {
        for (var row = cell.Row - 1; row <= cell.Row + 1; row++)
        {
            for (var column = cell.Column - 1; column <= cell.Column + 1; column++)
            {
                if (!cell.IsAt(row, column) && GetCell(row, column) is { } neighbour && !func(neighbour))
                    return;
            }
        }
    }
}
