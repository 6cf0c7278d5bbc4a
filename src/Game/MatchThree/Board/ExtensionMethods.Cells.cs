using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

/// <content>Cells, and the way from one to the next.</content>
public static partial class ExtensionMethods
{
    /// <summary>Null outside the grid.</summary>
    public static T? GetCellAt<T>(this T[,] cells, int row, int column) where T : class, IDataCell
        => row >= 0 && row < cells.GetLength(0) && column >= 0 && column < cells.GetLength(1) ? cells[row, column] : null;

    public static T? OffSetCell<T>(this T[,] cells, T cell, Direction direction, int steps = 1) where T : class, IDataCell
    {
        var (rows, columns) = direction.ToStep();
        return cells.GetCellAt(cell.Row + rows * steps, cell.Column + columns * steps);
    }

    public static T? GetLeft<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Left, offSet);

    public static T? GetRight<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Right, offSet);

    public static T? GetUp<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Up, offSet);

    public static T? GetDown<T>(this T[,] cells, T cell, int offSet = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, Direction.Down, offSet);

    public static ItemType OffsetType<T>(this T[,] cells, T cell, Direction direction, int steps = 1) where T : class, IDataCell
        => cells.OffSetCell(cell, direction, steps).GetTypeSafe();

    public static ItemType GetTypeSafe(this IDataCell? cell) => cell?.Type ?? ItemType.None;

    public static bool HasMatchable(this Cell? cell) => cell?.MatchableItem is not null;

    /// <summary>With its neighbour in that direction. False, and nothing changes, when one of the two is empty or missing.</summary>
    public static bool SwapItem(this SimpleCell[,] cells, SimpleCell cell, Direction direction, out SimpleCell? target)
    {
        target = cells.OffSetCell(cell, direction);
        if (cell.IsEmpty || target is not { IsEmpty: false })
            return false;
        cell.SwapData(target);
        return true;
    }

    /// <summary>Those near the most obstacles first.</summary>
    public static List<SimpleCell> SortPiority(this List<SimpleCell> cells)
        => [.. cells.OrderByDescending(static cell => cell.PriorityIndex)];

    /// <summary>Row by row.</summary>
    public static List<T> ToList<T>(this T[,] cells)
    {
        var list = new List<T>(cells.Length);
        foreach (var cell in cells)
            list.Add(cell);
        return list;
    }
}
