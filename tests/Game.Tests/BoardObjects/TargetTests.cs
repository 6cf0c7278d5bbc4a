using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class TargetTests : BoardTest
{
    private float Hit(DamageType type, EntityColor color)
    {
        DamageInfo.DamageId++;
        return Board.GetCell(0, 0)!.OnDamaged(type, DamageInfo.SharedDamageColor(color));
    }

    /// <summary>Another match may hit it while it waits for its flight: it must not count again.</summary>
    [Theory]
    [InlineData("Box", TargetType.CollectBox, 1, Configs.BoxScore)]
    [InlineData("TrashCan_0", TargetType.CollectTrashCan, 1, Configs.Target1HitScore)]
    [InlineData("GasPump", TargetType.CollectGasPump, 2, Configs.GasPumpScore)]
    [InlineData("Snowman", TargetType.CollectSnowman, 3, Configs.SnowmanScore)]
    [InlineData("ColoredSnowman_1", TargetType.CollectColoredSnowman, 3, Configs.ColoredSnowmanScore)]
    [InlineData("StarBox", TargetType.CollectStar, 3, 200)]
    [InlineData("CarStatue", TargetType.BuildCarStatue, 4, Configs.CarStatueScore)]
    public void Each_counts_once_after_its_number_of_hits(string token, TargetType goal, int hits, int score)
    {
        Load($"{token} . <", goal, targetCount: 1);
        Assert.Equal(-1, Hit(DamageType.Matching, EntityColor.Red));
        for (var hit = 0; hit < hits; hit++)
        {
            Assert.False(TargetController.Instance!.Finished);
            Assert.True(Hit(hit == 0 ? DamageType.PoliceCar : DamageType.MatchingAdjacent, EntityColor.Red) > 0);
        }
        Assert.Equal(-1, Hit(DamageType.PoliceCar, EntityColor.Red));
        Until(() => TargetController.Instance!.Finished && !TargetController.Instance.Collecting);
        Assert.Equal(score, MainGame.Score);
        Assert.False(Board.HasColor());
        AssertBoard(". . <");
    }

    [Theory]
    [InlineData("PhoneBox")]
    [InlineData("TrashCan_1")]
    [InlineData("ColoredSnowman_1")]
    public void A_painted_one_needs_its_colour(string token)
    {
        Load($"{token} . <");
        Assert.Equal(-1, Hit(DamageType.MatchingAdjacent, EntityColor.Blue));
        Assert.True(Board.HasColor(EntityColor.Red));
        Assert.True(Hit(DamageType.MatchingAdjacent, EntityColor.Red) > 0);
    }

    [Theory]
    [InlineData("Fountain", TargetType.CollectFountain, 4, Configs.FountainScore)]
    [InlineData("Bench_2", TargetType.CollectBench, 3, Configs.BenchScore)]
    [InlineData("Fountain1x2_1", TargetType.CollectFountain1x2, 2, Configs.Fountain1x2Score)]
    public void A_large_one_loses_a_level_however_many_of_its_cells_are_hit(string token, TargetType goal, int hits, int score)
    {
        Load($"""
            {token} . . <
            . . . .
            """, goal, targetCount: 1);
        for (var hit = 0; hit < hits; hit++)
        {
            DamageInfo.DamageId++;
            Assert.True(Board.GetCell(0, 1)!.OnDamaged(DamageType.PoliceCar, null) > 0);
            Assert.Equal(-1, Board.GetCell(0, 0)!.OnDamaged(DamageType.PoliceCar, null));
        }
        Assert.True(TargetController.Instance!.Finished);
        AssertBoard("""
            . . . <
            . . . .
            """);
        Until(() => !TargetController.Instance.Collecting);
        Assert.Equal(score, MainGame.Score);
    }

    [Fact]
    public void A_flower_wants_matches_of_its_colour()
    {
        Load("Flowerpot . <", TargetType.CollectFlowerpot);
        Assert.Equal(0.5f, Hit(DamageType.MatchingAdjacent, EntityColor.Green));
        Assert.True(Board.HasColor(EntityColor.Green));
        Assert.Equal(-1, Hit(DamageType.MatchingAdjacent, EntityColor.Red));
        Assert.True(Hit(DamageType.MatchingAdjacent, EntityColor.Green) > 0);
        Assert.False(Board.HasColor());
        Assert.True(TargetController.Instance!.Finished);
        AssertBoard(". . <");
    }

    [Fact]
    public void Special_cars_grow_the_colour_with_the_most_cars()
    {
        Assert.Equal(EntityColor.Red, Flowerpot.GetPreferColor((EntityColor.Red, 1), (EntityColor.Blue, 2), (EntityColor.Red, 2)));
        Assert.Equal(EntityColor.Blue, Flowerpot.GetPreferColor((EntityColor.None, 0), (EntityColor.Blue, 1)));
        Assert.Equal(EntityColor.None, Flowerpot.GetPreferColor((EntityColor.None, 0), (EntityColor.None, 0)));
    }

    [Fact]
    public void A_mailbox_sends_letters_while_the_goal_wants_them()
    {
        Load("Mailbox2 . <", TargetType.CollectMail, targetCount: 2);
        for (var letter = 0; letter < 2; letter++)
        {
            Assert.False(TargetController.Instance!.Finished);
            Assert.True(Hit(DamageType.MatchingAdjacent, EntityColor.Red) > 0);
            Until(() => MainGame.Score == (letter + 1) * Configs.MailScore);
        }
        Assert.Equal(-1, Hit(DamageType.MatchingAdjacent, EntityColor.Red));
    }

    [Fact]
    public void A_hydrant_opens_a_side_at_each_hit()
    {
        Load("""
            FireHydrant_0 .
            .             <
            """, TargetType.FixFireHydrant);
        var below = Board.GetCell(1, 0)!;
        Assert.False(below.EnableToEnter(EntityType.Car, Direction.Left));
        Hit(DamageType.MatchingAdjacent, EntityColor.Red);
        Assert.False(below.EnableToEnter(EntityType.Car, Direction.Left));
        Hit(DamageType.MatchingAdjacent, EntityColor.Red);
        Assert.True(below.EnableToEnter(EntityType.Car, Direction.Left));
        Assert.Equal(-1, Hit(DamageType.MatchingAdjacent, EntityColor.Red));
        Until(() => TargetController.Instance!.Finished);
        Assert.Equal(Configs.FireHydrantScore, MainGame.Score);
    }
}
