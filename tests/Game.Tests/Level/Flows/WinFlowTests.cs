using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Level;

/// <summary>Winning a level, and what it pays.</summary>
public sealed class WinFlowTests : LevelFlowTest
{
    [Fact]
    public void A_win_is_kept_at_once_and_opens_the_next_level()
    {
        var coins = GamePrefs.Coins;
        Win();
        Assert.Equal((2, 2), (GamePrefs.MaxLevel, GamePrefs.CurrentLevel));
        Assert.True(GamePrefs.Coins > coins);
        Assert.True(GamePrefs.GetStar(1) >= 0);

        UntilPopup<IWin>();
        Assert.Equal(0, Level.MoveController.Moves);
        Assert.Equal(Level.Score, GamePrefs.GetScores(1));
        Assert.Equal(Level.LevelData.GetStars(Level.Score), GamePrefs.GetStar(1));
        TapPart<IWin>("NextButton");
        UntilTurn(2);
    }

    [Fact]
    public void A_win_without_a_star_is_stored_without_one()
    {
        (Level.LevelData.Score1, Level.LevelData.Score2, Level.LevelData.Score3) = (1_000_000, 2_000_000, 3_000_000);
        WinAtOnce();
        UntilPopup<IWin>();
        Assert.Equal((2, 0, 0, Level.Score), (GamePrefs.MaxLevel, GamePrefs.GetStar(1), GamePrefs.TotalStars, GamePrefs.GetScores(1)));
    }

    [Fact]
    public void The_booster_for_a_hard_level_is_shown_beside_the_coins()
    {
        LoadLevel(20);
        UntilTurn(20);
        var jokers = GamePrefs.Jokers;
        WinAtOnce();
        Assert.Equal(jokers + 1, GamePrefs.Jokers);
        UntilPopup<IWin>();
        var shown = PanelHelper.GetInstance<IWin>()!.gameObject.GetComponentsInChildren<UiText>().Select(static text => text.Text);
        Assert.Contains("+1", shown);
    }

    [Fact]
    public void The_end_of_a_level_waits_for_open_settings()
    {
        for (var left = Level.LevelData.TargetCount; left > 0; left--)
            MainGameEvent.BroadcastTarget(Level.LevelData.TargetType);
        var cell = FindFreeCell();
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        ButtonSettingIngame.OnClick();
        for (var frame = 0; frame < 600; frame++)
            Step();
        Assert.Equal((false, true), (Level.IsEnded, PanelHelper.IsOpen<ISettingInGame>()));
        TapPart<ISettingInGame>("CloseButton");
        Until(() => Level.IsEnded, "the win");
        ButtonSettingIngame.OnClick();
        Assert.False(PanelHelper.IsOpen<ISettingInGame>());
    }

    [Fact]
    public void Settings_cover_what_still_rises_from_the_board()
    {
        Level.ShowPraise("Great!", default);
        Level.AddScore(150, default, color: null, isSmall: false, deltaSortingOrder: 0);
        ButtonSettingIngame.OnClick();
        var rising = Level.EffectParent.gameObject.GetChild("Scores")!;
        Assert.Equal(["Praise", "150"], Enumerable.Range(0, 2).Select(i => rising.transform.GetChild(i).gameObject.Name));
        var settings = PanelHelper.GetInstance<ISettingInGame>()!.gameObject.GetComponentInParent<Canvas>()!.SortingOrder;
        Assert.InRange(rising.GetComponent<SortingGroup>()!.SortingOrder, 1, settings - 1);
    }

