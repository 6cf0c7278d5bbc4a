namespace Nimbril;

public static class BoardHelper
{
    public static int GetCellId(IBoard board, int row, int column) => column + row * board.ColumnCount;

    /// <summary>A run that lies on the board, from the place on; holes are none.</summary>
    public static Cell?[] GetCells(Cell?[,] cells, int row, int column, Direction direction, int count)
    {
        var run = new Cell?[count];
        for (var i = 0; i < count && direction != Direction.None; i++, direction.Move(ref row, ref column))
            run[i] = cells[row, column];
        return run;
    }
}
