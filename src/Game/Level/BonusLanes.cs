using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Finds deployers from which cars would cross what is worth a bonus; at most one car drives along a row or column.</summary>
internal sealed class BonusLanes(Board board)
{
    /// <summary>The cells that still want a car.</summary>
    private readonly bool[,] _damageableCells = new bool[board.RowCount, board.ColumnCount];
    private readonly List<Deployer> _deployers = [];

    /// <summary>In random order.</summary>
    public List<Deployer> GetRandomDeployers()
    {
        board.BrowseCells(cell =>
        {
            _damageableCells[cell.Row, cell.Column] = cell.HasBonusScore;
            return true;
        });
        var columns = new int[board.ColumnCount];
        foreach (var row in Helper.CreateRandomIndices(board.RowCount))
        {
            Helper.MakeRandomIndices(columns);
            foreach (var column in columns)
            {
                if (_damageableCells[row, column])
                    AddLane(row, column);
            }
        }
        return _deployers;
    }

    /// <summary>The line with more to hit is tried first.</summary>
    private void AddLane(int row, int column)
    {
        var (rowSum, columnSum) = (Count(row, isRow: true), Count(column, isRow: false));
        var isRowFirst = rowSum > columnSum || (rowSum == columnSum && Chance.Value < 0.5f);
        if (!TryAdd(row, column, isRowFirst))
            TryAdd(row, column, !isRowFirst);
    }

    private int Count(int line, bool isRow)
    {
        var count = 0;
        for (var i = 0; i < (isRow ? board.ColumnCount : board.RowCount); i++)
            count += (isRow ? _damageableCells[line, i] : _damageableCells[i, line]) ? 1 : 0;
        return count;
    }

    /// <summary>When a car is found for the line, its other cells want none any more.</summary>
    private bool TryAdd(int row, int column, bool isRow)
    {
        var (first, second) = isRow ? (Direction.Right, Direction.Left) : (Direction.Down, Direction.Up);
        if (Chance.Value >= 0.5f)
            (first, second) = (second, first);
        if (!TryAdd(row, column, first) && !TryAdd(row, column, second))
            return false;
        for (var i = 0; i < (isRow ? board.ColumnCount : board.RowCount); i++)
            _damageableCells[isRow ? row : i, isRow ? i : column] = false;
        return true;
    }

    /// <summary>The outermost deployer before the cell counts, if it is free and sends cars this way.</summary>
    private bool TryAdd(int row, int column, Direction direction)
    {
        var cells = board.GetCells(row, column, direction.Reverse());
        for (var i = cells.Count - 1; i > 0; i--)
        {
            if (cells[i].GetDeployer() is not { } deployer)
                continue;
            if (cells[i].GetDeployDirection() != direction)
                return false;
            _deployers.InsertRandom(deployer);
            return true;
        }
        return false;
    }
}
