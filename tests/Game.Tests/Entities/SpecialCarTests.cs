using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class SpecialCarTests : BoardTest
{
    /// <summary>A joker that ends in the middle of the board, driving right.</summary>
    [Theory]
    [InlineData("x b^ x x / x b^ x x / r> . r> r> / x b^ x x", EntityColor.Red)]
    [InlineData("x b^ x x / x b^ x x / r> . r> r> / x x x x", EntityColor.Red)]
    [InlineData("x b^ x x / x b^ x x / x . r> r> / x x x x", EntityColor.Red)]
    [InlineData("x x x x / x Tree x x / x . r> . / x x x x", EntityColor.Green)]
    [InlineData("x x x x / x Tree x x / r> . r> . / x x x x", EntityColor.Red)]
    [InlineData("x x x x / x b^ x x / x . # . / x y^ x x", EntityColor.Blue)]
    [InlineData("p> x x x / x x x x / x . # . / x x x x", EntityColor.Purple)]
    [InlineData("p> x r> x / x x x x / x . # . / x x x x", EntityColor.None)]
    public void A_joker_takes_the_colour_that_suits_its_place(string board, EntityColor color)
    {
        Load(board);
        Assert.Equal(color, Joker.GetChangeColor(Board.GetCell(2, 1)!, Direction.Right));
    }

    [Fact]
    public void A_joker_matches_where_it_stops()
    {
        Load("""
            x x x #  #  x
            > . . g^ g^ #
            """);
        Deploy(1, 0, Nimbril.CarType.Joker);
        Assert.Equal(["match g (1, 2) (1, 3) (1, 4)"], Events);
    }

    [Theory]
    [InlineData("v x / r^ # / r^ x / # x", "match r (0, 0) (1, 0) (2, 0)")]
    public void Stuck_it_changes_on_its_deployer(string board, string match)
    {
        Load(board);
        Deploy(0, 0, Nimbril.CarType.Joker);
        Assert.Equal([match], Events);
    }

    [Fact]
    public void The_tow_truck_takes_the_cars_ahead_and_at_its_sides()
    {
        Load("""
            x #  #  #  x
            x b^ g^ p^ x
            x #  r^ #  x
            x #  b^ #  x
            x y> .  y> #
            x #  .  #  x
            x x  ^  x  x
            """, targetCount: 9);
        Deploy(6, 2, Nimbril.CarType.Clown);
        Assert.Equal(["DestroyedBySpecialCar b", "DestroyedBySpecialCar y", "DestroyedBySpecialCar y"], Events);
        AssertBoard("""
            x #  #  #  x
            x b^ g^ p^ x
            x #  r^ #  x
            x #  .  #  x
            x .  .  .  #
            x #  .  #  x
            x x  ^  x  x
            """);
    }

    [Fact]
    public void The_police_car_takes_all_in_its_lane_and_nothing_else()
    {
        Load("""
            x b^ #  #    x
            > r^ g^ Tree y^
            x #  #  #    p<
            """);
        Deploy(1, 0, Nimbril.CarType.PoliceCar);
        Assert.Equal(["DestroyedBySpecialCar r", "DestroyedBySpecialCar g", "DestroyedBySpecialCar y"], Events.Take(3));
        Assert.Null(Board.GetCell(1, 3)!.Object);
    }

    [Fact]
    public void The_police_car_hits_a_car_in_a_tunnel_and_drives_through()
    {
        Load("""
            > rv,Tunnel_3_2_1 #  x
            x #               x  x
            . Tunnel_1_0_1    b^ .
            x x               #  x
            """, targetCount: 9);
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.Equal(["DestroyedBySpecialCar r", "DestroyedBySpecialCar b"], Events);
        Assert.Empty(BoardCheck.FindFaults(Board));
    }

    /// <summary>It is still on its way when the police car hits it, or the tow truck takes it.</summary>
    [Theory]
    [InlineData("# / LockerSpawner / . / . / . / . / . / r^ / ^", Nimbril.CarType.PoliceCar)]
    [InlineData("# / . / . / . / . / . / . / r^ / ^", Nimbril.CarType.PoliceCar)]
    [InlineData("# / . / . / . / . / . / . / r^ / ^", Nimbril.CarType.Clown)]
    public void A_car_that_is_taken_on_its_way_arrives_nowhere(string board, Nimbril.CarType special)
    {
        Load(board, targetCount: 9);
        Deploy(Board.RowCount - 1, 0, special);
        Assert.Equal(["DestroyedBySpecialCar r"], Events);
        Assert.Empty(BoardCheck.FindFaults(Board));
        Board.BrowseCells(static cell =>
        {
            Assert.False(cell.HasEntityAbove(EntityType.Locker));
            return true;
        });
    }

    [Fact]
    public void A_snow_car_clears_its_way()
    {
        Load("""
            .         .    <
            SnowCar_3 Snow Snow
            x         #    Snow
            """, TargetType.ClearSnow, targetCount: 3);
        Deploy(0, 2, 'r');
        Assert.Single(Board.GetEntities(EntityType.Snow));
    }
}
