using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeFlowTests() : FlowTest(("MatchThree/Levels/2.txt", "nonsense"))
{
    [Fact]
    public void A_broken_level_is_named_and_leads_back_to_the_map()
    {
        GoHome();
        SettleHome();

        GameManager.PlayMatchThree(2);
        Until(static () => MatchThree.GameManager.Instance is { Ended: true }, "the broken level");
        SettleHome();

        Assert.Contains(Game.LogLines, static line => line.Level == LogLevel.Error && line.Text.Contains("MatchThree/Levels/2"));
        Assert.False(GamePrefs.IsWonMiniGame);
    }

    [Fact]
    public void The_first_level_takes_only_the_swipe_that_its_lesson_shows()
    {
        GoHome();
        SettleHome();
        GameManager.PlayMatchThree(1);
        Until(() => Game.LogLines.Any(static line => line.Text == "Match-3 lesson waits"), "the lesson");
        var match = MatchThree.GameManager.Instance!;
        var moves = match.MoveLeft;

        foreach (var (row, column, toRow, toColumn) in new[] { (3, 5, 2, 5), (2, 5, 1, 5), (2, 5, 2, 4), (2, 5, 2, 6) })
            Swipe(row, column, toRow, toColumn);
        Assert.Equal((moves, 4), (match.MoveLeft, CountLifted()));

        Swipe(2, 5, 3, 5);
        Assert.Equal((moves - 1, 0), (match.MoveLeft, CountLifted()));
        Assert.Empty(MatchThree.TutorialHelper.TutorialParent.GetComponentsInChildren<Graphic>());

        int CountLifted() => match.Board.GetAllCell().Count(static cell => cell.Item?.SortingLayerID == SortingLayers.UIID);

        void Swipe(int row, int column, int toRow, int toColumn)
        {
            var end = Camera.Main!.WorldToScreen(match.Board.Cells[toRow, toColumn].Position);
            Host.Input.Down(Camera.Main.WorldToScreen(match.Board.Cells[row, column].Position));
            Step();
            Host.Input.Move(end);
            Step();
            Host.Input.Up(end);
            Host.Run(Game, 1.5);
        }
    }
}
