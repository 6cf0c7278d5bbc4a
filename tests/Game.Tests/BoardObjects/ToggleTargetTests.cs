using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class ToggleTargetTests : BoardTest
{
    private float Hit(int column)
        => Board.GetCell(0, column)!.OnDamaged(DamageType.MatchingAdjacent, DamageInfo.SharedDamageColor(EntityColor.Red));

    /// <summary>Hit in one move, it waits for a second hit through the whole next one.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_building_site_goes_off_when_it_is_left_alone(int moves, bool isOn)
    {
        Load("""
            Construction . . .
            >            . . .
            """, TargetType.CollectConstruction);
        Hit(0);
        for (var move = 0; move < moves; move++)
            Deploy(1, 0, 'r');
        Hit(0);
        Until(() => !TargetController.Instance!.Collecting);
        Assert.Equal(isOn, TargetController.Instance!.Finished);
    }

    [Fact]
    public void Trophy_boxes_turn_after_each_move_and_count_while_open()
    {
        Load("""
            TrophyBox TrophyBox_0 . .
            >         .           . .
            """, TargetType.CollectTrophyBox, targetCount: 2);
        Assert.Equal(-1, Hit(1));
        Assert.True(Hit(0) > 0);
        Until(() => !TargetController.Instance!.Collecting);
        Deploy(1, 0, 'r');
        Assert.True(Hit(1) > 0);
        Assert.Equal(-1, Hit(1));
        Until(() => TargetController.Instance!.Finished);
        AssertBoard("""
            . . . .
            > . . .
            """);
    }
}
