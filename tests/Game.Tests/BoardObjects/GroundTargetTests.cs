using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>Goals that lie on the road, under the cars.</summary>
public class GroundTargetTests : BoardTest
{
    private int Count(EntityType type) => Board.GetEntities(type).Count;

    [Fact]
    public void A_match_clears_the_snow_under_it()
    {
        Load("""
            x #       #       #
            > Snow,r^ Snow,r^ .
            . Snow    .       .
            """, TargetType.ClearSnow, targetCount: 3);
        Deploy(1, 0, 'r');
        Assert.Equal(1, Count(EntityType.Snow));
        Assert.False(TargetController.Instance!.Finished);
        Assert.Equal(Configs.GetMatchingScore(3) + 2 * Configs.SnowScore, MainGame.Score);
    }

    /// <summary>What grows beyond the goal scores, but doesn't count.</summary>
    [Fact]
    public void A_match_that_touches_grass_sows_all_its_cells()
    {
        Load("""
            x #        #  #
            > Grass,r^ r^ .
            """, TargetType.PlantGrass, targetCount: 1, static level => level.MoveCount = 1);
        Deploy(1, 0, 'r');
        Assert.Equal(3, Count(EntityType.Grass));
        Assert.Equal(Configs.GetMatchingScore(3) + 2 * Configs.GrassScore, MainGame.Score);
        Assert.True(TargetController.Instance!.Finished);
    }

    [Fact]
    public void Without_grass_nothing_grows()
    {
        Load("""
            x #  #  #
            > r^ r^ Grass
            """, TargetType.PlantGrass, targetCount: 1);
        Deploy(1, 0, 'r');
        Assert.Equal(1, Count(EntityType.Grass));
    }

    [Fact]
    public void A_broken_road_needs_two_matches()
    {
        Load("""
            x #             #  #
            > BrokenRoad,r^ r^ .
            """, TargetType.FixBrokenRoad, targetCount: 1);
        Deploy(1, 0, 'r');
        Assert.False(TargetController.Instance!.Finished);
        var road = Board.GetEntities(EntityType.BrokenRoad).Single();
        Assert.Equal(-1, road.OnDamaged(DamageType.MatchingAdjacent, null));
        Assert.True(road.OnDamaged(DamageType.Matching, null) > 0);
        Assert.Equal(-1, road.OnDamaged(DamageType.Matching, null));
        Until(() => TargetController.Instance.Finished);
        Assert.Equal(1, Count(EntityType.BrokenRoad));
    }

    [Fact]
    public void Rubble_shows_where_a_car_hides_the_broken_road_until_that_is_whole()
    {
        Load("""
            > BrokenRoad,r^ r^ .
            """, TargetType.FixBrokenRoad, targetCount: 1);
        var road = Board.GetEntities(EntityType.BrokenRoad).Single();
        var rubble = road.gameObject.GetChild(BrokenRoad.RubbleName)!.GetComponent<SpriteRenderer>()!;
        var car = Board.Cars.Single(car => car.Cell == road.Cell).gameObject.GetComponentsInChildren<SpriteRenderer>();
        Assert.All(car, part => Assert.True(part.SortingOrder < rubble.SortingOrder));
        road.OnDamaged(DamageType.Matching, null);
        Host.Run(Game, 1);
        Assert.Equal(1, rubble.Color.A);
        road.OnDamaged(DamageType.Matching, null);
        Host.Run(Game, 1);
        Assert.Equal(0, rubble.Color.A);
    }
}
