using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class AdventureTests : ChallengeTest
{
    public AdventureTests() => BeginAdventure();

    [Fact]
    public void Its_last_stage_costs_a_ticket_a_level_and_is_paid_once()
    {
        ClaimStages(1, 2);
        var (coins, tickets) = (GamePrefs.Coins, GamePrefs.Tickets);
        OpenMap(7);
        for (var level = 7; level <= AdventureConfig.MaxLevel; level++)
        {
            SettleMap();
            Play(level);
            WinAndGoOn();
        }
        SettleMap();
        Assert.Equal((coins + 40, tickets - 3), (GamePrefs.Coins, GamePrefs.Tickets));
        var sublevel = GamePrefs.GetChallengeSublevel(ChallengeType.Adventure, 9);
        Assert.Equal(["AdventureWin_7", "AdventureWin_8", $"AdventureWin_9_{sublevel}"],
            Reports.TakeNames("analytics").Where(static name => name.Contains("AdventureWin")));
    }

    [Fact]
    public void A_ticket_that_is_won_after_its_end_flies_to_the_counter()
    {
        (RushManager.NextLevel, GamePrefs.FreeTickets) = (AdventureConfig.MaxLevel + 1, 2);
        GoHome(29);
        SettleHome();
        PanelHelper.ShowReward(Configs.GetRandomMiniGameRewards(), null);
        ClaimReward();
        Assert.Equal(3, HomePanel.GetComponentInChildren<UserTicket>()?.CurrentValue);
    }

    [Fact]
    public void A_loss_moves_nothing_and_another_try_needs_another_ticket()
    {
        ClaimStages(1);
        (GamePrefs.FreeTickets, GamePrefs.Coins) = (1, 0);
        OpenMap(5);
        SettleMap();
        Play(5);
        RunOutOfMoves();
        UntilPopup<IRushAddMoveOption>();
        Assert.Equal("Take a few more and carry on from here.",
            Find(PanelHelper.GetInstance<IRushAddMoveOption>()!.gameObject, "Message").GetComponent<UiText>()!.Text);
        Answer<IRushAddMoveOption>("CloseButton");
        Answer<IRetryAndHelp>("RetryButton");
        Answer<IBuyTicketMainMenu>("CloseButton");
        Answer<IRetryAndHelp>("CloseButton");
        SettleMap();
        Assert.Equal([5], PlayableLevels);

        PressPlay(5);
        UntilPopup<IBuyTicketMainMenu>();
        Assert.False(MainGame.Active);
    }

    [Fact]
    public void Coins_that_are_bought_for_help_are_reported_with_the_way_over_the_retry()
    {
        GamePrefs.Coins = 0;
        OpenMap();
        SettleMap();
        Play(1);
        RunOutOfMoves();
        Answer<IRushAddMoveOption>("CloseButton");
        Answer<IRetryAndHelp>("HelpButton");
        Host.Run(Game, 2);
        Assert.Equal("InGame-Retry-RefillTicket-Shop", AnalyticsManager.GetPath(PathTypeIDWrap.FullPathIDType));
    }

    [Fact]
    public void A_restart_costs_a_ticket()
    {
        var tickets = GamePrefs.Tickets;
        OpenMap();
        SettleMap();
        Play(1);
        var first = Level;
        Messenger.Broadcast(EventID.SettingRestart);
        Answer<IConfirmRestart>("NegativeButton");
        Until(() => MainGame.Active && Level != first && Level.Interactable, "another try");
        Assert.Equal(tickets - 2, GamePrefs.Tickets);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void When_the_time_is_up_nothing_is_sold_for_another_try(bool isLostInTime)
    {
        OpenMap();
        SettleMap();
        Play(1);
        if (!isLostInTime)
            PassTime(Day);
        RunOutOfMoves();
        Answer<IRushAddMoveOption>("CloseButton");
        if (isLostInTime)
        {
            UntilPopup<IRetryAndHelp>();
            PassTime(Day);
            GamePrefs.UpdateFreeTickets();
            GamePrefs.FreeTickets = 0;
            Answer<IRetryAndHelp>("RetryButton");
        }
        Until(static () => MainMenu.Active, "the home screen");
    }

    [Theory]
    [InlineData(2)]
    [InlineData(-10)]
    public void A_card_that_stood_open_until_the_time_was_up_gives_way_to_the_next_challenge(int days)
    {
        MainMenu.ChallengeNewLevel = true;
        OpenMap(1, 2);
        SettleMap();
        PassTime(TimeSpan.FromDays(days));
        PressPlay(2);
        SettleMap();
        Assert.IsType<Rush>(Map);
    }

    [Fact]
    public void A_level_that_cannot_be_loaded_costs_nothing()
    {
        var tickets = GamePrefs.Tickets;
        (RushManager.CurrentLevel, MainGame.LevelType) = (AdventureConfig.MaxLevel + 1, LevelType.Adventure);
        TransitionManager.LoadMainGame();
        Until(static () => MainGame.Active && Level.IsEnded, "the failure");
        Assert.Equal(tickets, GamePrefs.Tickets);
        Host.Run(Game, 1);
        Host.Input.Press(Key.Escape);
        Until(static () => MainMenu.Active, "the home screen");
        Assert.Equal(tickets, GamePrefs.Tickets);
    }
}
