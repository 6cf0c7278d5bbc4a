namespace MatchThree;

/// <summary>A cell, and others at this many rows and columns from it.</summary>
public sealed class Shape(params (int Rows, int Columns)[] others)
{
    public (int Rows, int Columns)[] Offsets { get; } = [(0, 0), .. others];
}

/// <summary>Plants a pattern on a copy of the board, by giving colours to the pieces that are yet to come.</summary>
public abstract class PatternDetector(params Shape[] shapes)
{
    private static readonly PatternDetector _three = new Detector3();
    private static readonly PatternDetector _four = new Detector4();
    private static readonly PatternDetector _five = new Detector5();
    private static readonly PatternDetector _square = new PropellerDetector();
    private static readonly PatternDetector _crossing = new TntDetector();

    /// <summary>Plants the first shape of that pattern that fits around the cell.</summary>
    public static bool Search(SimpleCell[,] cells, MatchPatern type, SimpleCell origin) => type switch
    {
        MatchPatern.Match3 => _three.Search(cells, origin),
        MatchPatern.Match4Vertical or MatchPatern.Match4Horizontal => _four.Search(cells, origin),
        MatchPatern.Match5 => _five.Search(cells, origin),
        MatchPatern.MatchSquare => _square.Search(cells, origin),
        MatchPatern.MatchL or MatchPatern.MatchT => _crossing.Search(cells, origin),
        _ => false,
    };

    private bool Search(SimpleCell[,] cells, SimpleCell origin)
    {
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
        var model = origin;
        foreach (var (rows, columns) in shape.Offsets)
        {
            var cell = cells.GetCellAt(origin.Row + rows, origin.Column + columns);
            if (cell is not { CanMatch: true, IsPermanent: false } || !cell.IsSameAs(model))
                return null;
            if (model.Type == ItemType.PlaceHolder)
                model = cell;
        }
        return model.Type;
    }

    private static void ApplyResult(SimpleCell[,] cells, SimpleCell origin, Shape shape, ItemType color)
    {
        foreach (var (rows, columns) in shape.Offsets)
        {
            var cell = cells[origin.Row + rows, origin.Column + columns];
            cell.IsPermanent = true;
            cell.SetType(color);
        }
    }
}

public sealed class Detector4() : PatternDetector(new((0, 1), (0, 2), (0, 3)), new((1, 0), (2, 0), (3, 0)));

public sealed class Detector5() : PatternDetector(new((0, 1), (0, 2), (0, -1), (0, -2)), new((1, 0), (2, 0), (-1, 0), (-2, 0)));

public sealed class PropellerDetector() : PatternDetector(new Shape((1, 0), (1, 1), (0, 1)));

public sealed class TntDetector() : PatternDetector(
    new((0, 1), (0, -1), (1, 0), (2, 0)), new((0, -1), (0, -2), (1, 0), (2, 0)), new((0, 1), (0, 2), (1, 0), (2, 0)),
    new((0, 1), (0, -1), (-1, 0), (-2, 0)), new((0, -1), (0, -2), (-1, 0), (-2, 0)), new((0, 1), (0, 2), (-1, 0), (-2, 0)),
    new((-1, 0), (1, 0), (0, 2), (0, 1)), new((-1, 0), (1, 0), (0, -1), (0, -2)));
