using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.MiniGames;

public sealed class ParkingFlowTests : ParkingJamTest
{
    private const string TwoCars = "[a:0,b:2,c:1,d:2,e:0.5]";
    private const string SoonLost = "[a:0,b:2,c:9,d:5,e:3]";

    private void UntilReload()
    {
        var old = Jam;
        Until(() => ParkingJamController.Instance is { } next && next != old);
    }

    [Fact]
    public void Empty_lanes_win_and_the_event_hears_of_it_before_the_banner()
    {
        Load(TwoCars);
        Send(0, 0);
        Send(1, 0);
        Until(static () => Jam.Ended);
        Assert.Equal((2, true, 1), (GamePrefs.ParkingJamNextLevel, MainMenu.ParkingJamNewLevel, GamePrefs.MiniGameMaxLevel));
        Assert.False(UserInput.Enabled);
        Until(() => HasLeft);
    }

    [Fact]
    public void A_win_in_the_rotation_books_its_reward_at_once_and_once_only()
    {
        GamePrefs.FreeLives = 1;
        Load(TwoCars, isEvent: false);
        Send(0, 0);
        Send(1, 0);
        Until(static () => Jam.Ended);
        Assert.Equal((2, 2, 1), (GamePrefs.Lives, GamePrefs.MiniGameMaxLevel, GamePrefs.ParkingJamNextLevel));
        Until(() => Game.LogLines.Any(static line => line.Text == "Reward ready"));
        Press("ClaimButton");
        Until(() => HasLeft);
        Assert.Equal(2, GamePrefs.Lives);
    }

    [Theory]
    [InlineData(5, 6)]
    [InlineData(4, 5)]
    public void A_win_in_the_place_of_the_newest_level_passes_that(int level, int newest)
    {
        (RemoteConfig.PlayMiniGameMaxLevel, ParkingJamController.Level) = (9, level);

        GameManager.OnWinParkingJam();

        Assert.Equal(newest, GamePrefs.MaxLevel);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_switching_level_the_player_chooses_between_the_map_and_the_next_one(bool isSwitching)
    {
        RemoteConfig.SwitchModeLevel = 1;
        Load(TwoCars, isEvent: false);
        Send(0, 0);
        Send(1, 0);
        Until(() => Game.LogLines.Any(static line => line.Text == "Reward ready"));
        Press("ClaimButton");

        Press(isSwitching ? "PositiveButton" : "NegativeButton");

        Until(() => isSwitching ? HasLeft : ParkingJamController.Instance is { Ended: false });
        Assert.Equal(isSwitching ? 1 : 2, ParkingJamController.Level);
    }

    [Theory]
    [InlineData(true, true, 10, 0)]
    [InlineData(true, true, 9, 29)]
    [InlineData(true, false, 9, 9)]
    [InlineData(false, true, 12, 2)]
    [InlineData(false, true, 9, 19)]
    [InlineData(false, false, 12, 12)]
    public void Another_try_costs_tickets_in_the_event_only(bool isLost, bool isEvent, int tickets, int left)
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.Coins) = (tickets, 50);
        Load(isLost ? SoonLost : TwoCars, isEvent);
        if (!isLost)
        {
            Press("SettingsButton");
            Press("RestartButton");
        }
        var button = isLost ? "RetryButton" : "NegativeButton";
        Until(() => Find(button) is not null);
        Assert.Equal(isEvent, Find("Cost") is not null);
        Press(button);
        if (isEvent && tickets < 10)
            Buy();
        UntilReload();
        Assert.Equal(left, GamePrefs.ParkingJamTickets);
    }

    [Fact]
    public void After_the_events_end_no_tickets_are_sold()
    {
        (GamePrefs.ParkingJamTickets, GamePrefs.Coins) = (9, 50);
        (GamePrefs.ParkingJamStarted, GamePrefs.ParkingJamEndTime) = (true, TimeHelper.Now.AddSeconds(-1));
        Load(SoonLost);
        Press("RetryButton");
        Until(() => HasLeft);
        Assert.Equal((9, 50), (GamePrefs.ParkingJamTickets, GamePrefs.Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_the_event_can_be_left_after_a_loss(bool isEvent)
    {
        MainMenu.ParkingJamNewLevel = true;
        Load(SoonLost, isEvent);
        Until(() => Find("RetryButton") is not null);
        Wait(1);
        Host.Input.Press(Key.Escape);
        Wait(2);
        Assert.Equal((isEvent, false), (HasLeft, MainMenu.ParkingJamNewLevel));
    }

    [Fact]
    public void Declined_tickets_let_the_level_go_on()
    {
        Load(TwoCars);
        Messenger.Broadcast(EventID.SettingRestart);
        Press("NegativeButton");
        Until(() => Find("BuyButton") is not null);
        Assert.Equal(0, MeasureClimb());
        Press("CloseButton");
        Assert.True(MeasureClimb() > 0);
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(0, 2)]
    public void One_ice_halves_the_speed_and_no_second_is_used(int held, int left)
    {
        (GamePrefs.ParkingJamIceBooster, GamePrefs.Coins) = (held, 90);
        Load(TwoCars);
        var before = MeasureClimb();
        Press("IceButton");
        if (held == 0)
            Buy();
        Until(static () => !Jam.Paused);
        Jam.Slowdown();
        Assert.Equal(before / 2, MeasureClimb(), 0.003f);
        Assert.Equal(left, GamePrefs.ParkingJamIceBooster);
        Assert.Null(Find("IceButton"));
    }

    [Fact]
    public void A_question_asked_during_the_freeze_holds_the_game_beyond_it()
    {
        GamePrefs.ParkingJamIceBooster = 1;
        Load(TwoCars);
        Press("IceButton");
        Messenger.Broadcast(EventID.SettingQuit);
        Wait(2);
        Assert.Equal(0, MeasureClimb());
        Press("PositiveButton");
        Wait(1);
        Assert.True(MeasureClimb() > 0);
    }

    [Theory]
    [InlineData("[b:0]")]
    [InlineData("[a:0|7]")]
    public void A_broken_level_is_named_costs_no_ticket_and_leads_to_the_map(string level)
    {
        Load(level);
        Assert.Contains("Level 1", Assert.Single(Errors));
        Assert.Equal(ParkingJamConfig.TicketPerPlay, GamePrefs.ParkingJamTickets);
        Press("OkButton");
        Until(() => HasLeft);
    }

    private void Buy()
    {
        Press("BuyButton");
        Until(() => Game.LogLines.Any(static line => line.Text == "Reward ready"));
        Press("ClaimButton");
    }
}
