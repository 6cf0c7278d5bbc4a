using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class PassageTests : BoardTest
{
    [Fact]
    public void A_teleporter_sends_on_in_the_same_direction()
    {
        Load("""
            > .              Teleporter_2_1 . .
            x x              x              x x
            . Teleporter_0_2 .              . #
            """);
        Deploy(0, 0, 'r');
        AssertBoard("""
            > . . .  .
            x x x x  x
            . . . r> #
            """);
    }

    [Theory]
    [InlineData(Nimbril.CarType.GreenCar)]
    [InlineData(Nimbril.CarType.Joker)]
    public void While_the_other_pad_is_taken_it_waits(Nimbril.CarType car)
    {
        Load("""
            > .                 Teleporter_2_1 TrafficCone_1_2 .
            x x                 x              x               x
            . Teleporter_0_2,g^ .              .               #
            . ^                 .              .               .
            """, targetCount: 9);
        Deploy(0, 0, car);
        // The car on the other pad has left over the upper edge by then.
        AssertBoard("""
            > . . TrafficCone_1_2 .
            x x x x               x
            . . . g>              #
            . ^ . .               .
            """);
    }

    [Fact]
    public void A_tunnel_is_entered_through_its_mouth_only()
    {
        Load("""
            > . Tunnel_3_2_3 .            .
            < . .            .            .
            # . .            Tunnel_4_0_2 .
            . . .            .            <
            . . .            ^            .
            """, targetCount: 9);
        Deploy(0, 0, 'r');
        Assert.Equal(["Exited r"], Events);
        Deploy(4, 3, 'g');
        AssertBoard("""
            > . . .  .
            < . . .  .
            # . . .  .
            . . . g^ <
            . . . ^  .
            """);
    }

    [Theory]
    [InlineData("> . Teleporter_2_1 . . / x x x x x / # Teleporter_0_2 . r> #")]
    [InlineData("> . Teleporter_2_1 . . / x x x x x / # Teleporter_0_2 r> # #")]
    public void A_joker_behind_a_teleporter_takes_the_colour_that_was_shown(string board)
    {
        Load(board);
        Board.GetEndCell(Board.GetCell(0, 0)!, Direction.Right, SpecialCarType.Joker, out var end, out var direction);
        var color = MainGame.GetComponent<DeployController>()!.GetJokerColor(end, direction);
        Deploy(0, 0, Nimbril.CarType.Joker);
        Assert.Equal((EntityColor.Red, EntityColor.Red), (color, end.GetCar()?.Color));
    }

    /// <summary>It goes in just ahead of the police car, which follows it.</summary>
    [Fact]
    public void A_car_that_is_hit_in_a_tunnel_is_removed_once()
    {
        Load("""
            v            . . . . .
            rv           . . . . .
            .            . . . . .
            Tunnel_4_8_3 . . . . .
            .            . . . . .
            .            . . . . .
            .            . . . . .
            .            . . . . .
            .            . . Tunnel_1_3_0 . #
            """);
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.Equal(["DestroyedBySpecialCar r"], Events);
    }

    [Fact]
    public void The_preview_of_a_lane_ends_where_the_car_stops_behind_a_tunnel()
    {
        Load("> . Tunnel_3_2_3 x / x x x x / # . . Tunnel_3_0_2", targetCount: 9);
        var mouth = Board.GetEndCell(Board.GetCell(0, 0)!, Direction.Right, SpecialCarType.None, out var end, out var direction);
        Assert.Equal(("(0, 2)", "(2, 1)", Direction.Left), ($"{mouth}", $"{end}", direction));
        Deploy(0, 0, 'r');
        Assert.Equal(direction, end.GetCar()?.Direction);
    }
}
