/*
 * Checks cells that act on a car as it drives: redirecters that turn it, tunnels, colour changers
 * and a blocker that ends its journey. A car is sent in with Deploy, and the test then looks at
 * where it stopped or which events it caused. Two of the boards form endless loops, which a car
 * has to get out of for the turn to end.
 */
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BlockerTests : BoardTest
{
    [Fact]
    public void A_redirecter_turns_what_comes()
    {
        // The car meets the redirecter at (0, 2), is turned down and stops at (1, 2) above the #.
        Load("""
            > . Redirecter_4 .
            . . .            .
            . . #            .
            """);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . .  .
            . . rv .
            . . #  .
            """);
    }

    [Fact]
    public void A_ring_of_redirecters_lets_go()
    {
        // The four send a car round clockwise: right from (1, 1), down from (1, 3), left from (3,
        // 3) and up from (3, 1). Nothing on the ring would stop it.
        Load("""
            . .            . .            .
            > Redirecter_3 . Redirecter_4 .
            . .            . .            .
            . Redirecter_2 . Redirecter_1 .
            . .            . .            .
            """);
        Deploy(1, 0, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Fact]
    public void A_tunnel_that_leads_back_into_itself_lets_go()
    {
        // The car is turned right at (2, 1) and enters the tunnel at (2, 3), whose text names (2,
        // 0). From there it drives right onto the same redirecter again.
        Load("x v x x / . . . . / Tunnel_1_2_3 Redirecter_3 . Tunnel_3_2_0");
        Deploy(0, 1, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Fact]
    public void A_rotating_one_turns_before_the_second_turn()
    {
        Load("""
            > . RotateRedirecter_4 .
            . . .                  .
            . . #                  .
            """, targetCount: 9);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . .  .
            . . rv .
            . . #  .
            """);
        // If the redirecter still sent cars down, the red one at (1, 2) would hold green up. That
        // green leaves shows that it has turned.
        Deploy(0, 0, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Theory]
    [InlineData(Nimbril.CarType.BlueCar)]
    [InlineData(Nimbril.CarType.Joker)]
    public void A_changer_makes_cars_match(Nimbril.CarType car)
    {
        // The changer holds the car at (1, 1) and makes it red, which completes three with (1, 2)
        // and (1, 3). A joker ends the same way.
        Load("""
            x #              #  #
            > ColorChanger_1 r^ r^
            """);
        Deploy(1, 0, car);
        Assert.Equal(["match r (1, 1) (1, 2) (1, 3)"], Events);
        Assert.False(Board.HasColor());
    }

    [Fact]
    public void A_car_of_its_colour_runs_over_a_changer()
    {
        // Red is the changer's own colour, so the car isn't stopped at (0, 1) but goes on to the #
        // and rests at (0, 2).
        Load("> ColorChanger_1 . #");
        Deploy(0, 0, 'r');
        AssertBoard("> . r> #");
    }

    /// <summary>The parade's: no level text names it.</summary>
    [Fact]
    public void A_joker_stays_as_a_car_where_a_blocker_ends_its_journey()
    {
        Load("> . . . . / x x # # #", targetCount: 9);
        // The blocker is built by hand: made under the board's object, put into its cell, and only
        // then given its direction.
        var blocker = Board.gameObject.Child("MoveBlocker").AddComponent<MoveBlocker>();
        Board.GetCell(0, 2)!.Add(blocker);
        blocker.Construct(Direction.Right);
        Deploy(0, 0, Nimbril.CarType.Joker);
        // The joker has neither left nor matched; it stands in the blocker's cell as an ordinary
        // car would.
        Assert.Equal((true, 0), (Board.GetCell(0, 2)!.HasCar, Events.Count));
    }
}
