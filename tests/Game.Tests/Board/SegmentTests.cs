/*
 * Checks how a Path of corner points splits into linked straight segments, and what the board then
 * finds as the end of a bus's move along one of them. The text board places the cells, and the
 * path is built apart from it.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public sealed class SegmentTests : BoardTest
{
    [Fact]
    public void A_path_leads_over_the_board_leg_by_leg()
    {
        Load("""
            > . . .
            > . . .
            > . r> .
            """);
        var size = Board.CellSize;
        // Points are row, then column: three cells right along row 0, two down column 3, three
        // left along row 2.
        var first = new Path(new Point(0, 0), new Point(0, 3), new Point(2, 3), new Point(2, 0)).Segments!;
        var second = first.Next!;
        Assert.Equal((Direction.Right, Direction.Down, Direction.Left), (first.Direction, second.Direction, second.Next!.Direction));
        Assert.Equal(3 * size, first.Length, 4);
        Assert.Equal(2 * size, second.Length, 4);
        Assert.Null(second.Next.Next);
        Assert.Equal(Board.GetCell(0, 1)!.Position.X, first.GetPosition(size).X, 4);
        Assert.Equal(Board.GetCell(1, 3)!.Position.Y, second.GetPosition(size).Y, 4);

        Assert.Equal(Board.GetCell(0, 3), Board.GetMoveEndCell(EntityType.Bus, Board.GetCell(0, 1)!, first));
        // The red car at (2, 2) stands right in the way, so there is no end cell. The next check
        // gives null because (0, 3) is already the segment's end.
        Assert.Null(Board.GetMoveEndCell(EntityType.Bus, Board.GetCell(2, 3)!, second.Next));
        Assert.Null(Board.GetMoveEndCell(EntityType.Bus, Board.GetCell(0, 3)!, first));
    }
}
