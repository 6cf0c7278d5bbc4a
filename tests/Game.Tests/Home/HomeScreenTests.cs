using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Nimbril.MiniGames;
using Xunit;

namespace Game.Tests.Home;

public sealed class HomeScreenTests : FlowTest
{
    public HomeScreenTests()
    {
        GoHome();
        SettleHome();
    }

    private void Press(Key key)
    {
        Host.Input.Press(key);
        Host.Run(Game, 0.5);
    }

    [Fact]
    public void Escape_leads_to_the_map_and_from_there_out_of_the_game()
    {
        var opened = new List<MainPanelID>();
        Messenger.AddListener<MainPanelID>(EventID.OpenMainPanel, opened.Add);
        TapHome("SettingTab");
        TapHome("SettingTab");
        Press(Key.Enter);
        Assert.Equal((false, false), (MainMenu.ShowSaga, TransitionManager.IsSwitching || !MainMenu.Active));
        Assert.Empty(OpenPopups);
        Press(Key.Escape);
        Assert.Equal([MainPanelID.Setting, MainPanelID.SelectLevel], opened);
        Assert.True(MainMenu.ShowSaga);

        Press(Key.Escape);
        Press(Key.Escape);
        Assert.False(Game.IsQuitting);
        Press(Key.Escape);
        TapPart<IConfirmRestart>("NegativeButton");
        Until(() => Game.IsQuitting, "the end");
    }

    [Fact]
    public void A_tap_hurries_what_comes_before_the_player_may_go_on_and_nothing_later()
    {
        GoHome();
        Assert.Equal(3, MeasureHaste(), 0.1);
        SettleHome();
        Assert.Equal(1, MeasureHaste(), 0.1);

        double MeasureHaste()
        {
            using var hold = UserInput.Hold();
            Host.Input.Down(new Vector2(5, 5));
            Step();
            var start = Clock.Time;
            Host.Run(Game, 0.1);
            Host.Input.Up(new Vector2(5, 5));
            return (Clock.Time - start) / 0.1;
        }
    }

    [Fact]
    public void The_home_screen_steps_aside_for_an_event_and_is_back_before_the_caller_goes_on()
    {
        bool? isBack = null;
        PanelHelper.ShowEventPopup<IDiary>(() => isBack = HomePanel.gameObject.ActiveSelf && UserInput.Enabled);
        UntilPopup<IDiary>();
        Assert.False(HomePanel.gameObject.ActiveSelf);
        TapPart<IDiary>("CloseButton");
        Until(() => isBack is not null, "the callback");
        Assert.True(isBack);
        Host.Run(Game, 0.5);
        TapHome("SettingTab");
        Assert.Equal(MainPanelID.Setting, HomePanel.CurrentPage);
    }

    /// <summary>A slow server gives him the time to open them between two steps.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_follows_a_win_waits_for_the_player_to_return_from_a_video_or_the_map_of_an_event(bool isVideo)
    {
        GamePrefs.JumpToLevel(128);
        GamePrefs.RushUnlocked = true;
        GoHome(128);
        SettleHome();
        (MainMenu.NewLevel, MainMenu.NextLevel) = (true, 129);
        GoHome(129);
        Host.Run(Game, 0.1);
        AdsManager.Init(new InstantAds { Duration = 4 });
        if (isVideo)
            AdsManager.ShowRewardedAd(static _ => { });
        else
            PanelHelper.ShowChallengePopup(null);
        Host.Run(Game, 3);
        Assert.Equal((true, true), (UserInput.Enabled && OpenPopups.SingleOrDefault() is null or IPopupChallenge, MainMenu.NewLevel));
        SettleHome();
        Assert.False(MainMenu.NewLevel);
    }

    [Fact]
    public void A_return_from_an_event_brings_no_budgeted_popup_and_makes_the_next_level_one_of_the_saga()
    {
        Probes.Due.Add(nameof(Gift));
        MainGame.LevelType = LevelType.ParkingJam;
        GoHome();
        SettleHome();
        Assert.Equal((LevelType.Saga, 0), (MainGame.LevelType, Probes.Shown.Count));
    }

    [Fact]
    public void The_icon_of_the_starter_track_is_hidden_and_opens_it_once_shown()
    {
        GoHome();
        SettleHome();
        Assert.Null(FindOrNull(HomePanel.gameObject, nameof(IconStarterReward)));
        PanelHelper.SetActiveSagaIcon(typeof(IStarterReward), true);
        Step();
        TapHome(nameof(IconStarterReward));
        Assert.True(PanelHelper.IsOpen<IStarterReward>());
    }

    [Theory]
    [InlineData(27, true, true)]
    [InlineData(28, false, true)]
    [InlineData(50, false, false)]
    public void A_tab_has_a_lock_until_its_level(int level, bool rush, bool ranking)
    {
        GamePrefs.JumpToLevel(level);
        GoHome(level);
        SettleHome();
        Assert.Equal((rush, ranking), (HasLock("RushTab"), HasLock("RankingTab")));

        static bool HasLock(string tab) => FindOrNull(Find(HomePanel.gameObject, tab), "Lock") is not null;
    }

    [Fact]
    public void The_rush_opens_at_its_level_though_its_announcement_has_to_wait()
    {
        Probes.Due.Add(nameof(Must1));
        GamePrefs.JumpToLevel(28);
        GoHome(28);
        SettleHome();
        Assert.False(GamePrefs.RushUnlocked);
        TapHome("RushTab");
        UntilPopup<IPopupChallenge>();
    }

    /// <summary>Also when its next window opens meanwhile.</summary>
    [Fact]
    public void The_sliding_puzzle_stays_until_match_three_is_announced()
    {
        Probes.Due.Add(nameof(Must1));
        GamePrefs.JumpToLevel(66);
        GamePrefs.MiniGameEndTime = TimeHelper.CurrentDateTime.AddDays(-1);
        GoHome(66);
        SettleHome();
        TapHome(nameof(IconMiniGame));
        Until(() => Game.Scenes.Active.Name == Scenes.UnblockCar, "the puzzle");
    }
}
