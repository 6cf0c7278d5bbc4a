using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class GridTests : BoardTest
{
    [Theory]
    [InlineData("> . . .", "(0, 3)", true)]
    [InlineData("> . r^ . / x x # x", "(0, 1)", false)]
    [InlineData("> . x .", "(0, 1)", true)]
    [InlineData("> . Redirecter_3 .", "(0, 3)", true)]
    [InlineData("< . . .", "(0, 0)", true)]
    public void A_lane_ends_where_a_car_would(string board, string end, bool isExit)
    {
        Load(board);
        var start = Board.GetCell(0, 0)!;
        var cell = Board.GetEndCell(start, start.GetDeployDirection(), SpecialCarType.None);
        Assert.Equal((end, isExit), (cell.ToString(), cell.IsExit(start.GetDeployDirection())));
    }

    [Theory]
    [InlineData("> . Redirecter_2 . / x x x x", SpecialCarType.None, "(0, 2)", "(0, 2)", Direction.Up)]
    [InlineData("x x . x / > . Redirecter_2 . / x x x x", SpecialCarType.None, "(1, 2)", "(0, 2)", Direction.Up)]
    [InlineData("> . # r^ / x x x x", SpecialCarType.PoliceCar, "(0, 3)", "(0, 3)", Direction.Right)]
    public void A_lane_goes_on_behind_a_sign(string board, SpecialCarType car, string end, string next, Direction direction)
    {
        Load(board);
        var start = Board.Deployers[0].Cell!;
        var cell = Board.GetEndCell(start, Direction.Right, car, out var nextCell, out var nextDirection);
        Assert.Equal((end, next, direction), (cell.ToString(), nextCell.ToString(), nextDirection));
    }

    [Fact]
    public void A_lane_shows_up_to_the_last_road()
    {
        Load("> . Box x . #");
        Assert.Equal("(0, 4)", Board.GetLastCell(Board.GetCell(0, 0)!, Direction.Right).ToString());
    }

    [Fact]
    public void The_board_can_be_written_as_a_level()
    {
        const string board = "> r^ x / . # Snow,Tree";
        Load(board);
        var expected = CreateLevel(board).Cells;
        Assert.Equal(expected, Board.GetCellJsons());
        Assert.Equal(["21_3", "", "x", "", "", "72"],
            Board.GetCellJsons(static entity => entity.Type is EntityType.Deployer or EntityType.Tree).Cast<string>());
    }

    [Fact]
    public void Walks_visit_each_place_of_their_way_once()
    {
        Load("> . . / . x . / . . .");
        var cells = new List<Cell>();
        Point[] corners = [new(0, 0), new(0, 2), new(2, 2), new(2, 0)];
        Board.BrowseCells(corners, isLoop: true, cells.Add);
        Assert.Equal("(0, 0) (0, 1) (0, 2) (1, 2) (2, 2) (2, 1) (2, 0) (1, 0)", string.Join(' ', cells));
        cells.Clear();
        Board.BrowseCells(0, 0, 3, 3, isClockwise: false, cells.Add);
        Assert.Equal("(0, 0) (1, 0) (2, 0) (2, 1) (2, 2) (1, 2) (0, 2) (0, 1)", string.Join(' ', cells));
    }

    [Fact]
    public void A_touch_on_the_edge_is_outside()
    {
        Load("> .");
        Assert.Null(Board.GetCell(new(Board.Left, Board.Top, 0), out var row, out var column));
        Assert.Equal((-1, -1), (row, column));
        Assert.Equal("(0, 1)", Board.GetCell(new(Board.Right - 0.01f, Board.Bottom + 0.01f, 0), out _, out _)!.ToString());
    }

    /// <summary>From the middle outwards in a clockwise spiral.</summary>
    [Theory]
    [InlineData(3, 5, "12 02 03 13 23 22 21 11 01 04 14 24 20 10 00")]
    [InlineData(9, 1, "40 30 50 20 60 10 70 00 80")]
    [InlineData(1, 1, "00")]
    public void Things_fall_into_place_in_a_spiral(int rows, int columns, string order)
    {
        Begin(CreateLevel(string.Join('/', Enumerable.Repeat(string.Join(' ', Enumerable.Repeat("Box", columns)), rows))));
        var shown = new List<Cell>();
        Until(() =>
        {
            Board.BrowseCells(cell =>
            {
                if (cell.Object is { Hiding: false } && !shown.Contains(cell))
                    shown.Add(cell);
                return true;
            });
            return shown.Count == rows * columns;
        });
        Assert.Equal(order, string.Join(' ', shown.Select(static cell => $"{cell.Row}{cell.Column}")));
    }

    [Fact]
    public void A_tap_ends_the_layout()
    {
        Begin(CreateLevel("> Box Box Box Box Box Box Box"));
        Until(() => Board.GetCell(0, 4)!.Object is { Hiding: false });
        Assert.True(Board.OnTapped());
        Assert.All(Board.GetEntities(EntityType.Box), static box => Assert.False(box.Hiding));
        Until(() => MainGame.Interactable);
        Assert.False(Board.OnTapped());
    }
}
