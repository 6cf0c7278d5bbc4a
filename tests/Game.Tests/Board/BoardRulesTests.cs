/*
 * Plays single moves on small drawn boards and checks the rules for stopping, matching, leaving
 * and merging. Each test loads a board, deploys one car and then compares the events, the board or
 * the next car; Deploy clears the events first and returns once the board has settled.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BoardRulesTests : BoardTest
{
    [Fact]
    public void A_car_stops_before_what_stands_in_its_way()
    {
        // The upper red car faces a block and the lower one faces the upper, so neither can leave,
        // and two are too few to match.
        Load("""
            x . . #  x
            > . . r^ .
            > . . r^ .
            x . . #  x
            """);
        Deploy(1, 0, 'g');
        AssertBoard("""
            x . .  #  x
            > . g> r^ .
            > . .  r^ .
            x . .  #  x
            """);
        Assert.Empty(Events);
    }

    [Fact]
    public void Three_in_a_row_match_and_what_they_held_drives_on()
    {
        // The blue car faces left and is held only by the red ones, so it leaves once they are
        // gone.
        Load("""
            x . #  #  x
            > . r^ r^ b<
            x . .  .  .
            """);
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 1) (1, 2) (1, 3)", "Exited b"], Events);
        AssertBoard("""
            x . # # x
            > . . . .
            x . . . .
            """);
    }

    [Fact]
    public void A_car_with_a_free_lane_leaves_the_board()
    {
        Load("""
            > . . .
            . # . .
            """);
        Deploy(0, 0, 'p');
        Assert.Equal(["Exited p"], Events);
    }

    [Fact]
    public void Four_merge_into_a_joker_that_is_the_next_car()
    {
        Load("""
            x #  #  #  x
            > r^ r^ r^ .
            """, change: static level => level.MoveCount = 5);
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2) (1, 3)"], Events);
        // The merged joker becomes the next car without using a move: of 5 moves only the deploy
        // is taken off.
        Assert.Equal(Nimbril.CarType.Joker, MainGame.CurrentCarType);
        Assert.Equal(4, MainGame.MoveController.Moves);
    }

    /// <summary>A match grows through runs of three only: a pair joins nothing.</summary>
    [Theory]
    [InlineData(". rv rv rv", "match r (1, 0) (1, 1) (1, 2)", "match r (2, 1) (2, 2) (2, 3)")]
    [InlineData(". . rv .", "match r (1, 0) (1, 1) (1, 2)")]
    public void Runs_of_three_match_apart(string lowerRow, params string[] matches)
    {
        // The rows touch only in pairs, one above the other, so two runs stay two matches, and a
        // single red car below stays out.
        Load($"""
            x          #  #  #
            >          r^ r^ .
            {lowerRow}
            x          #  #  #
            """);
        Deploy(1, 0, 'r');
        Assert.Equal(matches, Events);
    }
}
