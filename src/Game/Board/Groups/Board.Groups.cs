using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>Groups of entities on neighbouring cells, and marks for whoever searches the board.</content>
public sealed partial class Board
{
    private readonly bool[,] _isVisitedCells = new bool[Configs.BoardMaxRow, Configs.BoardMaxColumn];

    /// <summary>
    /// A list for each group of 4-connected cells for which the selector gives an entity, in the reading order of their
    /// first cells.
    /// </summary>
    public List<LinkedEntityList> GetAllLinkedEntityLists(Func<Cell, Entity?> selector)
    {
        Array.Clear(_isVisitedCells);
        var lists = new List<LinkedEntityList>();
        for (var row = 0; row < _rows; row++)
        {
            for (var column = 0; column < _columns; column++)
            {
                LinkedEntityList? list = null;
                Fill(row, column, selector, ref list);
                if (list is not null)
                    lists.Add(list);
            }
        }
        return lists;
    }

    private void Fill(int row, int column, Func<Cell, Entity?> selector, ref LinkedEntityList? list)
    {
        if (row < 0 || column < 0 || row >= _rows || column >= _columns || _isVisitedCells[row, column])
            return;
        _isVisitedCells[row, column] = true;
        if (_cells[row, column] is not { } cell || selector(cell) is not { } entity)
            return;
        (list ??= LinkedEntityList.GetFromPool()).Add(entity);
        Fill(row, column - 1, selector, ref list);
        Fill(row - 1, column, selector, ref list);
        Fill(row, column + 1, selector, ref list);
        Fill(row + 1, column, selector, ref list);
    }

    /// <summary>Sets a rectangle, which must lie inside.</summary>
    public static void SetVisited(bool[,] cells, int row, int column, int rowCount, int columnCount)
    {
        for (var i = row; i < row + rowCount; i++)
        {
            for (var j = column; j < column + columnCount; j++)
                cells[i, j] = true;
        }
    }

    /// <summary>Clears what of a rectangle lies on the board.</summary>
    public void SetInvalid(bool[,] cells, int row, int column, int rowCount, int columnCount)
    {
        for (var i = Math.Max(row, 0); i < Math.Min(row + rowCount, _rows); i++)
        {
            for (var j = Math.Max(column, 0); j < Math.Min(column + columnCount, _columns); j++)
                cells[i, j] = false;
        }
    }
}
