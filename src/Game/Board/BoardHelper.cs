namespace Nimbril;

public static class BoardHelper
{
    public static int GetCellId(IBoard board, int row, int column) => column + row * board.ColumnCount;

    /// <summary>A run from the place on; holes, and what lies beyond the edge, are null.</summary>
    public static TCell?[] GetCells<TCell>(TCell?[,] cells, int row, int column, Direction direction, int count) where TCell : BaseCell
    {
        var run = new TCell?[count];
        for (var i = 0; i < count && direction != Direction.None; i++, direction.Move(ref row, ref column))
        {
            if (row >= 0 && column >= 0 && row < cells.GetLength(0) && column < cells.GetLength(1))
                run[i] = cells[row, column];
        }
        return run;
    }
}
