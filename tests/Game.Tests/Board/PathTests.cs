/*
 * Checks Path, a line through the cells of the board that is given by its corner points. Its text
 * "[1_0,1_3]" lists points as row_column, and the cells between them are worked out while walking.
 * The tests compare the walk, the quads that draw the path, the direction at each cell and the
 * bounds, and end with the flat form in which points are read in pairs.
 */
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class PathTests : GameTest
{
    /// <summary>
    /// The quad type is used as an index here, so the order has to follow the values of that enum.
    /// </summary>
    private static readonly string[] _names = ["TopLeft", "HMiddle", "TopRight", "VMiddle", "Right", "BottomLeft", "Bottom", "BottomRight"];

    [Theory]
    [InlineData("[1_0,1_3,4_3]", 7, Direction.Right, Direction.Up, "1_0 1_1 1_2 1_3 2_3 3_3 4_3",
        "HMiddle HMiddle HMiddle TopRight Right Right Right")]
    [InlineData("[2_0,2_2,0_2]", 5, Direction.Right, Direction.Down, "2_0 2_1 2_2 1_2 0_2", "Bottom Bottom BottomRight Right Right")]
    [InlineData("[0_0,0_2]", 3, Direction.Right, Direction.Left, "0_0 0_1 0_2", "HMiddle HMiddle HMiddle")]
    [InlineData("[2_0,0_0]", 3, Direction.Up, Direction.Down, "2_0 1_0 0_0", "VMiddle VMiddle VMiddle")]
    [InlineData("[0_1,1_1,1_0,2_0]", 4, Direction.Down, Direction.Up, "0_1 1_1 1_0 2_0", "Right BottomRight TopLeft VMiddle")]
    [InlineData("[3_3]", 1, Direction.None, Direction.None, "3_3", "")]
    public void A_path_is_walked_and_laid(string text, int count, Direction start, Direction end, string cells, string quads)
    {
        var path = Path.Deserialize(text)!;
        Assert.Equal(text, path.Serialize());
        // The start direction points along the path, the end direction back to the cell before.
        // The first case goes down at last and so ends with Up; its 4 cells along the row and 3
        // more below make 7.
        Assert.Equal(new PathInfo(count, start, end), path.PathInfo);

        var walked = new List<string>();
        path.BrowseCells((row, column) =>
        {
            walked.Add($"{row}_{column}");
            return true;
        });
        Assert.Equal(cells, string.Join(' ', walked));

        var laid = new List<(string Cell, string Name)>();
        // Origin (10, 20) and size 2 are undone to get the cell back: x grows with the column, y
        // falls as the row grows. For x 12 and y 18 that is "1_1".
        path.BrowseQuads(10, 20, 2, (x, y, type) => laid.Add(($"{(20 - y) / 2}_{(x - 10) / 2}", _names[(int)type])));
        Assert.Equal(quads, string.Join(' ', laid.Select(quad => quad.Name)));
        // A path of one point has a cell to walk but no quad to draw.
        Assert.Equal(quads.Length > 0 ? walked : [], laid.Select(quad => quad.Cell));
    }

    [Theory]
    [InlineData(1, 0, Direction.Right)]
    [InlineData(1, 3, Direction.Down)]
    [InlineData(3, 3, Direction.Down)]
    [InlineData(4, 3, Direction.None)]
    [InlineData(2, 2, Direction.None)]
    public void Every_cell_knows_where_the_path_leads(int row, int column, Direction direction)
        => Assert.Equal(direction, Path.Deserialize("[1_0,1_3,4_3]")!.GetDirection(row, column));

    [Fact]
    public void A_walk_ends_when_it_is_told()
    {
        var count = 0;
        // The second call returns false, so the other two of the four cells are not visited.
        Path.Deserialize("[1_0,1_3]")!.BrowseCells((_, _) => ++count < 2);
        Assert.Equal(2, count);
    }

    [Fact]
    public void A_path_contains_its_cells_and_no_others()
    {
        var path = new Path(new Point(1, 0), new Point(1, 3), new Point(4, 3));
        Assert.True(path.Contains(1, 1) && path.Contains(4, 3));
        // A path of a single point contains nothing, not even that point.
        Assert.False(path.Contains(2, 1) || path.Contains(5, 3) || new Path(new Point(1, 1)).Contains(1, 1));
        path.GetTLBR(out var top, out var left, out var bottom, out var right);
        Assert.Equal((1, 0, 4, 3), (top, left, bottom, right));
    }

    [Fact]
    public void Backwards_is_another_path()
    {
        var path = Path.Deserialize("[1_0,1_3]")!;
        var back = Path.Deserialize("[1_3,1_0]")!;
        Assert.False(path.IsEqual(back));
        // This changes the path itself and returns no new one.
        path.ReverseDirection();
        Assert.True(path.IsEqual(back));
    }

    [Theory]
    [InlineData("1_0_4_3", "1_0_4_3")]
    [InlineData("1_0_4", "1_0")]
    [InlineData("", null)]
    public void A_flat_list_of_points_is_read_in_pairs_and_written_back(string text, string? written)
    {
        // A last number without a partner is dropped, so "1_0_4" keeps one point. Without points
        // nothing is written: the result is false and the text null.
        Assert.Equal(written is not null, LevelData.Serialize(LevelData.DeserializePoints(text), out var json));
        Assert.Equal(written, json);
    }
}
