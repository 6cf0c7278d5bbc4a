using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeEndTests : MatchThreeTest
{
    private static string[] Question => !PanelHelper.IsOpen<IPopupConfirmOption>() ? []
        : [.. PanelHelper.GetInstance<IPopupConfirmOption>()!.gameObject.GetComponentsInChildren<UiText>()
            .Select(static text => text.Text)];

    [Theory]
    [InlineData(EventID.SettingRestart, "WoodenBox 2", true)]
    [InlineData(EventID.SettingQuit, "WoodenBox 2", true)]
    [InlineData(EventID.SettingQuit, "WoodenBox 3", false)]
    public void A_level_that_ends_behind_a_question_closes_it(EventID question, string goal, bool isWon)
    {
        Load("# # # / H # #", goal, moves: 1);
        MatchThree.Swipe.Parse("1,0N").Make(Board);
        Messenger.Broadcast(question);
        Assert.NotEmpty(Question);

        Host.Run(Game, 3);

        Assert.Equal((isWon, !isWon, !isWon), (GamePrefs.IsWonMiniGame, Question.Length > 0, Question.Contains("Lose")));
    }

    [Fact]
    public void A_window_that_is_closed_during_the_last_move_costs_no_win()
    {
        Load("# # # / H # #", "WoodenBox 2", moves: 1);
        MatchThree.Swipe.Parse("1,0N").Make(Board);
        Assert.False(GamePrefs.IsWonMiniGame);
        Game.Finish();
        Assert.True(GamePrefs.IsWonMiniGame);
    }

    [Fact]
    public void A_loss_crosses_out_the_missed_goals_until_the_restart()
    {
        Load("# # # / H # #", "WoodenBox 2, Red 5", moves: 1);

        Play("1,0N");
        Assert.Equal(["Tick", "Cross"], GetSigns());

        Match.Replay();
        Assert.Equal(["02", "05"], GetSigns());
    }

    private static string[] GetSigns() => [.. Match.Targets.TargetItemControllers.Select(static goal
        => goal.Displayitem.GetComponentInChildren<UiText>()?.Text
            ?? goal.Displayitem.GetComponentsInChildren<Image>().Last().gameObject.Name)];
}
