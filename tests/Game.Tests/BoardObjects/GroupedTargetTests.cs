using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class GroupedTargetTests : BoardObjectTest
{
    private static bool IsWon => TargetController.Instance is { Finished: true, Collecting: false };

    [Fact]
    public void The_little_car_counts_once_and_only_when_both_its_parts_are_in()
    {
        Load("MiniCooperDoor MiniCooperDoor . / . MiniCooper MiniCooperTire / . . >", TargetType.RepairMiniCooper, targetCount: 1);
        Assert.Equal(TargetPart.MoveDuration, Hit(0, 1));
        Assert.Equal(0.58f, Hit(1, 2, DamageType.PoliceCar), 3);
        Wait(1);
        Assert.Equal(-1, Hit(1, 1));
        Hit(0, 0);
        Wait(1);
        Assert.Equal(-1, Hit(1, 1, DamageType.RoadRoller));
        Assert.True(Hit(1, 1) > 0);
        Assert.Equal(-1, Hit(1, 1));
        Until(() => IsWon);
        Assert.Equal(Configs.MiniCooperScore, MainGame.Score);
        AssertBoard(". . . / . . . / . . >");
    }

    [Fact]
    public void A_part_between_two_cars_goes_to_the_first()
    {
        Load("MiniCooper MiniCooperTire MiniCooper >");
        Assert.Same(Board.GetCell(0, 0)!.Object, ((TargetPart)Board.GetCell(0, 1)!.Object!).Group);
    }

    [Theory]
    [InlineData("Sculpture", 3)]
    [InlineData("Sculpture_1", 2)]
    public void A_sculpture_leaves_when_all_six_bricks_are_broken(string token, int columns)
    {
        Load($"{token} . . . / . . . . / . . . >", TargetType.CollectSculpture, targetCount: 1);
        Assert.Equal(-1, Hit(0, 0));
        for (var i = 0; i < 6; i++)
        {
            Assert.False(TargetController.Instance!.Finished);
            Assert.Equal(0.25f, Hit(i / columns, i % columns, DamageType.PoliceCar), 3);
            Assert.Equal(-1, Hit(i / columns, i % columns, DamageType.PoliceCar));
            Wait(0.3f);
        }
        Until(() => IsWon);
        Assert.Equal(Configs.SculptureScore, MainGame.Score);
        Assert.Null(Board.GetCell(0, 0)!.Ground);
    }

    [Fact]
    public void A_pumpkin_is_freed_from_the_far_end_and_collected_by_a_later_hit()
    {
        Load("PumpkinTree_3_3 . . . >", TargetType.CollectPumpkin, targetCount: 1);
        Assert.Equal(-1, Hit(0, 3));
        Assert.Equal(0.7f, Hit(0, 0), 3);
        Assert.Equal(-1, HitAgain(0, 3));
        Assert.Equal(-1, Hit(0, 2));
        Assert.True(Hit(0, 3) > 0);
        Until(() => IsWon);
        Assert.Equal("###..", Blocked);
    }

    [Fact]
    public void A_special_car_cuts_the_vine_where_it_hits_it()
    {
        Load("PumpkinTree_3_4 . . . . >", TargetType.CollectPumpkin, targetCount: 9);
        var tree = (PumpkinTree)Board.GetCell(0, 0)!.Object!;
        Hit(0, 2, DamageType.PoliceCar);
        Assert.Equal(1, tree.Length);
        Step();
        Hit(0, 0, DamageType.TowTruck);
        Assert.Equal(-1, Hit(0, 0));
        Wait(1);
        Assert.InRange(tree.VineSize.X, 0, 0.1f);
        Assert.False(tree.GetComponent<Stalk>()!.Renderer.enabled);
    }
}
