namespace Nimbril;

/// <content>How far a vehicle comes along its path.</content>
public sealed partial class Board
{
    /// <summary>The last cell of the segment that lets it in, beginning behind the current one; null when the first refuses.</summary>
    public Cell? GetMoveEndCell(EntityType entityType, Cell currentCell, Segment segment)
    {
        Cell? last = null;
        var (row, column) = (currentCell.Row, currentCell.Column);
        while (!segment.EndCell.IsAt(row, column) && segment.Direction != Direction.None)
        {
            segment.Direction.Move(ref row, ref column);
            if (GetCell(row, column) is not { } cell || !cell.EnableToEnter(entityType, segment.Direction))
                break;
            last = cell;
        }
        return last;
    }
}
