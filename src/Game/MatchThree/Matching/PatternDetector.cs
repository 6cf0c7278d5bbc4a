namespace MatchThree;

/// <summary>Plants patterns on a copy of the board, by giving colours to the pieces that are yet to come.</summary>
public static class PatternDetector
{
    private static readonly Shape[] _threes = [new((0, 1), (0, -1)), new((-1, 0), (1, 0))];
    private static readonly Shape[] _fours = [new((0, 1), (0, 2), (0, 3)), new((1, 0), (2, 0), (3, 0))];
    private static readonly Shape[] _fives = [new((0, 1), (0, 2), (0, -1), (0, -2)), new((1, 0), (2, 0), (-1, 0), (-2, 0))];
    private static readonly Shape[] _squares = [new((1, 0), (1, 1), (0, 1))];
    private static readonly Shape[] _crossings =
    [
        new((0, 1), (0, -1), (1, 0), (2, 0)), new((0, -1), (0, -2), (1, 0), (2, 0)), new((0, 1), (0, 2), (1, 0), (2, 0)),
        new((0, 1), (0, -1), (-1, 0), (-2, 0)), new((0, -1), (0, -2), (-1, 0), (-2, 0)), new((0, 1), (0, 2), (-1, 0), (-2, 0)),
        new((-1, 0), (1, 0), (0, 2), (0, 1)), new((-1, 0), (1, 0), (0, -1), (0, -2)),
    ];

    /// <summary>Plants the first shape of that pattern that fits around the cell.</summary>
    public static bool Search(SimpleCell[,] cells, MatchPatern type, SimpleCell origin)
    {
        var shapes = type switch
        {
            MatchPatern.Match3 => _threes,
            MatchPatern.Match4Vertical or MatchPatern.Match4Horizontal => _fours,
            MatchPatern.Match5 => _fives,
            MatchPatern.MatchSquare => _squares,
            MatchPatern.MatchL or MatchPatern.MatchT => _crossings,
            _ => [],
        };
        foreach (var shape in shapes)
        {
            if (RedundancyCheck(cells, origin, shape) is { } color)
            {
                ApplyResult(cells, origin, shape, color == ItemType.PlaceHolder ? ItemManager.RandomMatchableType() : color);
                return true;
            }
        }
        return false;
    }

    /// <summary>The colour that the shape must get, which is the place holder when any will do; null when it doesn't fit.</summary>
    private static ItemType? RedundancyCheck(SimpleCell[,] cells, SimpleCell origin, Shape shape)
    {
        var color = ItemType.PlaceHolder;
        foreach (var (rows, columns) in shape.Offsets)
        {
            if (cells.GetCellAt(origin.Row + rows, origin.Column + columns) is not { CanMatch: true, IsPermanent: false } cell)
                return null;
            if (color == ItemType.PlaceHolder)
                color = cell.Type;
            else if (cell.Type != ItemType.PlaceHolder && cell.Type != color)
                return null;
        }
        return color;
    }

    private static void ApplyResult(SimpleCell[,] cells, SimpleCell origin, Shape shape, ItemType color)
    {
        foreach (var (rows, columns) in shape.Offsets)
        {
            var cell = cells[origin.Row + rows, origin.Column + columns];
            (cell.IsPermanent, cell.Item!.Type) = (true, color);
        }
    }

    /// <summary>A cell, and others at so many rows and columns from it.</summary>
    private sealed class Shape(params (int Rows, int Columns)[] others)
    {
        public (int Rows, int Columns)[] Offsets { get; } = [(0, 0), .. others];
    }
}
