using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>The moves that are left after a win.</summary>
public class BonusRunTests : BoardTest
{
    [Theory]
    [InlineData("> r^ . b^ . / x # x # x", 5, 1, "r b")]
    [InlineData("v x v / r^ # b^ / # x #", 5, 2, "r b")]
    [InlineData("v x v / r^ # b^ / # x #", 1, 1, null)]
    [InlineData("> . . / . # .", 5, 0, "")]
    [InlineData("x # / < r^", 5, 0, "")]
    public void A_police_car_for_each_lane_that_is_worth_it(string board, int moves, int cars, string? destroyed)
    {
        Load(board, targetCount: 9);
        Run(moves);
        Assert.Equal(moves - cars, MainGame.MoveController.Moves);
        if (destroyed is not null)
            Assert.Equal(destroyed, string.Join(' ', Events.Select(static text => text[^1]).Order().Reverse()));
        Assert.Empty(BoardCheck.FindFaults(Board));
    }

    private void Run(int moves)
    {
        Board.Paused = true;
        MainGame.MoveController.Moves = moves;
        var calls = 0;
        BonusScoreController.SpawnPoliceCars(moves, () => calls++);
        Until(() => calls > 0);
        for (var i = 0; i < 120; i++)
            Step();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Each_car_scores_once_at_the_end_of_its_lane()
    {
        Load("> . r^ . / x x # x", targetCount: 9);
        var score = MainGame.Score;
        Run(1);
        Assert.Equal(MainGameConfig.Instance!.ScorePerMove + Configs.CarScore, MainGame.Score - score);
    }

    /// <summary>The score is kept before they drive, so it must leave out what they leave standing.</summary>
    [Theory]
    [InlineData("> RoadBlock . / # . .", 1, 0)]
    [InlineData("> RoadBlock . # / > . . b^", 2, Configs.RoadBlockScore + Configs.CarScore)]
    [InlineData("> r^,Curtain_1_1 b^ / # r^ b^", 1, 0)]
    [InlineData("> r^,Container1x2_0 # / # b^ #", 1, 0)]
    [InlineData("x v x / > r^ b^ / # g^ #", 2, 3 * Configs.CarScore)]
    [InlineData("> r^,Virus_0 # / > b^,Locker_2 #", 2, 2 * Configs.CarScore + 100 + Configs.LockerScore)]
    public void What_is_planned_is_what_the_cars_break(string board, int moves, int score)
    {
        Load(board, targetCount: 9);
        var before = MainGame.Score;
        score += moves * MainGameConfig.Instance!.ScorePerMove;
        Assert.Equal(score, BonusScoreController.Plan(moves));
        Run(moves);
        Assert.Equal(score, MainGame.Score - before);
    }

    /// <summary>The first to come wait longest, and must still be there.</summary>
    [Fact]
    public void All_cars_wait_for_the_last_one()
    {
        Load("v v v v v v v v / r^ r^ r^ r^ r^ r^ r^ r^ / # # # # # # # #", targetCount: 9);
        Board.Paused = true;
        BonusScoreController.SpawnPoliceCars(8, static () => { });
        Until(static () => BonusScoreController.CurrentState == BonusScoreController.State.MovePoliceCars);
        var waiting = MainGame.EffectParent.GetComponentsInChildren<SpriteRenderer>()
            .Count(static car => car.transform.Position.Y > 0 && car.gameObject.Name == "DeployCar");
        // One drives off at once.
        Assert.Equal(7, waiting);
    }

    [Fact]
    public void Taps_hurry_it()
    {
        Assert.True(GetTime(isTapped: true) < 0.7f * GetTime(isTapped: false));

        float GetTime(bool isTapped)
        {
            Load("v v v v v v / r^ r^ r^ r^ r^ r^ / # # # # # #", targetCount: 9);
            Board.Paused = true;
            var isDone = false;
            var start = Clock.Time;
            BonusScoreController.SpawnPoliceCars(6, () => isDone = true);
            Until(() =>
            {
                if (isTapped)
                    BonusScoreController.OnTapped();
                return isDone;
            });
            return Clock.Time - start;
        }
    }
}
