using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

public sealed class LivesFlowTests : LevelFlowTest
{
    private static string[] Question
        => [.. PanelHelper.GetInstance<IConfirmRestart>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text)];

    private void StartWithLastLife()
    {
        LoadLevel(9);
        UntilTurn(9);
        Assert.Equal(GamePrefs.MaxLives - 1, GamePrefs.Lives);
        while (GamePrefs.HasLife)
            GamePrefs.RemoveLife();
        GamePrefs.Coins = 1000;
    }

    private void Ask(EventID what)
    {
        Messenger.Broadcast(what);
        UntilPopup<IConfirmRestart>();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_who_closes_the_game_in_mid_level_is_told_of_the_lost_life(bool leavesBefore)
    {
        LoadLevel(9);
        UntilTurn(9);
        if (leavesBefore)
        {
            Level.Quit();
            SettleHome();
        }
        RestartGame();
        SettleHome();
        Assert.Equal(leavesBefore, PanelHelper.GetInstance<IPopupNotice>(autoSpawn: false) is null);
        Assert.Equal(GamePrefs.MaxLives - 1, GamePrefs.Lives);
    }

    [Fact]
    public void A_retry_without_a_life_offers_more_and_leads_back_when_they_are_refused()
    {
        StartWithLastLife();
        var lost = Level;
        RunOutOfMoves();
        Until(() => UserInput.Enabled && OpenPopups.Any(), "the offer of moves");
        Host.Run(Game, 1);
        Host.Input.Press(Key.Escape);
        foreach (var answer in new[] { "CloseButton", "RefillButton" })
        {
            UntilPopup<IRetry>();
            TapPart<IRetry>("RetryButton");
            UntilPopup<IBuyLiveIngame>();
            Host.Run(Game, 1);
            Assert.Same(lost, Level);
            TapPart<IBuyLiveIngame>(answer);
        }
        ClaimReward();
        Until(() => MainGame.Active && Level != lost && Level.Interactable, "another try");
        Assert.Equal(GamePrefs.MaxLives - 1, GamePrefs.Lives);
    }

    [Fact]
    public void A_restart_without_a_life_leaves_the_level_as_it_is()
    {
        StartWithLastLife();
        var level = Level;
        Ask(EventID.SettingRestart);
        TapPart<IConfirmRestart>("NegativeButton");
        UntilPopup<IBuyLiveIngame>();
        Host.Run(Game, 1);
        TapPart<IBuyLiveIngame>("CloseButton");
        Host.Run(Game, 2);
        Assert.Equal((level, true, true), (Level, Level.Interactable, UserInput.Enabled));
    }

    [Theory]
    [InlineData("CloseButton", true)]
    [InlineData("RefillButton", false)]
    public void The_winning_turn_waits_until_the_player_has_decided_on_a_restart(string answer, bool isWon)
    {
        StartWithLastLife();
        var level = Level;
        ReachGoal();
        var cell = FindFreeCell();
        level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        ButtonSettingIngame.OnClick();
        Host.Run(Game, 10);
        TapPart<ISettingInGame>("RestartButton");
        UntilPopup<IConfirmRestart>();
        TapPart<IConfirmRestart>("NegativeButton");
        UntilPopup<IBuyLiveIngame>();
        Host.Run(Game, 1);
        Assert.False(level.IsEnded);

        TapPart<IBuyLiveIngame>(answer);
        if (!isWon)
            ClaimReward();
        Until(() => level.IsEnded || !level.Exists(), "the end of the level");
        Assert.Equal(isWon ? 10 : 9, GamePrefs.MaxLevel);
    }

    [Theory]
    [InlineData(2, false, false)]
    [InlineData(9, false, true)]
    [InlineData(9, true, false)]
    public void Giving_up_names_the_life_only_when_it_costs_one(int level, bool isUnlimited, bool costsLife)
    {
        LoadLevel(level);
        UntilTurn(level);
        if (isUnlimited)
            GamePrefs.AddUnlimitedLives(600);
        Ask(EventID.SettingRestart);
        Assert.Equal((costsLife, costsLife), (Question.Contains("This costs you a life."), Question.Contains("-1")));
    }

    [Fact]
    public void Without_limit_a_level_costs_no_life_and_its_win_gives_none_back()
    {
        LoadLevel(9);
        UntilTurn(9);
        GamePrefs.AddUnlimitedLives(600);
        GamePrefs._FreeLives = 3;
        PlayAgain();
        Assert.Equal(3, GamePrefs.Lives);
        WinAtOnce();
        Assert.Equal(3, GamePrefs.Lives);
    }

    [Fact]
    public void Leaving_warns_of_the_row_of_wins_and_ends_on_the_home_screen_without_the_points()
    {
        Assets.Add("config/remote.json", """{ "tournament_unlock_level": 1 }""");
        RemoteConfig.Init(true, null);
        Step(0.1);
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        (GamePrefs.TournamentState, GamePrefs.WinStreak) = (TournamentState.Introduced, 2);
        LoadLevel(9);
        UntilTurn(9);
        Assert.True(MainGame.WinPoints > 0);
        Ask(EventID.SettingQuit);
        Assert.Contains(TextManager.GetText(TextID.Text_restart_level_message_has_extra_bonus), Question);
        TapPart<IConfirmRestart>("NegativeButton");
        SettleHome();
        Assert.Equal((0, 0, true), (MainGame.WinPoints, GamePrefs.WinStreak, MainMenu.HasLostLevel));
    }

    [Theory]
    [InlineData("StartButton", Scenes.MainGame)]
    [InlineData("CloseButton", Scenes.MainMenu)]
    public void The_info_before_another_try_leads_into_the_level_or_to_the_map(string button, string scene)
    {
        LoadLevel(9);
        UntilTurn(9);
        var old = Level;
        old.ShowLevelInfo(isRetry: true);
        UntilPopup<IPopupLevelInfo>();
        TapPart<IPopupLevelInfo>(button);
        Until(() => !old.Exists() && Game.Scenes.Active.Name == scene, scene);
    }

    [Fact]
    public void A_player_who_has_come_far_is_asked_for_a_rating_once()
    {
        var first = LevelUnlockFunctionScriptableObject.Instance!.LevelRating;
        foreach (var (level, asked) in new[] { (first - 1, 0), (first, 1), (first + 1, 1) })
        {
            GamePrefs.SetMaxLevel(level);
            GamePrefs.CurrentLevel = 1;
            GameController.PlayCurrentLevel();
            Until(static () => !TransitionManager.IsSwitching && MainGame.Active, "the level");
            UntilTurn(1);
            Level.LevelData.Score3 = int.MaxValue;
            WinAtOnce();
            UntilPopup<IWin>();
            SettleHome();
            Assert.Equal(asked, Game.LogLines.Count(static line => line.Text == "Popup Rating"));
        }
    }
}
