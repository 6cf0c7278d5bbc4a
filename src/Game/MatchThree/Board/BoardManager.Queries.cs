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
