using System;
using System.Collections.Generic;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class LivesTests : GameTest
{
    private readonly List<int> _told = [];

    public LivesTests()
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.UnlockLive);
        Messenger.AddListener<int>(EventID.LivesChanged, _told.Add, permanent: true);
    }

    private static DateTime Now => TimeHelper.CurrentDateTime;

    private void SetClock(double seconds) => Host.WallClockOffset += TimeSpan.FromSeconds(seconds);

    [Theory]
    [InlineData(2, 0, -3700, 5, null)]      // everything missed, up to the cap
    [InlineData(2, 0, -2000, 4, 1600.0)]    // the rest of an interval is kept
    [InlineData(2, 0, -0.5, 3, 1800.0)]     // half a second rounds to the even neighbour
    [InlineData(2, 0, -1.5, 3, 1798.0)]
    [InlineData(2, 0, 600, 2, 600.0)]       // not due yet
    [InlineData(3, 2, -3700, 3, null)]      // extra lives take the place of free ones
    [InlineData(7, 0, -3700, 7, null)]      // more than the cap stays
    [InlineData(0, 0, 90000, 0, 1800.0)]    // the clock was ahead for a day, and was put right
    public void Free_lives_are_credited_when_somebody_asks(int free, int extra, double nextIn, int expected, double? expectedNextIn)
    {
        GamePrefs._FreeLives = free;
        GamePrefs._ExtraLives = extra;
        GamePrefs.FreeLifeNextTime = Now.AddSeconds(nextIn);

        Assert.Equal(expected, GamePrefs.FreeLives);
        Assert.Equal(expectedNextIn is { } seconds ? Now.AddSeconds(seconds) : null, GamePrefs.FreeLifeNextTime);
    }

    [Fact]
    public void The_clock_set_forward_and_back_costs_no_more_than_one_interval()
    {
        GamePrefs.AddFreeLives(5);
        SetClock(86400);
        GamePrefs.RemoveLife();
        SetClock(-86400);
        Assert.Equal(4, GamePrefs.Lives);
        SetClock(1801);
        Assert.Equal(5, GamePrefs.Lives);
    }

    [Fact]
    public void A_won_level_gives_the_life_back_once_and_of_the_same_kind()
    {
        GamePrefs._FreeLives = 4;
        GamePrefs.ExtraLives = 1;
        GamePrefs.RemoveLife();
        Assert.Equal((4, 0), (GamePrefs.FreeLives, GamePrefs.ExtraLives));
        GamePrefs.RefundLife();
        GamePrefs.RefundLife();
        Assert.Equal((4, 1), (GamePrefs.FreeLives, GamePrefs.ExtraLives));
        Assert.Equal([4, 5], _told);
    }

    [Fact]
    public void The_life_of_a_lost_level_does_not_come_back_with_a_later_win()
    {
        GamePrefs.AddFreeLives(5);
        GamePrefs.RemoveLife();
        GamePrefs.ForgetRemovedLife();
        GamePrefs.RefundLife();
        Assert.Equal(4, GamePrefs.Lives);
    }

    [Fact]
    public void Without_a_life_nothing_is_taken_told_or_given_back()
    {
        GamePrefs.RemoveLife();
        GamePrefs.RefundLife();
        Assert.Equal(0, GamePrefs.Lives);
        Assert.Empty(_told);
    }

    [Fact]
    public void Time_without_limit_goes_on_from_its_end_and_fills_the_lives()
    {
        GamePrefs.UnlimitedLivesEndTime = Now.AddMinutes(20);
        GamePrefs.ClaimReward(new ItemData(ItemType.UnlimitedLive, 60));
        Assert.Equal("1h 20m", GamePrefs.UnlimitedLivesValue);
        Assert.Equal(5, GamePrefs.Lives);

        SetClock(4801);
        Assert.False(GamePrefs.HasUnlimitedLives);
        // The clock was ahead.
        SetClock(-4801);
        Assert.True(GamePrefs.HasUnlimitedLives);
    }

    [Fact]
    public void An_hour_is_an_hour_also_where_summer_time_begins_or_ends_in_it()
    {
        GamePrefs.AddFreeLives(5);
        for (var hour = 0; hour < 365 * 24; hour++)
        {
            GamePrefs.AddUnlimitedLives(3600);
            GamePrefs.RemoveLife();
            SetClock(Configs.FreeLifeSeconds - 1);
            Assert.Equal(4, GamePrefs.Lives);
            SetClock(2);
            Assert.Equal(5, GamePrefs.Lives);
            SetClock(3598 - Configs.FreeLifeSeconds);
            Assert.True(GamePrefs.HasUnlimitedLives);
            SetClock(2);
            Assert.False(GamePrefs.HasUnlimitedLives);
        }
    }

    [Fact]
    public void Due_tickets_are_credited_before_a_gift_due_lives_after_it()
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Adventure);
        GamePrefs._FreeLives = GamePrefs._FreeTickets = 3;
        GamePrefs.FreeLifeNextTime = Now.AddSeconds(-1.5 * Configs.FreeLifeSeconds);
        GamePrefs.FreeTicketNextTime = Now.AddSeconds(-1.5 * Configs.FreeTicketSeconds);
        GamePrefs.AddFreeLives(1);
        GamePrefs.AddFreeTickets(1);
        Assert.Equal((5, 6), (GamePrefs.FreeLives, GamePrefs.FreeTickets));
    }

    [Theory]
    [InlineData(0, 0, 5)]
    [InlineData(5, 0, 5)]
    [InlineData(0, 3, 5)]
    [InlineData(0, 7, 7)]
    public void The_first_lives_fill_up_and_no_more(int free, int extra, int expected)
    {
        GamePrefs.RemoveFunctionUnlocked(UnlockFunctionType.UnlockLive);
        (GamePrefs._FreeLives, GamePrefs._ExtraLives) = (free, extra);
        GamePrefs.GrantFirstLives();
        Assert.Equal(expected, GamePrefs.Lives);
    }

    [Theory]
    [InlineData(3, 0, 0, 3, 0, "2 3")]
    [InlineData(3, 1, 0, 3, 1, "3 4")]
    [InlineData(0, 0, 0, 0, 0, "")]     // none was taken
    [InlineData(5, 0, 1, 5, 0, "4 5")]  // it has grown back meanwhile
    public void A_ticket_comes_back_once_of_the_same_kind_and_not_beyond_the_cap(
        int free, int extra, int intervals, int expectedFree, int expectedExtra, string expectedTold)
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.Adventure);
        (GamePrefs._FreeTickets, GamePrefs._ExtraTickets, GamePrefs.FreeTicketNextTime) = (free, extra, null);
        Messenger.AddListener<int>(EventID.TicketsChanged, _told.Add, permanent: true);
        GamePrefs.RemoveTicket();
        SetClock(intervals * Configs.FreeTicketSeconds + 1);
        GamePrefs.RefundTicket();
        GamePrefs.RefundTicket();
        Assert.Equal((expectedFree, expectedExtra, expectedTold), (GamePrefs.FreeTickets, GamePrefs.ExtraTickets, string.Join(' ', _told)));
    }
}
