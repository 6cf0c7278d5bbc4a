using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BlockerTests : BoardTest
{
    [Fact]
    public void A_redirecter_turns_what_comes()
    {
        Load("""
            > . 22_4 .
            . . . .
            . . 41 .
            """);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . . .
            . . rv .
            . . 41 .
            """);
    }

    [Fact]
    public void A_ring_of_redirecters_lets_go()
    {
        Load("""
            . . . . .
            > 22_3 . 22_4 .
            . . . . .
            . 22_2 . 22_1 .
            . . . . .
            """);
        Deploy(1, 0, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Fact]
    public void A_tunnel_that_leads_back_into_itself_lets_go()
    {
        Load("x v x x / . . . . / 84_1_2_3 22_3 . 84_3_2_0");
        Deploy(0, 1, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Fact]
    public void A_rotating_one_turns_before_the_second_turn()
    {
        Load("""
            > . 28_4 .
            . . . .
            . . 41 .
            """, targetCount: 9);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . . .
            . . rv .
            . . 41 .
            """);
        Deploy(0, 0, 'g');
        Assert.Equal(["Exited g"], Events);
    }

    [Theory]
    [InlineData(Nimbril.CarType.BlueCar)]
    [InlineData(Nimbril.CarType.Joker)]
    public void A_changer_makes_cars_match(Nimbril.CarType car)
    {
        Load("""
            x 41 41 41
            > 27_1 r^ r^
            """);
        Deploy(1, 0, car);
        Assert.Equal(["match r (1, 1) (1, 2) (1, 3)"], Events);
        Assert.False(Board.HasColor());
    }

    [Fact]
    public void A_car_of_its_colour_runs_over_a_changer()
    {
        Load("> 27_1 . 41");
        Deploy(0, 0, 'r');
        AssertBoard("> . r> 41");
    }
}
