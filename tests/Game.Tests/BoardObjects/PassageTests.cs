using System;
using System.Numerics;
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
    [InlineData("> . Teleporter_2_1 . . / x x x x x / # Teleporter_0_2 . r> #", EntityColor.Red)]
    [InlineData("> . Teleporter_2_1 . . / x x x x x / # Teleporter_0_2 r> # #", EntityColor.Red)]
    [InlineData("> . Teleporter_2_1 / # x x / r^ Teleporter_0_2 x", EntityColor.None)]
    [InlineData("> . Redirecter_4 rv / x x x #", EntityColor.None)]
    [InlineData("> . PizzaShop_4 / # . # / # r> #", EntityColor.Red)]
    [InlineData("> . . / # # PizzaShop_3 / # r> #", EntityColor.None)]
    public void A_joker_takes_the_colour_that_was_shown(string board, EntityColor taken)
    {
        Load(board);
        Board.GetEndCell(Board.GetCell(0, 0)!, Direction.Right, SpecialCarType.Joker, out var end, out var direction);
        var color = MainGame.GetComponent<DeployController>()!.GetJokerColor(end, direction);
        Deploy(0, 0, Nimbril.CarType.Joker);
        Assert.Equal((taken, taken), (color, end.GetCar()?.Color ?? EntityColor.None));
    }

    [Fact]
    public void What_has_left_over_a_teleporter_does_not_come_back()
    {
        Load("> . Teleporter_2_3 . / x x x x / > FireTruck_3 . Teleporter_0_2,gv / x x x #", targetCount: 9);
        Deploy(0, 0, 'b');
        Deploy(2, 0, Nimbril.CarType.PoliceCar);
        Assert.Equal(["DestroyedBySpecialCar g", "Exited b"], Events);
    }

    /// <summary>The blue car takes the other pad while the green one shrinks.</summary>
    [Fact]
    public void A_car_that_has_to_wait_after_all_can_be_seen()
    {
        Load("""
            x  v  x              . x
            b> r< Teleporter_4_0 . .
            g> y< .              . Teleporter_4_2
            x  x  x              x x
            Teleporter_1_2 . Teleporter_2_4 # x
            """, targetCount: 9);
        Stutter = new Random(1);
        Deploy(0, 1, Nimbril.CarType.PoliceCar);
        Assert.Equal((EntityColor.Green, Vector3.One), (Board.GetCar(2, 4)?.Color, Board.GetCar(2, 4)?.transform.LocalScale));
        Assert.Equal(EntityColor.Blue, Board.GetCar(4, 2)?.Color);
    }

    [Fact]
    public void A_ring_of_teleporters_lets_a_police_car_go()
    {
        Load("""
            x x              v            x              x
            . Teleporter_3_3 Redirecter_3 Teleporter_3_1 .
            x x              #            x              x
            . Teleporter_1_3 .            Teleporter_1_1 .
            """, targetCount: 9);
        Deploy(0, 2, Nimbril.CarType.PoliceCar);
        Assert.Empty(Events);
    }

    [Fact]
    public void A_police_car_leaves_a_tunnel_whose_far_end_is_taken()
    {
        Load("> . Tunnel_3_2_3 x / x x x x / . rv . Tunnel_3_0_2,gv / x # x #", targetCount: 9);
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.Equal(["DestroyedBySpecialCar r"], Events);
    }

    [Theory]
    [InlineData("Tunnel_2_1_0 . / Tunnel_4_0_0 . / > .")]
    [InlineData("Tunnel_1_0_3 Tunnel_3_0_2 Tunnel_1_0_1 Tunnel_3_0_0 / x x > .")]
    public void Tunnels_in_a_ring_are_closed(string board)
    {
        Load(board);
        Assert.False(Board.GetCell(0, 0)!.EnableToEnter(EntityType.Car, Board.GetEntity(EntityType.Tunnel, 0, 0)!.Direction));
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
