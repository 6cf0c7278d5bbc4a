using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class MatchThreeFlowTests() : FlowTest(
    ("MatchThree/Levels/2.txt", "nonsense"), ("MatchThree/Levels/3.txt", "[row:1,row:2]"))
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_broken_level_is_named_and_leads_back_to_the_map(int level)
    {
        GoHome();
        SettleHome();

        GameManager.PlayMatchThree(level);
        Until(static () => MatchThree.GameManager.Instance is { Ended: true }, "the broken level");
        SettleHome();

        Assert.Contains(Game.LogLines, line => line.Level == LogLevel.Error && line.Text.Contains($"MatchThree/Levels/{level}"));
        Assert.False(GamePrefs.IsWonMiniGame);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 2)]
    public void The_first_level_takes_only_the_swap_that_its_lesson_shows_from_either_side(int row, int toRow)
    {
        GoHome();
        SettleHome();
        GameManager.PlayMatchThree(1);
        Until(() => Game.LogLines.Any(static line => line.Text == "Match-3 lesson waits"), "the lesson");
        var match = MatchThree.GameManager.Instance!;
        var moves = match.MoveLeft;

        foreach (var (wrongRow, besideRow, besideColumn) in new[] { (2, 1, 5), (2, 2, 4), (2, 2, 6), (3, 3, 4), (3, 3, 6), (3, 4, 5) })
            Swipe(wrongRow, 5, besideRow, besideColumn);
        Swipe(3, 4, 2, 4);
        Assert.Equal((moves, 4), (match.MoveLeft, CountLifted()));

        Swipe(row, 5, toRow, 5);
        Assert.Equal((moves - 1, 0), (match.MoveLeft, CountLifted()));
        Assert.Empty(MatchThree.TutorialHelper.TutorialParent.GetComponentsInChildren<Graphic>());

        int CountLifted() => match.Board.GetAllCell().Count(static cell => cell.Item?.SortingLayerID == SortingLayers.UIID);

        void Swipe(int startRow, int startColumn, int endRow, int endColumn)
        {
            var end = Camera.Main!.WorldToScreen(match.Board.Cells[endRow, endColumn].Position);
            Host.Input.Down(Camera.Main.WorldToScreen(match.Board.Cells[startRow, startColumn].Position));
            Step();
            Host.Input.Move(end);
            Step();
            Host.Input.Up(end);
            Host.Run(Game, 1.5);
        }
    }
}
