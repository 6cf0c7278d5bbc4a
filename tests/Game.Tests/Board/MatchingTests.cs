/*
 * Loads small boards drawn as text and checks the search for matches, the effects of a match and
 * the questions asked before a car is sent. Some tests call the board's search directly on a board
 * at rest; others deploy a car and then read the recorded events, the board and the garage. In a
 * drawing, rows are parted by "/" or a line break, a car is a colour letter with a sign for its
 * direction, and "." is an empty cell.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>Which cars match, where their middle is, and what becomes of them.</summary>
public class MatchingTests : BoardTest
{
    /// <summary>
    /// A straight run has its centre in its middle, so four cars in columns 0 to 3 give 1.5.
    /// Crossing runs are joined and centred on a car they share: the corner shape has 3 + 3 - 1 = 5
    /// cars and its centre at (0, 0). Two full rows one above the other stay separate, so 3 are
    /// returned and not 6.
    /// </summary>
    [Theory]
    [InlineData("r> r> r>", 3, false, 0, 1)]
    [InlineData("r> r> r> r>", 4, true, 0, 1.5f)]
    [InlineData("r> / r> / r> / r> / r>", 5, true, 2, 0)]
    [InlineData("b> r> r> r> / b> r> . . / b> r> . .", 3, false, 1, 0)]
    [InlineData("r> r> r> / r> . . / r> . .", 5, true, 0, 0)]
    [InlineData("r> r> r> / . r> . / . r> .", 5, true, 0, 1)]
    [InlineData(". r> . / r> r> r> / . r> .", 5, true, 1, 1)]
    [InlineData("r> r> r> / r> . r> / r> r> r>", 8, true, 0, 0)]
    [InlineData("r> r> r> / r> r> r>", 3, false, 0, 1)]
    [InlineData("r> r> r> / r> . . / . . .", 3, false, 0, 1)]
    [InlineData("r> b> b> b> / r> r> r> .", 3, false, 1, 1)]
    public void The_first_match_and_its_center(string board, int count, bool isJoker, float row, float column)
    {
        Load(board);
        var (cars, type, center) = (new List<Car>(), SpecialCarType.None, Vector3.Zero);
        Assert.True(Board.GetNextMatching(cars, ref type, ref center));
        Assert.Equal((count, isJoker ? SpecialCarType.Joker : SpecialCarType.None), (cars.Count, type));
        // The half added to the column leads from the left edge of a cell to its middle.
        var expected = new Vector3(Board.Left + (column + 0.5f) * Board.CellSize, Board.GetRowPosition(row), 0);
        Assert.True(Vector3.Distance(expected, center) < 0.001f, $"{center} is not {expected}.");
    }

    [Theory]
    [InlineData("r> r> b> / r> . .")]
    [InlineData("r> r> x r>")]
    [InlineData("m> m> m>")]
    public void Too_few_in_a_line_are_no_match(string board)
    {
        // Two in a row plus two in a column don't add up, a gap ends a line, and cars without
        // colour don't match each other.
        Load(board);
        var (type, center) = (SpecialCarType.None, Vector3.Zero);
        Assert.False(Board.GetNextMatching([], ref type, ref center));
    }

    [Fact]
    public void Cells_beside_a_match_know_how_many_cars_touch_them()
    {
        Load("r> r> r> / r> . . / r> . .");
        var cells = new List<Cell>();
        MatchingHelper.GetMatchingAdjacentCells([.. Board.Cars], cells);
        // Cell (1, 1) touches the car above it and the one to its left, so it counts 2; its
        // neighbours touch one each. The cells of the match itself are not listed. Sorting keeps
        // the test free of the order in which cells are found.
        Assert.Equal(["(1, 1) 2", "(1, 2) 1", "(2, 1) 1"], cells.Select(static cell => $"{cell} {cell.AdjacentDamageCount}").Order());
    }

    [Fact]
    public void A_car_without_colour_takes_that_of_a_match_beside_it()
    {
        Load("""
            x #  #  x
            > r^ r^ .
            x #  m^ x
            """);
        Deploy(1, 0, 'r');
        // The car at (2, 2) is not part of the match. It turns red and drives up into the cleared
        // cell (1, 2), which is why one red car remains.
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)"], Events);
        AssertBoard("""
            x # #  x
            > . r^ .
            x # .  x
            """);
    }

    /// <summary>One match at a time: the second finds what the first has left.</summary>
    [Fact]
    public void Matches_follow_each_other()
    {
        Load("""
            x #  #  #  x
            > r^ r^ g^ .
            x g^ g^ g^ x
            x #  #  #  x
            """);
        Deploy(1, 0, 'r');
        // The green car at (1, 3) has one green neighbour in its column, too few for a run, so the
        // green match has three cars. The events are sorted, so the test doesn't fix which match
        // comes first.
        Assert.Equal(["match g (2, 1) (2, 2) (2, 3)", "match r (1, 0) (1, 1) (1, 2)"], Events.Order());
    }

    /// <summary>A mana for each car; those that the match can't move leave none when it makes a special car.</summary>
    [Theory]
    [InlineData("> r^ r^ .", false, 3)]
    [InlineData("> r^ r^ .", true, 6)]
    [InlineData("> r^ r^ r^", false, 4)]
    [InlineData("> r^ r^ r^", true, 8)]
    [InlineData("> r^ r^,Locker .", false, 2)]
    [InlineData("> r^ r^,Locker r^", false, 3)]
    public void Matches_fill_the_garage(string row, bool isDouble, int mana)
    {
        GamePrefs.GarageUnlocked = true;
        Load($"x # # # / {row}", targetCount: 9);
        MainGame.HasDoubleMana = isDouble;
        Deploy(1, 0, 'r');
        Assert.StartsWith("match r", Events[0]);
        // A car under a Locker gives nothing, with or without a special car: three cars give 3 - 1
        // = 2, four give 4 - 1 = 3. Double mana doubles the sum.
        Assert.Equal(mana, GarageController.Instance!.Mana);
    }

    [Fact]
    public void A_preview_knows_what_would_match()
    {
        Load("x r> r> . b> / x x . r> .");
        var cars = new List<Car>();
        Assert.True(Board.GetMatchingCars(EntityColor.Red, Direction.Left, 0, 3, cars));
        // Cell (0, 3) is still empty and isn't counted: the two are the red cars to its left,
        // which a third would complete.
        Assert.Equal(2, cars.Count);
        Assert.False(Board.GetMatchingCars(EntityColor.Blue, Direction.Left, 0, 3, cars));
        Assert.False(Board.GetMatchingCars(EntityColor.Red, Direction.Up, 0, 3, cars));
        var color = EntityColor.None;
        // Here the colour isn't given but found: it goes in as None and comes back as that of the
        // two cars.
        Assert.Equal((2, EntityColor.Red), (Board.GetMatchingCount(0, 3, Direction.Left, ref color), color));
    }

    /// <summary>The red car at (1, 1) is asked about.</summary>
    [Theory]
    [InlineData(". . / . r>", true)]
    [InlineData(". . / r> r>", true)]
    [InlineData(". r^ / . r>", false)]
    [InlineData(". . / . r> / . rv", false)]
    [InlineData(". . . / . r> r>", false)]
    [InlineData(". . . / . r> .", false)]
    [InlineData(". . . . / . r> # b^", false)]
    [InlineData(". . . . / . r> b^ g^", true)]
    [InlineData(". . . . . / . r> b^ # r^", false)]
    [InlineData(". . . . . / . r> b^ . r^", true)]
    public void A_car_stands_wrong_where_none_of_its_colour_can_join_it(string board, bool isWrong)
    {
        Load(board);
        // A 2 by 2 board has no line of three, so a lone car there stands wrong. With three
        // columns and free cells on both sides it doesn't.
        Assert.Equal(isWrong, Board.CheckWrongMatching(Board.GetCar(1, 1)!));
    }
}
