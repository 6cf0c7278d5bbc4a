using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class ObstacleTests : BoardTest
{
    private const string Tray = "TrafficConeTray_3_1";
    private const string Logs = "Obstacle1x2_1";
    private const string Barrier = "ConcreteBarrier_1";
    private const string RoadBlock = "RoadBlock";

    /// <summary>A match below the upper row, or a special car through it.</summary>
    private float HitUpperRow(DamageType type, EntityColor color = EntityColor.Red)
    {
        DamageInfo.DamageId++;
        var longest = -1f;
        for (var column = 0; column < Board.ColumnCount; column++)
            longest = System.Math.Max(longest, Board.GetCell(0, column)!.OnDamaged(type, DamageInfo.SharedDamageColor(color)));
        Step();
        return longest;
    }

    [Theory]
    [InlineData("TrafficCone_3_0", DamageType.MatchingAdjacent, 3)]
    [InlineData("TrafficCone_3_0", DamageType.PoliceCar, 1)]
    [InlineData(Barrier, DamageType.MatchingAdjacent, 3)]
    [InlineData(Barrier, DamageType.TowTruck, 1)]
    [InlineData(Logs, DamageType.MatchingAdjacent, 2)]
    [InlineData(Logs, DamageType.PoliceCar, 1)]
    [InlineData(RoadBlock, DamageType.MatchingAdjacent, 4)]
    [InlineData(RoadBlock, DamageType.PoliceCar, 2)]
    [InlineData(Tray, DamageType.MatchingAdjacent, 1)]
    public void Each_stands_for_its_number_of_hits_and_frees_all_its_cells(string token, DamageType type, int hits)
    {
        Load($"""
            {token} . .
            . . .
            < . .
            """);
        Assert.Equal(-1, HitUpperRow(DamageType.Matching));
        Assert.Equal(-1, HitUpperRow(DamageType.RoadRoller));
        for (var hit = 0; hit < hits; hit++)
        {
            Assert.True(Board.GetCell(0, 0)!.HasObject);
            Assert.True(HitUpperRow(type) > 0);
        }
        AssertBoard("""
            . . .
            . . .
            < . .
            """);
        Assert.Equal(-1, HitUpperRow(type));
    }

    [Fact]
    public void Only_its_colour_harms_a_cone()
    {
        Load("TrafficCone_2_3 . <");
        Assert.Equal(-1, HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Red));
        HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Blue);
        AssertBoard("TrafficCone_1_3 . <");
    }

    [Fact]
    public void Of_two_cones_the_second_colour_goes_first()
    {
        Load("DoubleTrafficCone_3_1 . <");
        Assert.Equal(-1, HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Blue));
        HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Red);
        Assert.False(Board.HasColor(EntityColor.Red));
        Assert.Equal(-1, HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Red));
        HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Blue);
        Assert.False(Board.HasColor(EntityColor.Blue));
        AssertBoard(". . <");
    }

    [Fact]
    public void Two_cones_of_one_colour_are_one_for_two_hits()
    {
        Load("DoubleTrafficCone_2_2 . <");
        AssertBoard("TrafficCone_2_2 . <");
    }

    /// <summary>A fallen cone still keeps cars out.</summary>
    [Fact]
    public void A_tray_goes_with_its_last_cone()
    {
        Load($"{Tray} . . <");
        var cells = new[] { Board.GetCell(0, 0)!, Board.GetCell(0, 1)!, Board.GetCell(0, 2)! };
        foreach (var cell in cells)
        {
            Assert.All(cells, static other => Assert.False(other.EnableToEnter(EntityType.Car, Direction.Left)));
            Assert.Equal(0, MainGame.Score);
            cell.OnDamaged(DamageType.MatchingAdjacent, DamageInfo.SharedDamageColor(EntityColor.Green));
        }
        Assert.Equal(3 * Configs.TrafficConeItemScore, MainGame.Score);
        AssertBoard(". . . <");
    }

    [Fact]
    public void A_cone_on_a_tray_glows_once_the_level_has_begun()
    {
        Begin(CreateLevel($"{Tray} . . <"));
        Until(() => Board.GetCell(0, 0)?.Object is not null);
        var light = Board.GetCell(0, 0)!.Object!.gameObject.GetChild("Light")!.GetComponent<SpriteRenderer>()!;
        Assert.Equal(0, light.Color.A);
        Until(() => light.Color.A > 0.1f);
    }

    [Fact]
    public void Traffic_lights_want_red_then_yellow_then_green()
    {
        Load("TrafficLight1x3_1 . . <");
        foreach (var color in new[] { EntityColor.Red, EntityColor.Yellow, EntityColor.Green })
        {
            Assert.True(Board.HasColor(color));
            Assert.Equal(-1, HitUpperRow(DamageType.MatchingAdjacent, EntityColor.Blue));
            Assert.True(HitUpperRow(DamageType.MatchingAdjacent, color) > 0);
            Assert.False(Board.HasColor(color));
        }
        AssertBoard(". . . <");
    }
}
