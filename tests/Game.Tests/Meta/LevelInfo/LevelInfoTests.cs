using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LevelInfoTests : MapTest
{
    [Theory]
    [InlineData(LevelType.Saga, false, false, LevelInfoType.Normal)]
    [InlineData(LevelType.Saga, true, false, LevelInfoType.NormalWinstreak)]
    [InlineData(LevelType.Rush, false, true, LevelInfoType.BeginBooster)]
    [InlineData(LevelType.ParkingJam, false, true, LevelInfoType.Normal)]
    [InlineData(LevelType.ParkingJam, true, true, LevelInfoType.BeginBoosterWinstreak)]
    public void The_popup_fits_the_level(LevelType levelType, bool hasWinstreak, bool hasBoosters, LevelInfoType expected)
        => Assert.Equal(expected, PanelHelper.GetLevelInfoType(levelType, hasWinstreak, hasBoosters));

    [Fact]
    public void It_shows_nothing_of_the_level_before()
    {
        CreatePlayer(10);
        GamePrefs.SetStar(9, 2);
        OpenMap();

        ClickLevel(9);
        Assert.Equal((2, 1, "ui/panel"), (Parts(Info!, "Star").Length, Parts(Info!, "Ranking").Length, Sheet()));
        Assert.Contains(Configs.GetTargetDescription(LevelData.LoadSaga(9)!.TargetType), Texts(Info));
        var height = Parts(Info!, "Panel")[0].Rect!.Size.Y;
        Escape();
        Assert.Equal(LevelType.None, Context.LevelType);

        var hard = LevelData.LoadSaga(10)!;
        hard.HardLevel = true;
        PanelHelper.ShowFilledLevelInfo(hard, 1, LevelType.Adventure, null, viaItem: true, null);
        Host.Run(Game, 0.5);
        Assert.Equal((0, 1, "ui/panel-hard"), (Parts(Info!, "Stars").Length, Parts(Info!, "Price").Length, Sheet()));
        Assert.Equal(height - 130, Parts(Info!, "Panel")[0].Rect!.Size.Y);

        // Play leaves the content standing, but not for another level.
        Tap(Parts(Info!, "StartButton")[0]);
        Host.Run(Game, 0.5);
        PanelHelper.ShowMasterLevelInfo(12, null, null);
        Host.Run(Game, 0.5);
        Assert.Equal((0, 0), (Parts(Info!, "Ranking").Length, Parts(Info!, "Price").Length));
        Assert.Equal((LevelType.Master, 12), (Context.LevelType, Context.Sublevel));

        static string Sheet() => Parts(Info!, "Sheet")[0].GetComponent<Image>()!.Sprite!.Name;
    }

    [Fact]
    public void A_level_that_is_not_there_opens_nothing_and_calls_back()
    {
        OpenMap(6);
        var calls = 0;

        Map.OnSelectLevel(31, () => calls++);
        Map.CheckShowLevelInfo(() => calls++);
        Host.Run(Game, 0.5);

        Assert.Equal((null, 2), (Info, calls));
    }

    [Theory]
    [InlineData(6, "Level 6", LevelType.Saga)]
    [InlineData(31, "Master Level", LevelType.Master)]
    public void Without_a_life_play_leads_to_the_refill_and_that_back_or_into_the_level(int level, string title, LevelType levelType)
    {
        OpenMap(level);
        (GamePrefs.FreeLives, GamePrefs.Coins) = (0, 5000);
        Map.SelectNewestLevel();
        Host.Run(Game, 0.5);

        Press(Info!, "StartButton");
        Assert.True(PanelHelper.IsOpen<IBuyLiveMainMenu>());
        Escape();
        Assert.Contains(title, Texts(Info));

        Press(Info!, "StartButton");
        Press(PanelHelper.GetInstance<IBuyLiveMainMenu>()!.transform, "RefillButton");
        ClaimReward();
        Until(static () => MainGame.Active);
        Assert.Equal(levelType, MainGame.LevelType);
    }

    [Fact]
    public void The_video_starts_the_level_with_more_moves_and_takes_the_place_of_the_ranking()
    {
        Assets.Add("config/remote.json", """{ "video_3moves_count": 2, "video_3moves_level": 5, "addmoves_startlevel": 4 }""");
        CreatePlayer(6);
        RemoteConfig.Init(true, null);
        AdsManager.Init(new InstantAds(RewardedAdResult.Rewarded));
        OpenMap();
        ClickLevel(6);
        Assert.Empty(Parts(Info!, "Ranking"));

        Press(Info!, "VideoButton");
        Until(static () => MainGame.Active && MainGame.Instance.LevelData is not null);

        Assert.Equal((LevelData.LoadSaga(6)!.MoveCount + 4, 4),
            (MainGame.Instance.MoveController.Moves, MainGame.Instance.EndLevelData.AddStartMoves));
    }

    [Fact]
    public void Without_a_life_the_moves_of_videos_wait()
    {
        Assets.Add("config/remote.json", """{ "video_3moves_count": 2, "video_3moves_minutes": 0, "video_3moves_level": 5 }""");
        CreatePlayer(6);
        RemoteConfig.Init(true, null);
        AdsManager.Init(new InstantAds(RewardedAdResult.Rewarded));
        OpenMap();
        GamePrefs.FreeLives = 0;
        ClickLevel(6);

        Press(Info!, "VideoButton");
        Escape();
        Press(Info!, "VideoButton");
        RestartGame();
        Assert.Equal(4, MainGame.VideoAddStartMoves);
    }

    [Fact]
    public void During_a_tournament_the_newest_level_shows_the_row_of_wins_and_its_points_and_keeps_them_over_the_explanation()
    {
        Assets.Add("config/remote.json", """{ "tournament_enabled": true, "tournament_unlock_level": 5, "season_enabled": true }""");
        CreatePlayer(29);
        RemoteConfig.Init(true, null);
        OpenMap();
        (EasterRaceAssetBundle.Instance, EasterRaceConfigsAssetBundle.Instance) = (new(), new());
        GamePrefs.TournamentState = TournamentState.Joined;
        GamePrefs.WinStreak = 2;

        ClickLevel(28);
        Assert.IsType<PopupLevelInfo>(Info);
        Assert.Empty(Parts(Info, "Extra"));
        Escape();
        ClickLevel(29);
        Assert.IsType<PopupLevelInfoEvent>(Info);
        Assert.True(Manager.GetWinPoints(LevelType.Saga, 29, out var points, out _));
        var texts = Texts(Info);
        Assert.Contains($"2/{Manager.MaxWinStreak}", texts);
        Assert.Contains($"+{points}", texts);

        Press(Info, "InfoButton");
        Host.Run(Game, 0.5);
        var steps = PanelHelper.GetInstance<IPopupWinStreakInfo>()!.gameObject.GetComponentsInChildren<ItemWinStreakInfo>().ToList();
        Assert.Equal(["+5", "+10", "+20"], steps.Select(static step => step.GetComponentInChildren<UiText>()!.Text));
        Assert.Equal([false, true, false], steps.Select(step => Parts(step, "Tick").Any()));
        Escape();
        Host.Run(Game, 0.5);
        Assert.Equal(texts, Texts(Info));
        Escape();

        // Nothing earns points until a season that is over is settled.
        GamePrefs.SeasonSaveData.Construct(1, TimeHelper.Today.AddDays(-1));
        (GamePrefs.SeasonStarted, GamePrefs.WinStreak) = (true, 3);
        ClickLevel(29);
        Assert.Contains($"3/{Manager.MaxWinStreak}", Texts(Info));
        Assert.DoesNotContain(Texts(Info), static text => text.StartsWith('+'));
    }

    [Theory]
    [InlineData(5, "[2, 3]", "+2 +3 +3 +3 +3")]
    [InlineData(2, "[2, 3, 5, 7, 9]", "+2 +3")]
    public void The_explanation_has_a_step_for_every_win_that_the_event_counts(int wins, string bonuses, string expected)
    {
        Assets.Add("config/remote.json", """{ "tournament_enabled": true, "tournament_unlock_level": 5 }""");
        Assets.Add("config/EasterRaceConfigsAssetBundle.json", $$"""{ "maxWinStreak": {{wins}}, "winStreakRewards": {{bonuses}} }""");
        CreatePlayer(17);
        RemoteConfig.Init(true, null);
        OpenMap();
        EasterRaceConfigsAssetBundle.Instance = new();
        ConfigFile.Fill(EasterRaceConfigsAssetBundle.Instance);
        GamePrefs.TournamentState = TournamentState.Joined;
        PanelHelper.ShowPopupWinStreakInfo(null);
        Assert.Equal(expected, string.Join(' ', PanelHelper.GetInstance<IPopupWinStreakInfo>()!.gameObject
            .GetComponentsInChildren<ItemWinStreakInfo>().Select(static step => step.GetComponentInChildren<UiText>()!.Text)));
    }

    [Fact]
    public void A_begin_booster_is_bought_chosen_forgotten_at_the_next_opening_and_used_up_by_play()
    {
        OpenMap(17);
        (GamePrefs.NextCarUnlocked, GamePrefs.NextCars, GamePrefs.Coins) = (true, 0, 100);
        PanelHelper.DebugLevelInfoType = LevelInfoType.BeginBooster;
        Open();

        Press(Info!, "DoubleMana");
        Assert.Equal("Opens at level 21.", Notice);
        Press(Info!, "NextCar");
        Press(PanelHelper.GetInstance<IBuyItemByCoinMainMenu>()!.transform, "BuyButton");
        ClaimReward();
        Until(static () => Info is not null && UserInput.Enabled);
        Assert.Equal(["3"], Texts(Parts(Info!, "NextCar")[0].transform));
        Press(Info!, "NextCar");
        Assert.Single(Parts(Info!, "Selected"));
        Escape();

        Open();
        Assert.Empty(Parts(Info!, "Selected"));
        Press(Info!, "NextCar");
        Press(Info!, "StartButton");
        Assert.Equal((2, 10), (GamePrefs.NextCars, GamePrefs.Coins));

        void Open()
        {
            PanelHelper.GetLevelInfoDebug(17, static _ => PanelHelper.LoadMainGame(), viaItem: true, LevelType.Saga, null);
            Host.Run(Game, 0.5);
        }
    }

    private void Press(Component popup, string name)
    {
        Tap(Parts(popup, name).First());
        Host.Run(Game, 0.7);
    }
}
