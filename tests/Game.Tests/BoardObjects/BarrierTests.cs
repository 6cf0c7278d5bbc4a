/*
 * Checks barriers that bar cells beyond their own: an arm, a gate, a folding barrier and a branch.
 * Hit deals one damage event to a cell and gives -1 where the barrier doesn't take it, while Pass
 * lets a turn go by. Blocked then shows which cells a car can't enter.
 */
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

public class BarrierTests : BoardObjectTest
{
    [Fact]
    public void An_arm_opens_once_and_only_at_its_post()
    {
        // The post at column 3 bars the three cells to its left too. Opening frees those, but the
        // post itself still blocks.
        Load(". . . Barrier_1_3 >");
        Assert.Equal((-1, -1), (Hit(0, 2, DamageType.PoliceCar), Hit(0, 3, DamageType.RoadRoller)));
        Assert.Equal("####.", Blocked);
        Assert.True(Hit(0, 3) > 0);
        Assert.Equal(-1, Hit(0, 3));
        Assert.Equal(("...#.", Configs.BarrierScore), (Blocked, MainGame.Score));
        Assert.False(Board.GetCell(0, 3)!.HasBonusScore);
    }

    /// <summary>
    /// The red match at row 1 opens the gate above (3, 2). With a free cell behind, blue goes on to
    /// (3, 3) and the gate shuts; with a # there blue stops at (3, 2) and keeps it open.
    /// </summary>
    [Theory]
    [InlineData(".", "# . ToggleBarrier b> #")]
    [InlineData("#", "# . b> # #")]
    public void A_gate_lets_a_waiting_car_pass_and_shuts_unless_it_stops_there(string behind, string row)
    {
        Load($"x # # # # / > r> r> # # / # # ToggleBarrier_4_1 # # / # b> . {behind} #");
        Deploy(1, 0, 'r');
        AssertBoard($"x # # # # / > . . # # / # # ToggleBarrier # # / {row}");
    }

    [Fact]
    public void An_open_gate_shuts_only_after_a_move()
    {
        Load("ToggleBarrier_3_0 . >");
        // A booster costs no move, so the gate is still open after it.
        PassWithBooster();
        Assert.Equal("#..", Blocked);
        Pass();
        Assert.Equal("##.", Blocked);
    }

    [Fact]
    public void A_folding_barrier_loses_its_farthest_segment_and_scores_with_the_last()
    {
        // It takes three hits. The first leaves columns 0 to 3 blocked and scores nothing; the
        // third leaves just the post and brings the score.
        Load("FoldingBarrier_3_4 . . . . >");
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
        // The three red cars neither match nor move under the branch. The hit at column 2 frees
        // those at columns 2 and 3, which drive off upwards, and the hit on the plant frees the
        // last.
        Load("LockingBarrier_3_4 r^ r^ r^ . / . . . . >");
        Pass();
        Assert.Equal(["Exited p"], Events);
        Assert.Equal(-1, Hit(0, 1));
        Hit(0, 2, DamageType.PoliceCar);
        Wait(1);
        AssertBoard("EmptyObject r^ . . . / . . . . >");
        Hit(0, 0);
        Wait(1);
        AssertBoard("EmptyObject . . . . / . . . . >");
        Assert.Equal(-1, Hit(0, 0));
    }
}
