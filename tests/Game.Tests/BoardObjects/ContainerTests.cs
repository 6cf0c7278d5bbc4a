/*
 * Checks what containers keep from the cars they hide, and what gets through. Hits are dealt
 * straight to cells of row 0, and the answer is above zero where a hit counted. The deployer at
 * the end of each board is never used.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class ContainerTests : BoardTest
{
    /// <summary>
    /// This doesn't raise DamageInfo.DamageId, so hits in a row belong to one damage event until a
    /// test raises it. A single container counts them all the same.
    /// </summary>
    private float Hit(int column, DamageType type, EntityColor color = EntityColor.Blue)
        => Board.GetCell(0, column)!.OnDamaged(type, DamageInfo.SharedDamageColor(color));

    private Car GetCar(int column) => Board.GetCar(0, column)!;

    [Fact]
    public void A_match_of_its_colour_gives_back_what_it_hides()
    {
        // The container wants blue, so the red hit gives 0 and two blue ones open it. The locker
        // under it comes to light too and still holds the car: it can match but not move.
        Load("r>,Locker_1,Container_3_2 # <");
        var car = GetCar(0);
        Assert.Equal(0, Hit(0, DamageType.MatchingAdjacent, EntityColor.Red));
        Assert.Equal(0.5f, Hit(0, DamageType.MatchingAdjacent));
        Assert.True(car.Hiding);
        Assert.Equal(0.5f, Hit(0, DamageType.MatchingAdjacent));
        Until(() => !car.Hiding);
        Assert.False(Board.GetEntity(EntityType.Locker, 0, 0)!.Hiding);
        Assert.True(car.CanMatch());
        Assert.False(car.MoveEnabled);
    }

    [Fact]
    public void A_special_car_hits_also_what_a_container_hides()
    {
        // One hit from a police car removes both the container and the car in it.
        Load("r>,Container_3_3 # <");
        Assert.True(Hit(0, DamageType.PoliceCar) > 0);
        AssertBoard(". # <");
    }

    /// <summary>It takes a special car two cells, and only what the second one hides is in the open then.</summary>
    [Fact]
    public void A_double_container_shields_both_its_cells()
    {
        Load("""
            r>,Container1x2_1 r> # <
            .                 .  . .
            """);
        Assert.True(GetCar(0).Hiding && GetCar(1).Hiding);
        // The new event makes both cells part of one match. The first cell's hit counts and the
        // second's gives 0, so a match that touches both halves counts once.
        DamageInfo.DamageId++;
        Assert.True(Hit(0, DamageType.MatchingAdjacent) > 0);
        Assert.Equal(0, Hit(1, DamageType.MatchingAdjacent));
        Assert.Equal(0, Hit(1, DamageType.Matching));
        Assert.True(Hit(1, DamageType.PoliceCar) > 0);
        AssertBoard("""
            r> . # <
            .  . . .
            """);
        // The police car took only the car at (0, 1). The one at (0, 0) survives and is free.
        Assert.True(GetCar(0).MoveEnabled && !GetCar(0).Hiding);
    }
}
