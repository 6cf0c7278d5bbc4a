using System;
using System.Linq;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class ParkingJamEventTests : EventMapTest
{
    private const string Remote = """{ "parking_jam_unlock_level": 4 }""";

    /// <summary>The edition has just been joined: its map is open, with the info of the first level.</summary>
    public ParkingJamEventTests()
    {
        OverrideRemote(Remote);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.ParkingJam);
        GoHome(5);
        SettleMap(static () => Assert.Equal(GamePrefs.ParkingJamStarted ? 15 : 0, GamePrefs.ParkingJamTickets));
    }

    private static int ClaimedCoins
        => Enumerable.Range(0, ParkingJamConfig.TotalZone).Where(GamePrefs.ClaimedParkingJamStageRewards)
            .SelectMany(static zone => Configs.GetParkingJamRewardDatas(zone)!)
            .Where(static item => item.itemType == ItemType.Coin).Sum(static item => item.number);

    private void UntilParkingScene()
        => Until(() => Game.Scenes.Active.Name == Scenes.ParkingJam && !TransitionManager.IsSwitching, "the car park");

    /// <summary>As the parking scene does after a win.</summary>
    private void ComeBackAsWinner()
    {
        UntilParkingScene();
        (GamePrefs.ParkingJamNextLevel, MainMenu.ParkingJamNewLevel) = (ParkingJamController.Level + 1, true);
        ParkingJamController.Quit();
    }

    private void NextWeek()
    {
        PassTime(TimeSpan.FromDays(7));
        OverrideRemote(Remote);
    }

    [Fact]
    public void A_player_wins_it_whole_is_paid_each_stage_once_and_joins_the_next_edition()
    {
        var (coins, edition) = (GamePrefs.Coins, GamePrefs.ParkingJamId);
        // A challenge that is won must not lock this map's buttons.
        RushManager.NextLevel = RushConfig.MaxLevel + 1;
        Array.ForEach([1, 2, 3], static stage => GamePrefs.SetClaimedChallengeReward(ChallengeType.Rush, stage, true));
        GamePrefs.ParkingJamTickets = 150;
        for (var level = 1; level <= ParkingJamConfig.TotalLevel; level++)
        {
            Assert.Equal([level], PlayableLevels);
            PressPlay(level);
            ComeBackAsWinner();
            SettleMap(() => Assert.Equal(coins + ClaimedCoins, GamePrefs.Coins));
        }
        Assert.Equal((coins + 125, 0), (GamePrefs.Coins, GamePrefs.ParkingJamTickets));
        Assert.Empty(PlayableLevels);

        SettleHome();
        NextWeek();
        GoHome(5);
        SettleMap();
        Assert.Equal((edition + 1, coins + 125), (GamePrefs.ParkingJamId, GamePrefs.Coins));
        Assert.Equal([1], PlayableLevels);
    }

    [Fact]
    public void Only_the_first_edition_of_a_player_begins_with_ice()
    {
        Assert.Equal(1, GamePrefs.ParkingJamIceBooster);
        GamePrefs.ParkingJamIceBooster = 0;
        SettleHome();
        NextWeek();
        GoHome(5);
        SettleMap();
        Assert.Equal((15, 0), (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamIceBooster));
    }

    [Fact]
    public void A_level_of_the_main_game_earns_tickets_and_the_doubling_video_as_many_again()
    {
        Assets.Add("levels/Classic/Levels/5.txt", Host.Assets.ReadText("levels/Classic/RewardRush/Level1/1.txt")!);
        SettleHome();
        PlayNewestLevel();
        UntilTurn(5);
        WinAtOnce();
        Assert.Equal(20, GamePrefs.ParkingJamTickets);

        UntilPopup<IWin>();
        var win = PanelHelper.GetInstance<IWin>()!;
        AdsManager.Init(new InstantAds(RewardedAdResult.Rewarded));
        win.GetComponent<DoubleCoinsOffer>()!.Offer(20);
        Answer<IWin>("DoubleButton");
        Host.Run(Game, 1);
        Assert.Equal(25, GamePrefs.ParkingJamTickets);
        Assert.Contains(win.gameObject.GetComponentsInChildren<Engine.UiText>(), static text => text.Text == "+10");
    }

    [Theory]
    [InlineData(0, 0.5, 1)]
    [InlineData(3, 0.5, 2)]
    [InlineData(3, 0.02, 2)]
    public void A_level_closed_in_the_middle_is_paid_once_and_counts_if_its_lanes_were_empty(int sentCars, double lastDrive, int next)
    {
        Assets.Add(ParkingLevelDataController.Path + ".txt", "[a:0,b:3,c:1]");
        ParkingJamController.ShowedHowToPlay = true;
        PressPlay(1);
        UntilParkingScene();
        Host.Run(Game, 1);
        var jam = ParkingJamController.Instance!;
        for (var lane = 0; lane < sentCars; lane++)
        {
            Click(jam.GetTopCar(lane)!.gameObject);
            Click(jam.Board.Parkings[0].gameObject);
            Host.Run(Game, lane < 2 ? 0.5 : lastDrive);
        }

        RestartGame();
        SettleHome();
        TapHome(nameof(IconParkingJam));
        SettleMap();
        Assert.Equal((5, next), (GamePrefs.ParkingJamTickets, Assert.Single(PlayableLevels)));
    }

    [Fact]
    public void Tickets_come_back_when_the_game_is_closed_in_the_lesson_but_not_later_or_after_quitting()
    {
        ParkingJamController.ShowedHowToPlay = true;
        CloseInLevel1();
        Assert.Equal(15, GamePrefs.ParkingJamTickets);
        CloseInLevel1();
        Assert.Equal(5, GamePrefs.ParkingJamTickets);

        (GamePrefs.ParkingJamTickets, ParkingJamTutorial.PlayedTutorialLevel1) = (15, false);
        CloseInLevel1(isQuitBefore: true);
        Assert.Equal(5, GamePrefs.ParkingJamTickets);
    }

    private void CloseInLevel1(bool isQuitBefore = false)
    {
        PressPlay(1);
        UntilParkingScene();
        Host.Run(Game, 1);
        if (isQuitBefore)
        {
            Messenger.Broadcast(EventID.SettingQuit);
            Answer<IPopupConfirmOption>("NegativeButton");
            Until(static () => ParkingJamController.Instance is not { Ended: false }, "the end of the level");
        }
        RestartGame();
        SettleHome();
        TapHome(nameof(IconParkingJam));
        SettleMap();
    }

    [Fact]
    public void Too_few_tickets_are_offered_for_coins()
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.Coins) = (9, 50);
        PressPlay(1);
        Answer<IBuyItemByCoin>("CloseButton");
        UntilPopup<IPopupLevelInfo>();
        PressPlay(1);
        Answer<IBuyItemByCoin>("BuyButton");
        ClaimReward();
        UntilParkingScene();
        Assert.Equal((19, 0), (GamePrefs.ParkingJamTickets, GamePrefs.Coins));
    }

    [Fact]
    public void When_the_time_runs_out_on_the_map_the_player_is_told_and_led_home()
    {
        SettleHome();
        GamePrefs.ParkingJamEndTime = TimeHelper.Now.AddSeconds(5);
        TapHome(nameof(IconParkingJam));
        Answer<IPopupEndMiniEvent>("OkButton");
        Until(() => Map is null && UserInput.Enabled, "the main map");
        Assert.True(GamePrefs.ParkingJamEnded);
        Assert.Empty(HomePanel.GetComponentsInChildren<IconParkingJam>());
    }

    [Theory]
    [InlineData(15)]
    [InlineData(9)]
    public void Nothing_is_sold_after_the_end_though_a_levels_card_stood_open(int tickets)
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.ParkingJamEndTime) = (tickets, TimeHelper.Now.AddSeconds(-1));
        PressPlay(1);
        UntilPopup<IPopupEndMiniEvent>();
        Assert.Equal(tickets, GamePrefs.ParkingJamTickets);
    }

    [Theory]
    [InlineData("BuyButton")]
    [InlineData("CloseButton")]
    public void Nor_are_tickets_though_their_offer_stood_open(string answer)
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.Coins) = (9, 50);
        PressPlay(1);
        UntilPopup<IBuyItemByCoin>();
        GamePrefs.ParkingJamEndTime = TimeHelper.Now.AddSeconds(-1);
        Answer<IBuyItemByCoin>(answer);
        UntilPopup<IPopupEndMiniEvent>();
        Assert.Equal((9, 50), (GamePrefs.ParkingJamTickets, GamePrefs.Coins));
    }

    [Fact]
    public void A_stage_that_is_won_after_the_end_is_paid()
    {
        var coins = GamePrefs.Coins;
        PressPlay(1);
        UntilParkingScene();
        ParkingJamController.Level = 3;
        GamePrefs.ParkingJamEndTime = TimeHelper.Now.AddSeconds(-1);
        ComeBackAsWinner();
        ClaimReward();
        UntilPopup<IPopupEndMiniEvent>();
        Assert.Equal(coins + 10, GamePrefs.Coins);
    }

    [Fact]
    public void What_an_edition_owes_is_paid_before_the_next_one_replaces_it()
    {
        var (coins, edition) = (GamePrefs.Coins, GamePrefs.ParkingJamId);
        SettleHome();
        GamePrefs.ParkingJamNextLevel = 7;
        NextWeek();
        GoHome(5);
        SettleHome();
        GoHome(5);
        SettleMap();
        Assert.Equal((edition + 1, 1, coins + 25), (GamePrefs.ParkingJamId, GamePrefs.ParkingJamNextLevel, GamePrefs.Coins));
    }
}
