namespace Nimbril;

/// <content>The path on the running board, of which every point must be a cell.</content>
public sealed partial class Path
{
    /// <summary>A new chain each time: its first segment, or null for a path without legs.</summary>
    public Segment? Segments
    {
        get
        {
            Segment? segment = null;
            for (var leg = LegCount - 1; leg >= 0; leg--)
                segment = new Segment(GetCell(leg), GetCell(leg + 1)) { Next = segment };
            return segment;
        }
    }

    private Cell GetCell(int index) => Board.Instance.GetCell(_points[index].row, _points[index].column)!;
}