    private void StartTournament()
    {
        Assets.Add("config/remote.json", """{ "tournament_unlock_level": 1 }""");
        RemoteConfig.Init(true, null);
        Step(0.1);
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Introduced;
    }

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 0, 2)]
    public void Only_the_newest_level_risks_and_raises_the_win_streak(int level, int whilePlaying, int afterWin)
    {
        StartTournament();
        GamePrefs.PassLevel(1);
        (GamePrefs.CurrentLevel, GamePrefs.WinStreak) = (level, 1);
        PlayAgain();
        Assert.Equal(whilePlaying, GamePrefs.WinStreak);
        WinAtOnce();
        Assert.Equal(afterWin, GamePrefs.WinStreak);
    }

    [Fact]
    public void An_old_level_pays_nothing_and_keeps_its_better_score()
    {
        GamePrefs.PassLevel(1);
        (GamePrefs.CurrentLevel, var coins) = (1, GamePrefs.Coins);
        GamePrefs.SetScores(1, 1_000_000);
        PlayAgain();
        WinAtOnce();
        Assert.Equal((coins, 1_000_000), (GamePrefs.Coins, GamePrefs.GetScores(1)));
    }

    [Fact]
    public void The_newest_level_earns_points_for_the_running_event()
    {
        StartTournament();
        PlayAgain();
        var points = MainGame.WinPoints;
        Assert.True(points > 0);
        Win();
        Assert.Equal(points, GamePrefs.TournamentRankingPoints);
        UntilPopup<IWin>();
        Assert.Equal((0, points), (MainGame.WinPoints, MainMenu.TournamentPoints));
    }

    /// <summary>Also behind the settings, where the win would wait.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(30, false)]
    public void A_window_that_is_closed_while_the_last_car_drives_costs_no_win(int frames, bool hasOpenSettings)
    {
        LoadLevel(20);
        UntilTurn(20);
        var lives = GamePrefs.Lives;
        ReachGoal();
        var cell = FindFreeCell();
        Level.Deploy(cell.Row, cell.Column, cell.GetDeployDirection(), isTutorialBooster: false);
        if (hasOpenSettings)
            ButtonSettingIngame.OnClick();
        for (; frames > 0; frames--)
            Step();
        Assert.False(Level.IsEnded);
        RestartGame();
        Until(() => MainMenu.Active, "the map");
        Assert.Equal((21, lives + 1, 3), (GamePrefs.MaxLevel, GamePrefs.Lives, GamePrefs.GetStar(20)));
    }

    /// <summary>What the last moves set off is known only when the board has settled.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(300)]
    public void A_window_that_is_closed_while_points_are_still_to_come_keeps_them(int frames)
    {
        LoadLevel(15);
        UntilTurn(15);
        Level.MoveController.Moves = 20;
        WinAtOnce();
        for (; frames > 0; frames--)
            Step();
        Assert.NotEqual(0, Level.MoveController.Moves);
        Game.Finish();
        Assert.Equal((0, Level.Score, Level.Score), (Level.MoveController.Moves, Level.ShownScore, GamePrefs.GetScores(15)));
    }

    /// <summary>Whatever shows when the window is closed, the player has all that the win brings, and has it once.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(15)]
    [InlineData(20)]
    public void A_window_that_is_closed_after_a_win_costs_nothing(int level)
    {
        LoadLevel(level);
        UntilTurn(level);
        Level.MoveController.Moves = 12;
        WinAtOnce();
        Step();
        // What the last moves set off on the board comes on top, at the end.
        var points = GamePrefs.GetScores(level);
        Assert.NotEqual(0, points);
        var saved = new SavedStates(Host);
        Until(() =>
        {
            saved.Look();
            if (PanelHelper.IsOpen<IWin>() && UserInput.Enabled)
                Host.Input.Press(Key.Escape);
            return MainMenu.Active;
        }, "the map");
        Host.Run(Game, 20);
        var expected = Describe();
        Game.Dispose();
        Assert.All(saved.RestartEach(Describe, seconds: 20), result => Assert.Equal(expected, result));

        // The map gives the present of a new zone, sooner or later.
        string Describe() => $"{GamePrefs.GetStar(level)} stars, {Math.Min(points, GamePrefs.GetScores(level))} points, "
            + $"{GamePrefs.MaxLevel}, {GamePrefs.Coins + (GamePrefs.ZoneReward ? Configs.CoinRewardUnlockZone : 0)} coins, "
            + $"{GamePrefs.Jokers} jokers, {GamePrefs.Lives} lives, {GamePrefs.ChestStars} in the chest";
    }
}
