using System;

namespace MatchThree;

/// <content>
/// New pieces aren't drawn blindly. The fall is tried on a copy, the gaps are filled with pieces without colour, lucky
/// patterns are planted among them, and the rest get colours that make no line.
/// </content>
public sealed partial class BoardManager
{
    private SimpleCell[,]? _simpleCell;

    /// <summary>The copy on which the last refill was planned, or the last move searched for.</summary>
    public SimpleCell[,] SimpleCells => _simpleCell ??= GetSimpleCellData();

    public void UpdateSimpleData() => _simpleCell = GetSimpleCellData();

    public SimpleCell[,] GetSimpleCellData()
    {
        var copy = new SimpleCell[RowCount, ColumnCount];
        foreach (var cell in Cells)
            copy[cell.Row, cell.Column] = new SimpleCell(cell);

        var radius = LogicConfig.PriorityRadius;
        foreach (var cell in Cells)
        {
            if (!cell.Type.IsObstacle())
                continue;
            for (var row = Math.Max(0, cell.Row - radius); row <= cell.Row + radius && row < RowCount; row++)
            {
                for (var column = Math.Max(0, cell.Column - radius); column <= cell.Column + radius && column < ColumnCount; column++)
                    copy[row, column].PriorityIndex++;
            }
        }
        return copy;
    }

    private void CalculateSpawn()
    {
        UpdateSimpleData();
        var cells = SimpleCells;
        if (!RepopulatePlaceHolder(cells))
            return;
        ProbabilityController.Search(cells, GameManager.Instance!.ProbabilityData);
        foreach (var column in _fallControllers)
            column.ClearPool();
        foreach (var cell in cells)
        {
            if (cell.Item is not { Tracker: { } tracker } item)
                continue;
            if (item.Type == ItemType.PlaceHolder)
                cell.SetType(ChooseSpawnColor(cells, cell));
            GetFallControler(tracker.Column)!.InsertToPool(tracker.Index, item.Type);
        }
    }

    /// <summary>Lets the copy fall and fills it from the top, in the order of the real fall. False when nothing will come.</summary>
    private bool RepopulatePlaceHolder(SimpleCell[,] cells)
    {
        var counts = new int[ColumnCount];
        // It ends: in each pass something gets lower or comes in.
        for (var hasChanged = true; hasChanged;)
        {
            hasChanged = BoardHelper.PerformSimpleFall(cells);
            for (var column = 0; column < ColumnCount; column++)
            {
                if (cells[0, column] is not { Excluded: false, IsEmpty: true } top)
                    continue;
                top.CreateItem(ItemType.PlaceHolder, new SpawnedItemTracker(column, counts[column]++));
                hasChanged = true;
            }
        }
        return counts.AsSpan().ContainsAnyExcept(0);
    }

    private static ItemType ChooseSpawnColor(SimpleCell[,] cells, SimpleCell cell)
    {
        var (up, down, left, right) = (At(Direction.Up), At(Direction.Down), At(Direction.Left), At(Direction.Right));
        return ItemManager.RandomMatchableType(
            up == At(Direction.Up, 2) || up == down || up == left ? up : ItemType.None,
            down == At(Direction.Down, 2) ? down : ItemType.None,
            right == At(Direction.Right, 2) || right == left || right == down ? right : ItemType.None,
            left == At(Direction.Left, 2) ? left : ItemType.None);

        ItemType At(Direction direction, int steps = 1) => cells.OffsetType(cell, direction, steps);
    }
}
