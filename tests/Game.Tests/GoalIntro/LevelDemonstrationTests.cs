using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.Actions;
using Xunit;

namespace Game.Tests.GoalIntro;

/// <summary>How a player comes to a demonstration, and back to his level.</summary>
public class LevelDemonstrationTests : DemonstrationTest
{
    private string[] Shown => [.. Game.LogLines.Select(static line => line.Text)
        .Where(static text => text.StartsWith("Demonstration ") && text != "Demonstration closed").Select(static text => text[14..])];

    private static bool Hinting => Nimbril.Board.Instance.GetComponentInChildren<HintController>() is { Playing: true };

    /// <summary>Whether the board of the level is drawn behind the scenery.</summary>
    private static bool IsBoardHidden => Nimbril.Board.Instance.GetComponent<SortingGroup>() is { SortingOrder: < -100 };

    [Fact]
    public void The_info_buttons_show_goal_and_booster_and_cost_nothing()
    {
        var (moves, jokers) = (Level.MoveController.Moves, GamePrefs.Jokers);
        Control("Boosters").GetChild("JokerButton", includeInactive: true)!.SetActive(true);
        foreach (var button in (string[])["GoalInfo", "JokerInfo"])
        {
            Tap(Control(button));
            Host.Run(Game, 2);
            Assert.True(Info.Active && IsBoardHidden && !Level.Interactable && !Level.ShowingUI);
            Dismiss();
            Host.Run(Game, 2);
            Assert.True(Level.Interactable && Level.ShowingUI && !IsBoardHidden);
        }
        Assert.Equal(Info.CreateInfo(Level.LevelData.TargetType)!.GetType().Name, Shown[0]);
        Assert.Contains("RainbowBus", Shown[1]);
        Assert.Equal((moves, jokers, BoosterType.None), (Level.MoveController.Moves, GamePrefs.Jokers, Level.SelectedBooster));
    }

    [Fact]
    public void Three_wrong_touches_in_a_row_bring_the_demonstration_of_the_goal_and_then_one_hint()
    {
        var car = Nimbril.Board.Instance.Cars[0].Cell!;
        var free = FindFreeCell();
        var matching = Nimbril.Board.Instance.Cars.Select(static other => other.Color)
            .First(static color => Nimbril.Board.Instance.GetHint(color, isSmart: true, out _, []) is not null);
        Level.SetMoveCar(new MoveCarData(matching.ToCarType()));
        foreach (var cell in (Cell[])[car, car, free, car, car])
            Level.OnCellPressed(cell.Row, cell.Column);
        Assert.False(Info.Active);
        Level.OnCellPressed(car.Row, car.Column);
        Assert.True(Info.Active);
        Host.Run(Game, 2);
        Assert.False(Hinting);
        Dismiss();
        Assert.True(Level.Interactable);
        // Long before the hint for a player who just waits.
        Host.Run(Game, 0.5);
        Assert.True(Hinting);
        Until(static () => !Hinting, "the end of the hint");
    }

    /// <summary>They stop behind others, or drive across the board and away.</summary>
    [Theory]
    [InlineData("21_3||42_3_1|42_3_2|41", "21_3||42_3_2|42_3_1|41", true)]
    [InlineData("21_3||||", "21_3||||", false)]
    public void Three_cars_in_a_row_that_no_other_can_join_bring_it_too(string lane, string other, bool isExpected)
    {
        Assets.Add("levels/Classic/Levels/16.txt", $"[a:29,b:1,c:9,e:1_1_1_1_1,g:4,h:5,i:[{lane}|{other}|{lane}|109||||]]");
        SkipsDemonstrations = true;
        LoadLevel(16);
        UntilTurn(16);
        SkipsDemonstrations = false;
        OverrideRemote("""{ "skip_tutorial_to_level": 0 }""");
        var board = Nimbril.Board.Instance;
        var colors = Enumerable.Range(0, Entity.ColorCount).Select(static color => (EntityColor)color)
            .Except(board.Cars.Select(static car => car.Color)).ToArray();
        for (var row = 0; row < 3; row++)
        {
            Assert.False(Info.Active);
            Level.SetMoveCar(new MoveCarData(colors[row % 2].ToCarType()));
            Level.Deploy(row, 0, Direction.Right, isTutorialBooster: false);
            Until(() => Level.Interactable || Info.Active, "the end of the turn");
        }
        Assert.Equal(isExpected, Info.Active);
    }

    [Fact]
    public void Outside_the_saga_only_the_info_button_brings_it()
    {
        MainGame.LevelType = LevelType.Master;
        var car = Nimbril.Board.Instance.Cars[0].Cell!;
        for (var touch = 0; touch < 3; touch++)
            Level.OnCellPressed(car.Row, car.Column);
        Assert.False(Info.Active);
        Level.ShowTargetInfo();
        Assert.True(Info.Active);
    }

