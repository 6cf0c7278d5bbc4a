using System.Collections.Generic;
using System.Linq;
using Nimbril;

namespace MatchThree;

/// <content>Questions about the grid. Lists run row by row, and holes count as missing.</content>
public sealed partial class BoardManager
{
    private static readonly Direction[] _fillOrder = [Direction.Right, Direction.Left, Direction.Up, Direction.Down];

    public Cell? GetCellAt(int row, int column, bool getExcludedCell = false)
        => Cells.GetCellAt(row, column) is { } cell && (getExcludedCell || !cell.Excluded) ? cell : null;

    public Cell? OffSetCell(Cell cell, Direction direction, int steps = 1)
        => direction != Direction.None && Cells.OffSetCell(cell, direction, steps) is { Excluded: false } other ? other : null;

    public List<Cell> GetAllCell() => Cells.ToList().FindAll(static cell => !cell.Excluded);

    public bool CheckLeftCell(Cell? cell, int offSet) => CheckCell(cell, Direction.Left, offSet);

    public bool CheckRightCell(Cell? cell, int offSet) => CheckCell(cell, Direction.Right, offSet);

    public bool CheckUpperCell(Cell? cell, int offSet) => CheckCell(cell, Direction.Up, offSet);

    public bool CheckLowerCell(Cell? cell, int offSet) => CheckCell(cell, Direction.Down, offSet);

    /// <summary>Whether the cell this many steps away holds the same kind.</summary>
    private bool CheckCell(Cell? cell, Direction direction, int steps)
        => cell?.Item is { } item && OffSetCell(cell, direction, steps)?.Type == item.Type;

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

    /// <summary>Of several, the last.</summary>
    public static Cell GetUpperLeftMostCell(List<Cell> cells)
        => cells.Aggregate(static (best, cell) => cell.Row + cell.Column <= best.Row + best.Column ? cell : best);

    public List<Cell> GetRandomMatchableCells(int cellCount)
        => [.. GetAllCell().FindAll(static cell => cell.HasFreePiece).Shuffle().Take(cellCount)];

    /// <summary>The cells of the most common colour, ice or not; of two, the one that comes first.</summary>
    public List<Cell> GetMostPopulatedItemCells()
        => [.. GetAllCell().Where(static cell => cell.HasMatchable()).GroupBy(static cell => cell.Type)
            .MaxBy(static color => color.Count()) ?? Enumerable.Empty<Cell>()];

    /// <summary>The first cell with something that a goal still needs and nothing aims at, else any.</summary>
    public Cell? GetPrioritizeCell()
        => GetAllCell().Find(static cell => !cell.IsTargeted && (cell.Item?.IsPriorityItem == true || cell.TopItem?.IsPriorityItem == true))
            ?? GetRandomCell();

    /// <summary>One that holds something that can be hit; null when none does.</summary>
    public Cell? GetRandomCell()
        => GetAllCell().FindAll(static cell => !cell.IsEmpty && !cell.IsTargeted && cell.Item is not TrainPart).GetRandom();

    public void ResetCellMark()
    {
        foreach (var cell in Cells)
            cell.Marked = false;
    }

    /// <summary>Marks and adds the pieces of that colour that hang together with the cell. Those still falling don't count.</summary>
    public void FloodFill(Cell? cell, ItemType type, List<Cell> cellList)
    {
        if (cell is not { Marked: false, HasFreePiece: true, Item.IsFalling: false } || cell.Type != type)
            return;
        cell.Marked = true;
        cellList.Add(cell);
        foreach (var direction in _fillOrder)
            FloodFill(OffSetCell(cell, direction), type, cellList);
    }

    /// <summary>The same on a copy of the board.</summary>
    public static void SimpleFloodFill(SimpleCell[,] cells, SimpleCell? cell, ItemType type, List<SimpleCell> cellList)
    {
        if (cell is not { CanMatch: true } || cell.Type != type || cellList.Contains(cell))
            return;
        cellList.Add(cell);
        foreach (var direction in _fillOrder)
            SimpleFloodFill(cells, cells.OffSetCell(cell, direction), type, cellList);
    }
}
