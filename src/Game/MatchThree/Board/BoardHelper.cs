using System;

namespace MatchThree;

/// <summary>The rules of falling. The board and the forecast of its refill share them.</summary>
public static class BoardHelper
{
    /// <summary>The next cell on the way down of what stands in this one: straight, else to the right, else to the left.</summary>
    public static T? FindFallTarget<T>(T[,] cells, T cell) where T : class, IDataCell
    {
        if (cells.GetDown(cell) is { IsEmpty: true } below && (!below.Excluded || HasRoomBehind(cells, below)))
            return below;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            if (cells.GetCellAt(cell.Row + 1, cell.Column + side) is { } beside && SafeForDiagJump(cells, beside))
                return beside;
        }
        return null;
    }

    /// <summary>A piece enters a hole only when it can leave it again.</summary>
    private static bool HasRoomBehind<T>(T[,] cells, T hole) where T : class, IDataCell
    {
        var room = 0;
        for (var row = hole.Row; cells.GetCellAt(row, hole.Column) is { } cell; row++)
        {
            if (cell.Excluded)
                room -= cell.IsEmpty ? 0 : 1;
            else if (cell.IsEmpty)
                room++;
            else if (!cell.ContentMovable)
                break;
        }
        return room > 0;
    }

    /// <summary>True for an empty cell that nothing will fall into from straight above.</summary>
    public static bool SafeForDiagJump<T>(T[,] cells, T cell) where T : class, IDataCell
    {
        if (!cell.IsEmpty || cell.Excluded)
            return false;
        for (var row = cell.Row - 1; row >= 0; row--)
        {
            if (!cells[row, cell.Column].IsEmpty)
                return !cells[row, cell.Column].ContentMovable;
        }
        return cells[0, cell.Column].Excluded;
    }

    /// <summary>Lets everything fall one cell. False when nothing could.</summary>
    public static bool PerformSimpleFall(SimpleCell[,] cells)
    {
        var hasMoved = false;
        for (var column = 0; column < cells.GetLength(1); column++)
        {
            for (var row = cells.GetLength(0) - 1; row >= 0; row--)
            {
                var cell = cells[row, column];
                if (!cell.ContentMovable || FindFallTarget(cells, cell) is not { } target)
                    continue;
                cell.TransferData(target);
                hasMoved = true;
            }
        }
        return hasMoved;
    }
}
