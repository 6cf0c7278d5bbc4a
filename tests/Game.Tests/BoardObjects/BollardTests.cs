using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BollardTests : BoardTest
{
    /// <summary>Whoever stops on it keeps it down.</summary>
    [Theory]
    [InlineData(".", "41 . . b> 41", false)]
    [InlineData("41", "41 . b> 41 41", true)]
    public void A_match_beside_it_lets_a_waiting_car_pass(string behind, string row, bool staysDown)
    {
        Load($"""
            x 41 41 41 41
            > r^ r^ 41 41
            41 b> 25 {behind} 41
            """);
        Deploy(1, 0, 'r');
        AssertBoard($"""
            x 41 41 41 41
            > . . 41 41
            {row}
            """);
        Assert.Equal(staysDown, Board.GetEntity(EntityType.Bollard, 2, 2)!.EnableToEnter(EntityType.Car, Direction.Right));
    }
}