    /// <summary>The info button shows a goal again, but no obstacle.</summary>
    [Theory]
    [InlineData(16, 1)]
    [InlineData(18, 2)]
    public void A_new_kind_is_shown_before_the_goal_card_and_an_obstacle_at_each_try(int level, int times)
    {
        LoadLevel(level);
        Until(static () => Info.Active, "the demonstration");
        Host.Run(Game, 10);
        Assert.False(Level.Interactable || PanelHelper.IsOpen<IStartLevel>());
        Assert.Equal([Info.CreateInfo(Level.LevelData.NewEntityType, isNew: true)!.GetType().Name], Shown);
        Dismiss();
        Assert.False(TutorialPopup.Showing);
        Until(PanelHelper.IsOpen<IStartLevel>, "the goal card");
        Until(() => Level.Interactable, "the first turn");

        SkipsDemonstrations = true;
        var old = Level;
        Level.Restart(isRetry: false);
        Until(() => MainGame.Active && Level != old && Level.Interactable, "the first turn again");
        Assert.Equal(times, Shown.Length);
    }

    [Fact]
    public void A_script_that_throws_gives_the_level_back()
    {
        var calls = 0;
        Info.Play(new Broken(), () => calls++);
        Host.Run(Game, 2);
        Assert.True(calls == 1 && !Info.Active && Level.ShowingUI && !TutorialPopup.Showing);
        Assert.Contains(nameof(Broken), Assert.Single(Errors));
    }

    [Fact]
    public void One_may_follow_another_at_once_and_closes_when_it_loses_its_text()
    {
        var calls = 0;
        var second = new Info.HelpTrain();
        Info.Play(EntityType.Snow, () => Info.Play(second, () => calls++));
        Host.Run(Game, 1);
        TutorialHelper.HidePopup(null);
        Until(() => second.PassCount == 2, "the second pass of the second one");
        Dismiss();
        Host.Run(Game, 2);
        Assert.True(calls == 1 && Level.ShowingUI && !IsBoardHidden);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_catalogue_picks_by_goal_and_by_whether_the_kind_is_new()
    {
        (Info.InfoController? Script, Type? Expected)[] cases =
        [
            (Info.CreateInfo(EntityType.TrafficCone, isNew: true), typeof(Info.RemoveTrafficConeForAmbulance)),
            (Info.CreateInfo(EntityType.TrafficCone, isNew: false), typeof(Info.RemoveTrafficCone)),
            (Info.CreateInfo(EntityType.Locker, isNew: true), typeof(Info.RemoveLocker)),
            (Info.CreateInfo(EntityType.Deployer, isNew: false), null),
            (Info.CreateInfo(TargetType.None), typeof(Info.ClearBoard)),
            (Info.CreateInfo(TargetType.CollectFountain), typeof(Info.BuildFountain)),
            (Info.CreateInfo(BoosterType.Joker, TargetType.CollectTree), typeof(Info.RainbowBusColoredTarget1Hit)),
            (Info.CreateInfo(BoosterType.Joker, TargetType.CollectBox), typeof(Info.RainbowBusTarget1Hit)),
            (Info.CreateInfo(BoosterType.Joker, TargetType.ClearSnow), typeof(Info.UseRainbowBus)),
            (Info.CreateInfo(BoosterType.Clown, TargetType.PlantGrass), typeof(Info.UseTowTruck)),
            (Info.CreateInfo(BoosterType.PoliceCar, TargetType.PlantGrass), typeof(Info.PoliceCarGrass)),
            (Info.CreateInfo(BoosterType.PoliceCar, TargetType.CollectTrashCan), typeof(Info.UsePoliceCar)),
        ];
        Assert.Equal(cases.Select(static item => item.Expected), cases.Select(static item => item.Script?.GetType()));
    }

    [Fact]
    public void One_with_a_board_of_its_own_repeats_itself_and_takes_its_hand_along()
    {
        var (roots, calls) = (Game.Scenes.Active.Roots.Count(), 0);
        var demonstration = new GameObject("How to play").AddComponent<OwnBoard>();
        demonstration.Overlay = InfoShade.Add(demonstration.gameObject);
        demonstration.Play(() => calls++);
        Host.Run(Game, 5);
        Assert.Equal("reset pass reset pass reset", string.Join(' ', demonstration.Events));
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1);
        Assert.Equal((1, roots), (calls, Game.Scenes.Active.Roots.Count()));
    }

    [Fact]
    public void One_with_a_board_of_its_own_closes_when_another_text_replaces_its_own()
    {
        var calls = 0;
        var demonstration = new GameObject("How to play").AddComponent<OwnBoard>();
        demonstration.Overlay = InfoShade.Add(demonstration.gameObject);
        demonstration.Play(() => calls++);
        Host.Run(Game, 1);
        TutorialHelper.ShowPopup(new("Another", null) { RaycastTarget = true });
        Host.Run(Game, 1);
        Assert.Equal((1, false, true), (calls, demonstration.Exists(), TutorialPopup.Showing));
    }

    private sealed class OwnBoard : InfoBehaviour
    {
        public List<string> Events { get; } = [];

        public override void Play(Callback? closeCallback)
        {
            base.Play(closeCallback);
            Play(gameObject.Child("Board"), new Vector2(4), "How to play", popupTop: -3);
        }

        protected override ActionX CreateAction() => Sequence.Create(1, () => Events.Add("pass"));

        protected override void Reset() => Events.Add("reset");
    }

    private sealed class Broken : Info.InfoController
    {
        protected override ActionX CreateAction()
        {
            Init(5, 5, InfoTextID.ClearSnow, EntityColor.Red);
            throw new InvalidOperationException();
        }
    }
}
