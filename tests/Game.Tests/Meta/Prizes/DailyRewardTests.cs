using System;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class DailyRewardTests : PrizeTest
{
    [Fact]
    public void A_day_waits_until_it_is_claimed_and_only_the_seventh_does_not()
    {
        // Days passed, whether that day is claimed; then the week and the day that the calendar shows.
        foreach (var (days, claims, week, day) in new[]
        {
            (0, true, 0, 0), (0, false, 0, 0), (3, false, 0, 1), (1, true, 0, 1), (1, true, 0, 2), (1, true, 0, 3), (1, true, 0, 4),
            (1, true, 0, 5), (1, false, 0, 6), (1, false, 1, 0),
        })
        {
            PassTime(TimeSpan.FromDays(days));
            DailyCalendar.RollOver();
            Assert.Equal((week, day), (GamePrefs.CountWeek, GamePrefs.DayOfDailyRewards));
            if (claims)
                GamePrefs.SetClaimedDailyRewards(day, true);
        }
        Assert.Equal((false, false), (DailyCalendar.IsTodayClaimed, DailyCalendar.IsTodayFree));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_day_begins_at_midnight_at_whatever_hour_the_player_first_came(bool hasOlderGame)
    {
        if (hasOlderGame)
        {
            GamePrefs.InstallTime = TimeHelper.Now;
            RestartGame();
            Until(static () => MainMenu.Active, "the home screen");
        }
        DailyCalendar.RollOver();
        PassTime(TimeHelper.Today.AddDays(1) - TimeHelper.Now - TimeSpan.FromMinutes(1));
        Assert.False(DailyCalendar.IsNewDay);
        PassTime(TimeSpan.FromMinutes(2));
        Assert.True(DailyCalendar.IsNewDay);
    }

    [Fact]
    public void A_game_that_stays_open_pays_each_day_once()
    {
        Open<IDailyReward>();
        var popup = (PopupDailyRewards)PanelHelper.GetInstance<IDailyReward>()!;
        popup.ButtonClaim();
        popup.ButtonClaim();
        ClaimReward();
        Open<IDailyReward>();
        popup.ButtonClaim();
        SettleHome();
        Assert.Equal((115, 0), (GamePrefs.Coins, Ads.Videos));

        var changeCars = GamePrefs.ChangeCars;
        PassTime(TimeSpan.FromDays(1));
        Open<IDailyReward>();
        TapPart<IDailyReward>("ClaimButton");
        ClaimReward();
        Assert.Equal((115, changeCars + 1, 1, 2), (GamePrefs.Coins, GamePrefs.ChangeCars, Ads.Videos, Params.Days));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_its_video_the_day_stays_to_be_claimed(bool isOffline)
    {
        GamePrefs.CountWeek = 1;
        var ads = new InstantAds(RewardedAdResult.Closed);
        AdsManager.Init(ads);
        if (isOffline)
        {
            Host.Web.CutOff();
            Host.Device.Reachability = Reachability.None;
        }
        Open<IDailyReward>();
        TapPart<IDailyReward>("ClaimButton");
        Host.Run(Game, 2);
        Assert.Equal((isOffline, isOffline ? 0 : 1), (PanelHelper.IsOpen<IPopupConfirm>(), ads.Videos));
        SettleHome();
        Assert.Equal((100, false), (GamePrefs.Coins, DailyCalendar.IsTodayClaimed));
    }

    [Theory]
    [InlineData(4, 100, 0)]
    [InlineData(10, 150, 1)]
    public void A_player_who_was_away_is_welcomed_back_once_even_if_he_quits_while_loading(int days, int coins, int count)
    {
        PassTime(TimeSpan.FromDays(days));
        for (var start = 0; start < 2; start++)
        {
            WelcomeBackStep.CountDaysAway();
            WelcomeBackStep.CountDaysAway();
            GoHome();
            SettleHome();
        }
        Assert.Equal((coins, count), (GamePrefs.Coins, GamePrefs.WelcomeBackCount));
    }

    [Fact]
    public void The_button_of_the_seventh_day_works_again_after_a_video_that_was_closed_early()
    {
        DailyCalendar.RollOver();
        GamePrefs.DayOfDailyRewards = 6;
        var closed = new InstantAds(RewardedAdResult.Closed);
        AdsManager.Init(closed);
        Open<IDailyReward>();
        TapPart<IDailyReward>("DayButton");
        Host.Run(Game, 3);
        Assert.Equal((false, 1), (DailyCalendar.IsTodayClaimed, closed.Videos));

        AdsManager.Init(Ads);
        TapPart<IDailyReward>("DayButton");
        Host.Run(Game, 3);
        Assert.Equal((true, 1, 7), (DailyCalendar.IsTodayClaimed, Ads.Videos, Params.Days));
    }
}
