using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BarrierTests : BoardObjectTest
{
    [Fact]
    public void An_arm_opens_once_and_only_at_its_post()
    {
        Load(". . . 52_1_3 >");
        Assert.Equal((-1, -1), (Hit(0, 2, DamageType.PoliceCar), Hit(0, 3, DamageType.RoadRoller)));
        Assert.Equal("####.", Blocked);
        Assert.True(Hit(0, 3) > 0);
        Assert.Equal(-1, Hit(0, 3));
        Assert.Equal(("...#.", Configs.BarrierScore), (Blocked, MainGame.Score));
        Assert.False(Board.GetCell(0, 3)!.HasBonusScore);
    }

    [Theory]
    [InlineData(".", "41 . 119 b> 41")]
    [InlineData("41", "41 . b> 41 41")]
    public void A_gate_lets_a_waiting_car_pass_and_shuts_unless_it_stops_there(string behind, string row)
    {
        Load($"x 41 41 41 41 / > r> r> 41 41 / 41 41 119_4_1 41 41 / 41 b> . {behind} 41");
        Deploy(1, 0, 'r');
        AssertBoard($"x 41 41 41 41 / > . . 41 41 / 41 41 119 41 41 / {row}");
    }

    [Fact]
    public void An_open_gate_shuts_only_after_a_move()
    {
        Load("119_3_0 . >");
        PassWithBooster();
        Assert.Equal("#..", Blocked);
        Pass();
        Assert.Equal("##.", Blocked);
    }

    [Fact]
    public void A_folding_barrier_loses_its_farthest_segment_and_scores_with_the_last()
    {
        Load("66_3_4 . . . . >");
        Assert.Equal(-1, Hit(0, 2, DamageType.PoliceCar));
        Assert.Equal(0.7f, Hit(0, 0), 3);
        Wait(1);
        Assert.Equal(("####..", 0), (Blocked, MainGame.Score));
        Hit(0, 0);
        Assert.Equal(0.9f, Hit(0, 0, DamageType.TowTruck), 3);
        Assert.Equal(-1, Hit(0, 0));
        Wait(1);
        Assert.Equal(("#.....", Configs.FoldingBarrierScore), (Blocked, MainGame.Score));
    }

    [Fact]
    public void A_branch_holds_its_cars_until_it_is_cut_back_past_them()
    {
        Load("88_3_4 r^ r^ r^ . / . . . . >");
        Pass();
        Assert.Equal(["Exited p"], Events);
        Assert.Equal(-1, Hit(0, 1));
        Hit(0, 2, DamageType.PoliceCar);
        Wait(1);
        AssertBoard("40 r^ . . . / . . . . >");
        Hit(0, 0);
        Wait(1);
        AssertBoard("40 . . . . / . . . . >");
        Assert.Equal(-1, Hit(0, 0));
    }
}
