/*
 * Plays turns on small boards and checks who moves first, what a leaving car scores, in which
 * order the board calls its tasks and when a level is lost. A test loads a board from text, then
 * sends a car in with Deploy, which spends the turn, or steps the clock by hand. The outcome is
 * read from the board, from Events, from the score or from a log that the test's own callbacks
 * fill.
 */
using System.Collections.Generic;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests.Board;

/// <summary>Who moves when, and what belongs to a turn.</summary>
public class TurnTests : BoardTest
{
    [Fact]
    public void The_car_that_is_sent_in_moves_first()
    {
        // The sent car and the blue one both want (1, 1). Red gets it, so blue has to stay at (0,
        // 1).
        Load("""
            x bv x
            > .  #
            x #  x
            """);
        Deploy(1, 0, 'r');
        AssertBoard("""
            x bv x
            > r> #
            x #  x
            """);
    }

    [Fact]
    public void Then_those_facing_down_go_before_the_others()
    {
        // Blue from above and green from the left compete for (1, 1). The red car only spends the
        // turn: it drives off along the free bottom row and touches neither.
        Load("""
            x  bv x x
            g> .  # x
            x  #  x x
            .  .  . <
            """);
        Deploy(3, 3, 'r');
        AssertBoard("""
            x  .  x x
            g> bv # x
            x  #  x x
            .  .  . <
            """);
    }

    /// <summary>What a car has held drives on in the same turn, however long the chain.</summary>
    [Fact]
    public void A_turn_ends_when_nothing_can_move()
    {
        Load("""
            x x  b^ x
            x g> r^ g<
            > r> r^ #
            x x  y> x
            """);
        Deploy(2, 0, 'r');
        Assert.Empty(BoardCheck.FindFaults(Board));
    }

    [Fact]
    public void Each_further_car_that_leaves_scores_more()
    {
        // The # above the red cars keep them in place until the third arrives. Once they have
        // matched, the row is free and both blue cars drive off to the left.
        Load("""
            x #  #  #  x
            > r^ r^ b< b<
            """);
        var score = MainGame.Score;
        Deploy(1, 0, 'r');
        Assert.Equal(["match r (1, 0) (1, 1) (1, 2)", "Exited b", "Exited b"], Events);
        // The match of three has its own score; the first car to leave then brings 50 and the
        // second 55.
        Assert.Equal(Configs.GetMatchingScore(3) + 50 + 55, MainGame.Score - score);
    }

    [Fact]
    public void Tasks_come_in_their_order_and_finished_ones_once_a_deploy()
    {
        Load("> . #");
        var log = new List<string>();
        // This stays true, so the finished task asks for another pass whenever it is called. The
        // turn comes to an end because it is called only once a deploy.
        var isDirty = true;
        Board.AddTaskOnFinished2(Log("finished 2"), 10);
        Board.AddTaskOnFinished(done =>
        {
            log.Add("finished");
            done(isDirty);
        }, 10);
        // The lower number goes first, whatever the order of adding: 10 runs before 20. The two
        // goals have no number and run as they were set.
        Board.AddTaskOnCheckMatchingFinished(Log("late"), 20).AddTaskOnCheckMatchingFinished(Log("early"), 10);
        Board.SetCheckTargets(CheckTarget("first goal")).SetCheckTargets(CheckTarget("second goal"));
        MainGameEvent.AddListener(MainGameEventID.BoardUpdateFinished, () => log.Add("settled"));

        Deploy(0, 0, 'r');
        // A whole pass is four entries. The first pass logs just the two matching tasks, since the
        // goals are not checked while cars have moved.
        string[] pass = ["early", "late", "first goal", "second goal"];
        // The first pass has moved the car, so there is another; the task asks for one more.
        Assert.Equal([.. pass[..2], .. pass, "finished", .. pass, "finished 2", "settled"], log);

        Callback<Callback> Log(string name) => done =>
        {
            log.Add(name);
            done();
        };

        Callback<Callback<bool>> CheckTarget(string name) => done =>
        {
            log.Add(name);
            done(false);
        };
    }

    [Fact]
    public void A_change_on_a_paused_board_waits()
    {
        Load("""
            > . #
            . . .
            """);
        Board.Paused = true;
        var car = Board.CreateCar(1, 0, EntityColor.Red, Direction.Right, isInfo: false);
        // The way to the right is free, so without the pause the car would drive off during these
        // steps. Afterwards it leaves without any deploy.
        for (var i = 0; i < 60; i++)
            Step();
        Assert.Contains(car, Board.Cars);
        Board.Paused = false;
        Until(() => !Board.Cars.Contains(car));
    }

    [Fact]
    public void Without_a_free_deployer_the_level_is_lost()
    {
        // The # at (0, 1) keeps the car on the only deployer, so no other can be sent in.
        Load("> # / x x");
        Deploy(0, 0, 'r');
        Assert.True(MainGame.IsEnded);
    }
}
