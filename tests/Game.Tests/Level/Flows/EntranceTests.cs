using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class EntranceTests : LevelFlowTest
{
    private const string Street = "[a:29,b:1,c:20,d:1_2_3,e:1_1_0_0_0,f:1_0_0,g:6,h:1,i:[21_3||42_3_1|42_3_2||109]";
    private const int WithoutMap = 2;

    [Fact]
    public void The_goal_card_shows_during_the_entrance_and_the_first_move_waits_for_both()
    {
        Enter(WithoutMap, Street + "]");
        var start = Clock.Time;
        Host.Run(Game, 0.2);
        Assert.True(PanelHelper.IsOpen<IStartLevel>());
        UntilTurn(WithoutMap);
        Assert.False(PanelHelper.IsOpen<IStartLevel>());
        Assert.InRange(Clock.Time - start, 1.5, 2.5);
    }

    [Fact]
    public void The_goal_card_follows_a_demonstration()
    {
        Enter(WithoutMap, $"{Street},s:{(int)EntityType.Box + 1}]");
        Until(static () => Info.Active || PanelHelper.IsOpen<IStartLevel>(), "the first of them");
        Assert.Equal((true, false), (Info.Active, PanelHelper.IsOpen<IStartLevel>()));
        Until(static () => TutorialPopup.WaitsForTap, "its text");
        Host.Input.Press(Key.Escape);
        Until(PanelHelper.IsOpen<IStartLevel>, "the card");
    }

    [Fact]
    public void Whoever_comes_from_the_map_is_not_told_the_goal_again()
    {
        Enter(12, Street + "]");
        while (!Level.Interactable)
        {
            Assert.False(PanelHelper.IsOpen<IStartLevel>());
            Step();
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void Taps_on_an_arrow_hurry_the_entrance_and_send_no_car(int taps)
    {
        Enter(12, Street + "]");
        Host.Run(Game, 0.7);
        var arrow = Nimbril.Board.Instance.GetCellPosition(0, 0);
        for (; taps > 0; taps--)
        {
            TapAt(arrow);
            Host.Run(Game, 0.1);
        }
        Host.Run(Game, 0.4);
        Assert.Equal((true, 0), (Level.Interactable, Level.UsedMoves));

        // Who has seen his car by now is heard.
        TapAt(arrow);
        Assert.False(Level.Interactable);
    }

    private void Enter(int level, string text)
    {
        Assets.Add($"levels/Classic/Levels/{level}.txt", text);
        var old = Level;
        LoadLevel(level);
        Until(() => MainGame.Active && Level != old, "the level");
    }
}
