using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class EntranceTests : LevelFlowTest
{
    private const string Street = "[a:29,b:1,c:20,d:1_2_3,e:1_1_0_0_0,f:1_0_0,g:6,h:1,i:[21_3||42_3_1|42_3_2||109]";

    [Fact]
    public void The_goal_card_follows_the_entrance()
    {
        Enter(Street + "]");
        var hasShone = false;
        MainGameEvent.AddListener(MainGameEventID.BoardHighlighted, () => hasShone = true);
        Until(() => hasShone || PanelHelper.IsOpen<IStartLevel>(), "the first of them");
        Assert.Equal((true, false), (hasShone, PanelHelper.IsOpen<IStartLevel>()));
        Until(PanelHelper.IsOpen<IStartLevel>, "the card");
        UntilTurn(12);
        Assert.False(PanelHelper.IsOpen<IStartLevel>());
    }

    [Fact]
    public void The_goal_card_follows_a_demonstration()
    {
        Enter($"{Street},s:{(int)EntityType.Box + 1}]");
        Until(static () => Info.Active || PanelHelper.IsOpen<IStartLevel>(), "the first of them");
        Assert.Equal((true, false), (Info.Active, PanelHelper.IsOpen<IStartLevel>()));
        Until(static () => TutorialPopup.WaitsForTap, "its text");
        Host.Input.Press(Key.Escape);
        Until(PanelHelper.IsOpen<IStartLevel>, "the card");
    }

    /// <summary>As of a purchase that he has hardly waited for.</summary>
    [Fact]
    public void A_gift_during_the_entrance_is_taken_before_anything_is_shown()
    {
        SkipsDemonstrations = false;
        Enter($"{Street},s:{(int)EntityType.Box + 1}]");
        PanelHelper.ShowReward(ItemType.Coin, 5, null);
        Host.Run(Game, 6);
        Assert.False(Info.Active);
        ClaimReward();
        Until(static () => Info.Active, "the demonstration");
    }

    [Theory]
    [InlineData(LevelType.Saga, "Hard level 20")]
    [InlineData(LevelType.Master, "Master Level")]
    [InlineData(LevelType.Rush, "Level 1")]
    [InlineData(LevelType.Adventure, "Level 1")]
    [InlineData(LevelType.BrainOut, "Puzzle 01")]
    public void Every_kind_of_level_tells_its_name_and_goal(LevelType type, string title)
    {
        GamePrefs.SetMaxLevel(20);
        MainGame.LevelType = type;
        Game.Scenes.Load(Scenes.MainGame);
        SkipsDemonstrations = true;
        Until(() =>
        {
            if (PanelHelper.IsOpen<ILevelMessage>())
                Host.Input.Press(Key.Escape);
            return PanelHelper.IsOpen<IStartLevel>();
        }, "the card");
        Assert.Equal([title, Configs.GetTargetDescription(Level.LevelData.TargetType)],
            PanelHelper.GetInstance<IStartLevel>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void Taps_on_an_arrow_hurry_the_entrance_and_send_no_car(int taps)
    {
        Enter(Street + "]");
        Host.Run(Game, 0.7);
        var arrow = Nimbril.Board.Instance.GetCellPosition(0, 0);
        for (; taps > 0; taps--)
        {
            TapAt(arrow);
            Host.Run(Game, 0.1);
        }
        Until(() => Level.Interactable, "the first turn");
        Host.Run(Game, 0.4);
        Assert.Equal((true, 0), (Level.Interactable, Level.UsedMoves));

        // Who has seen his car by now is heard.
        TapAt(arrow);
        Assert.False(Level.Interactable);
    }

    [Fact]
    public void Whoever_goes_on_drumming_gets_his_cars()
    {
        Enter(Street + "]");
        for (var taps = 0; taps < 40; taps++)
        {
            TapAt(Nimbril.Board.Instance.GetCellPosition(0, 0));
            Host.Run(Game, 0.1);
        }
        Assert.NotEqual(0, Level.UsedMoves);
    }

    private void Enter(string text)
    {
        Assets.Add("levels/Classic/Levels/12.txt", text);
        var old = Level;
        LoadLevel(12);
        Until(() => MainGame.Active && Level != old, "the level");
    }
}
