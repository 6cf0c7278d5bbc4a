namespace MatchThree;

public static class CellHelper
{
    public static Direction GetDirTo(this IDataCell cell, IDataCell target) => GetDirTo(target.Row - cell.Row, target.Column - cell.Column);

    /// <summary>None for anything further than one step.</summary>
    public static Direction GetDirTo(int rows, int columns) => (rows, columns) switch
    {
        (-1, _) => Direction.Up,
        (1, _) => Direction.Down,
        (_, 1) => Direction.Right,
        (_, -1) => Direction.Left,
        _ => Direction.None,
    };
}
