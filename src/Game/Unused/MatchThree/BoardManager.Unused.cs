using System.Collections.Generic;
using System.Linq;

namespace MatchThree;

public sealed partial class BoardManager
{
    public List<Cell?>? GetCellsInRow(int row) => GetCellsInRowAtCol(row, 0);

    public List<Cell?>? GetCellsInRowAtCol(int row, int col) => GetLine(row, col, Direction.Right);

    /// <summary>The one line that has its holes in it.</summary>
    public List<Cell?>? GetCellsInCol(int col) => GetLine(0, col, Direction.Down, getExcludedCells: true);

    public List<Cell?>? GetCellsInColAtRow(int col, int row) => GetLine(row, col, Direction.Down);

    public List<Cell?>? GetCellsInColUp(int col) => GetCellsInColUpAtRow(col, RowCount - 1);

    public List<Cell?>? GetCellsInColUpAtRow(int col, int row) => GetLine(row, col, Direction.Up);

    /// <summary>From a cell to the edge, with null for each hole. Null when it starts outside.</summary>
    private List<Cell?>? GetLine(int row, int column, Direction direction, bool getExcludedCells = false)
    {
        var line = new List<Cell?>();
        for (var cell = Cells.GetCellAt(row, column); cell is not null; cell = Cells.OffSetCell(cell, direction))
            line.Add(GetCellAt(cell.Row, cell.Column, getExcludedCells));
        return line.Count > 0 ? line : null;
    }

    /// <summary>At most this many rail cells behind this one, the nearest first. Null when none is asked for.</summary>
    public List<Cell>? GetTrainPath(Cell cell, int count)
        => count < 1 ? null : [.. RailCells.Take(RailCells.IndexOf(cell)).Reverse().Take(count)];

    public static List<Cell> GetEmptyCellInList(IEnumerable<Cell?> cells) => [.. cells.OfType<Cell>().Where(static cell => cell.IsEmpty)];

    public bool HaveEmptyCell(IEnumerable<Cell?>? cells = null) => GetEmptyCellInList(cells ?? GetAllCell()).Count > 0;

    public List<Cell> GetRandomEmptyCells(int cellCount) => [.. GetEmptyCellInList(GetAllCell()).Shuffle().Take(cellCount)];

    /// <summary>By row and column.</summary>
    public bool[,] GetBoolCellsContainItem(ItemType itemType, out int cellCount)
    {
        var found = GetAllCell().FindAll(cell => cell.ContainItem(itemType));
        var grid = new bool[RowCount, ColumnCount];
        found.ForEach(cell => grid[cell.Row, cell.Column] = true);
        cellCount = found.Count;
        return grid;
    }

    /// <summary>Pieces and power-ups by kind.</summary>
    public Dictionary<ItemType, int> GetItemCount()
        => GetAllCell().Where(static cell => cell.Item is { IsMovable: true }).CountBy(static cell => cell.Type).ToDictionary();

    public void ForceCycleFall()
    {
        CycleFall(0);
        _fallSwitch = new(State: true, Delay: 0);
    }
}
