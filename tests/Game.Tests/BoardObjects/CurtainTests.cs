/*
 * Checks a curtain over a block of two by two cells, which shields the cars behind it until enough
 * cars of its colour have matched.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class CurtainTests : BoardTest
{
    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void It_opens_when_enough_cars_of_its_colour_have_matched(int count, bool opens)
    {
        // Red matches three: enough for a count of 3, one short of 4.
        Load($"""
            x #  #  #                 #
            > r^ r^ Curtain_1_{count} g^
            . .  .  .                 b^
            . .  .  #                 #
            """);
        var car = Board.GetCar(1, 4)!;
        Assert.True(car.Hiding);
        Assert.Equal(0, car.Cell!.OnDamaged(DamageType.PoliceCar, null));
        Assert.Equal(EntityColor.Red, car.Cell.Color);
        Deploy(1, 0, 'r');
        Assert.Equal(opens, !car.Hiding && car.CanMatch() && car.MoveEnabled);
        // With the red cars gone, the red left on the board is the closed curtain's own.
        Assert.Equal(!opens, Board.HasColor(EntityColor.Red));
        Assert.Equal(!opens, Board.HasEntity(EntityType.Curtain, 2, 3));
    }
}
