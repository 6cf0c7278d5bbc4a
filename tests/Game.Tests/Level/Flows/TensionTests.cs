using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>What a level tells the player about how near he is to winning or losing.</summary>
public sealed class TensionTests : LevelFlowTest
{
    [Fact]
    public void The_move_counter_warns_from_five_on_until_more_moves_come()
    {
        var counter = Level.MoveController;
        bool WarnsAt(int moves)
        {
            counter.Moves = moves;
            return counter.Warning!.IsOn;
        }

        Assert.Equal([false, true, true, false], [WarnsAt(6), WarnsAt(5), WarnsAt(0), WarnsAt(12)]);
    }

    [Theory]
    [InlineData(1, TextID.Title_Level_Failed)]
    [InlineData(2, TextID.Title_Level_Failed_Far)]
    public void A_loss_is_called_close_only_when_little_was_left(int left, TextID title)
    {
        for (var i = left; i < Level.LevelData.TargetCount; i++)
            MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
        RunOutOfMoves();
        Until(PanelHelper.IsOpen<ILevelFailed>, "the banner");

        var texts = PanelHelper.GetInstance<ILevelFailed>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text);
        Assert.Contains(TextManager.GetText(title), texts);
    }
}
