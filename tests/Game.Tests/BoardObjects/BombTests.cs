/*
 * Checks the two bombs that change what lies around them: one paints cars, the other spreads snow.
 * A bomb is set off by a match beside it or by a direct call to its cell's OnDamaged. The effect
 * comes later, so the tests step the clock until it shows.
 */
using System;
using System.Numerics;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BombTests : BoardTest
{
    [Fact]
    public void Paint_makes_the_cars_beside_it_match()
    {
        // The red match touches the bomb at (2, 1) from above. Its paint turns the green car at
        // (2, 2) blue, which makes three with the blue ones.
        Load("""
            # #           #  #  #
            > r^          r^ #  #
            # ColorBomb_3 gv bv bv
            # #           #  #  #
            """);
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)", "match b (2, 2) (2, 3) (2, 4)"], Events);
        Assert.False(Board.HasColor());
    }

    [Fact]
    public void Paint_flies_to_the_car_which_takes_the_colour_when_it_lands()
    {
        Load("""
            #           # <
            ColorBomb_1 b> #
            """);
        var car = Board.GetCell(1, 1)!.GetCar()!;
        Board.GetCell(1, 0)!.OnDamaged(DamageType.MatchingAdjacent, null);
        GameObject? splash = null;
        // The splash isn't expected right after the hit, so the clock runs until it appears.
        Until(() => (splash = MainGame.EffectParent.gameObject.GetChild("ColorBombSpread")).Exists());
        var longestStep = 0f;
        while (car.Color == EntityColor.Blue)
        {
            var place = splash!.transform.Position;
            Step();
            // The longest way covered in one step is kept, so that a jump would show even if the
            // splash ended in the right place.
            longestStep = Math.Max(longestStep, Vector3.Distance(place, splash.transform.Position));
        }
        // The colour must change in the very step in which the splash reaches the car, neither
        // before nor after.
        Assert.Equal((EntityColor.Red, car.Position), (car.Color, splash!.transform.Position));
        Assert.InRange(longestStep, 0, 0.1f);
    }

    /// <summary>
    /// Snow goes to the bomb's own cell and the four that share an edge with it, which makes 5. In
    /// the top row there is none above, so 4. The snow already lying below the bomb isn't doubled.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 5)]
    [InlineData(0, 1, 4)]
    public void Snow_covers_the_cells_around_its_bomb(int row, int column, int count)
    {
        Load(row == 0 ? """
            . SnowBomb . <
            . Snow     . .
            . .        . .
            """ : """
            . .        . <
            . SnowBomb . .
            . Snow     . .
            """);
        var cell = Board.GetCell(row, column)!;
        Assert.True(cell.OnDamaged(DamageType.MatchingAdjacent, null) > 0);
        // A bomb goes off once, so a second hit is refused even from a police car.
        Assert.Equal(-1, cell.OnDamaged(DamageType.PoliceCar, null));
        Until(() => cell.HasSnow);
        Assert.Equal(count, Board.GetEntities(EntityType.Snow).Count);
    }
}
