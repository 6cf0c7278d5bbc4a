using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class PassageTests : BoardTest
{
    [Fact]
    public void A_teleporter_sends_on_in_the_same_direction()
    {
        Load("""
            > . 33_2_1 . .
            x x x x x
            . 33_0_2 . . 41
            """);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . . . .
            x x x x x
            . . . r> 41
            """);
    }

    [Theory]
    [InlineData(Nimbril.CarType.GreenCar)]
    [InlineData(Nimbril.CarType.Joker)]
    public void While_the_other_pad_is_taken_it_waits(Nimbril.CarType car)
    {
        Load("""
            > . 33_2_1 49_1_2 .
            x x x x x
            . 33_0_2,42_2_2 . . 41
            . ^ . . .
            """, targetCount: 9);
        Deploy(0, 0, car);
        // The car on the other pad has left over the upper edge by then.
        AssertBoard("""
            > . . 49_1_2 .
            x x x x x
            . . . g> 41
            . ^ . . .
            """);
    }

    [Fact]
    public void A_tunnel_is_entered_through_its_mouth_only()
    {
        Load("""
            > . 84_3_2_3 . .
            < . . . .
            41 . . 84_4_0_2 .
            . . . . <
            . . . ^ .
            """, targetCount: 9);
        Deploy(0, 0, 'r');
        Assert.Equal(["Exited r"], Events);
        Deploy(4, 3, 'g');
        AssertBoard("""
            > . . . .
            < . . . .
            41 . . . .
            . . . g^ <
            . . . ^ .
            """);
    }

    [Fact]
    public void The_preview_of_a_lane_ends_where_the_car_stops_behind_a_tunnel()
    {
        Load("> . 84_3_2_3 x / x x x x / 41 . . 84_3_0_2", targetCount: 9);
        var mouth = Board.GetEndCell(Board.GetCell(0, 0)!, Direction.Right, SpecialCarType.None, out var end, out var direction);
        Assert.Equal(("(0, 2)", "(2, 1)", Direction.Left), ($"{mouth}", $"{end}", direction));
        Deploy(0, 0, 'r');
        Assert.Equal(direction, end.GetCar()?.Direction);
    }
}
