/*
 * Checks that a match next to a bollard lowers it for a waiting car, and that it stays down just
 * when that car stops on it.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BollardTests : BoardTest
{
    /// <summary>Whoever stops on it keeps it down.</summary>
    [Theory]
    [InlineData(".", "# . . b> #", false)]
    [InlineData("#", "# . b> # #", true)]
    public void A_match_beside_it_lets_a_waiting_car_pass(string behind, string row, bool staysDown)
    {
        // The match ends at (1, 2), right above the bollard. Blue then drives to (2, 3) if that is
        // free, else stops at (2, 2).
        Load($"""
            x #  #       #        #
            > r^ r^      #        #
            # b> Bollard {behind} #
            """);
        Deploy(1, 0, 'r');
        AssertBoard($"""
            x     # # # #
            >     . . # #
            {row}
            """);
        Assert.Equal(staysDown, Board.GetEntity(EntityType.Bollard, 2, 2)!.EnableToEnter(EntityType.Car, Direction.Right));
    }
}
