/*
 * Checks covers that lie over several cells, soil and fog, and how hits on one cell carry over to
 * others. Hit starts a new damage event and HitAgain goes on with the same one, which matters for
 * fog.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class CoverTests : BoardObjectTest
{
    [Fact]
    public void The_fifth_hit_blows_up_the_soil_from_that_cell_outwards()
    {
        Load("Soil_5_1 . . . . >");
        // Both cells take four hits and the soil still stands, so a cell counts its own hits.
        for (var dig = 0; dig < 4; dig++)
            Assert.Equal((0.2f, 0.2f), (Hit(0, 2), Hit(0, 0)));
        Assert.Equal(-1, Hit(0, 2, DamageType.RoadRoller));
        // The waits between the steps shrink by a tenth each: 0.3, 0.27, 0.243.
        Assert.Equal(0.5f + 0.3f + 0.27f + 0.243f, Hit(0, 2, DamageType.PoliceCar), 3);
        Assert.Equal(-1, Hit(0, 0));
        // Columns 1 and 3 open about 0.3 seconds after column 2, and 0 and 4 another 0.27 later.
        // The reads at about 0.1, 0.38 and 0.66 fall between.
        foreach (var blocked in (string[])["##.##.", "#...#.", "......"])
        {
            Wait(0.1f);
            Assert.Equal(blocked, Blocked);
            Wait(0.18f);
        }
        Wait(1);
        Assert.Equal(250, MainGame.Score);
    }

    [Fact]
    public void Fog_thins_once_for_a_match_and_frees_its_cars_at_the_second()
    {
        // The fog at (1, 2) touches the other patch only at a corner, so it stays to the end.
        Load("r^,Fog Fog . / . . Fog / . . >");
        var car = Board.GetCar(0, 0)!;
        Assert.True(car.Hiding);
        Assert.Equal((0.2f, 0), (Hit(0, 0), HitAgain(0, 1)));
        Wait(0.5f);
        Assert.False(car.Hiding || car.MoveEnabled || car.CanMatch());
        Assert.Equal("##./..#/...", Blocked);
        Hit(0, 1);
        Wait(1);
        Assert.Equal(["Exited r"], Events);
        Assert.Equal(".../..#/...", Blocked);
    }

    [Fact]
    public void A_police_car_clears_a_whole_area_of_fog()
    {
        // The fog goes from both cells, but the container still shields the red car from the hit
        // that destroys the green one.
        Load("> gv,Fog . / # rv,Container_1_1,Fog #");
        Deploy(0, 0, Nimbril.CarType.PoliceCar);
        Assert.Empty(Board.GetEntities(EntityType.Fog));
        Assert.Equal(["DestroyedBySpecialCar g"], Events);
        Assert.False(Board.GetEntity(EntityType.Container, 1, 1)!.Hiding);
        Assert.False(Board.GetCar(1, 1)!.MoveEnabled);
    }
}
