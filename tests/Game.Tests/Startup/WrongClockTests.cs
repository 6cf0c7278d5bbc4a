using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Startup;

public sealed class WrongClockTests : FlowTest
{
    private static readonly TimeSpan _month = TimeSpan.FromDays(28);
    private static readonly TimeSpan _year = TimeSpan.FromDays(365);

    private static (bool Video, bool DailyGift, bool Membership, bool Challenge) Due
        => (GamePrefs.HasVideoFreeCoin(out _), GamePrefs.HasDailyReward, Membership.IsRewardDue, !RushManager.IsWinRush);

    private static (bool Spin, bool Chest, bool PiggyBank, bool Parade, bool Subscription) AlsoDue
        => (GamePrefs.HasFreeSpin(), GamePrefs.IsStarChestActive, !GamePrefs.HasWaitTimeBuyPiggy,
            LocalPrefs.WavesWinTime?.AddDays(1) < TimeHelper.CurrentDateTime, GamePrefs.HasDailySubscriptionRewards);

    private static (int, bool, UserNameType, bool, int, bool, int, bool, int) Events
        => (GamePrefs.SeasonSaveData.Id, GamePrefs.BoughtSeasonGold, GamePrefs.UserNameType, GamePrefs.DuringRollAndWin,
            GamePrefs.RollAndWinDices, GamePrefs.DuringDecoSimulation, GamePrefs.DecoSimulationPoints, GamePrefs.DuringParkingJam,
            GamePrefs.ParkingJamTickets);

    /// <param name="lead">Years by which the network's date is ahead of the device's afterwards.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(1)]
    public void What_was_done_while_the_clock_was_a_year_ahead_holds_nothing_up_afterwards(int lead)
    {
        GamePrefs.DailyRewardUnlocked = true;
        GamePrefs.JumpToLevel(130);
        SetClockForward(_year);
        while (GamePrefs.HasVideoFreeCoin(out _))
            GamePrefs.NextVideoFreeCoin();
        DailyCalendar.RollOver();
        GamePrefs.SetClaimedDailyRewards(GamePrefs.DayOfDailyRewards, true);
        (GamePrefs.DayReceivedMembershipRewards, GamePrefs.LastDayReceiveMembershipRewards) = (1, TimeHelper.Now);
        GamePrefs.BeginMiniGame(MiniGameType.MatchThree);
        GamePrefs.IsWonMiniGame = true;
        GamePrefs.StartChallenge(GamePrefs.CurrentChallengeType);
        RushManager.NextLevel = RushManager.MaxLevel + 1;
        GamePrefs.SetNextFreeSpin();
        GamePrefs.StarChestStartTime = TimeHelper.CurrentDateTime.AddSeconds(Configs.NextStarChestSeconds);
        GamePrefs.NextOpenPiggyTime = TimeHelper.Now.AddSeconds(RemoteConfig.NextSafeWaitTime);
        LocalPrefs.WavesWinTime = TimeHelper.CurrentDateTime;
        GamePrefs.SetSubscriptionSubscribed(Configs.typeMonthlySubscription, TimeHelper.Now, TimeHelper.Now.AddMonths(1));
        GamePrefs.SetClaimedSubscription(hasMonthlyRewards: true);
        Assert.Equal((false, false, false, false), Due);
        Assert.Equal((false, false, false, false, false), AlsoDue);

        if (lead >= 0)
            Host.WallClockOffset -= _year;
        Host.Web.Answer = request => request.Address != TimeHelper.WebSite ? null : WebReply.Ok() with
        {
            Headers = new Dictionary<string, string> { ["Date"] = (Clock.UtcNow + lead * _year).ToString("R") },
        };
        SetClockForward(TimeSpan.Zero);
        SetClockForward(TimeSpan.FromDays(7));
        Assert.Equal((true, true, true, true), Due);
        Assert.Equal((true, true, true, true, true), AlsoDue);
        Until(static () => !GamePrefs.IsWonMiniGame, "the next mini game");
    }

    [Fact]
    public void After_a_first_start_with_the_clock_ahead_the_days_count_from_the_next()
    {
        GamePrefs.JumpToLevel(130);
        GamePrefs.InstallTime += _year;
        SetClockForward(TimeSpan.Zero);
        SetClockForward(TimeSpan.FromDays(1));
        Assert.Equal(1, TimeHelper.DaysFromFirstOpen);
    }

    [Fact]
    public void Events_that_ended_while_the_clock_was_ahead_go_on_and_later_editions_pay_nothing_twice()
    {
        GamePrefs.JumpToLevel(190);
        Join();
        (GamePrefs.BoughtSeasonGold, GamePrefs.ParkingJamStarted) = (true, true);
        (GamePrefs.RollAndWinDices, GamePrefs.DecoSimulationPoints, GamePrefs.ParkingJamTickets) = (7, 8, 9);
        var events = Events;

        SetClockForward(_year);
        End();
        SetClockForward(-_year);
        Assert.Equal(events, Events);

        SetClockForward(_year);
        End();
        Join();
        SeasonTrack.Free.Claim(0);
        SetClockForward(_month);
        End();
        Join();
        Assert.NotEqual(events, Events);
        SetClockForward(-_year - _month);
        Assert.Equal(events, Events);

        SetClockForward(_year);
        End();
        Join();
        Assert.True(SeasonTrack.Free.IsClaimed(0));
    }

    private static void Join()
        => _ = GamePrefs.HasNewSeason | GamePrefs.HasNewRollAndWin | GamePrefs.HasNewDecoSimulation | GamePrefs.CheckNewParkingJam();

    private static void End()
    {
        SeasonTrack.CloseSeason();
        GamePrefs.RollAndWinEnded = GamePrefs.DecoSimulationEnded = GamePrefs.ParkingJamEnded = true;
    }

    private void SetClockForward(TimeSpan time)
    {
        RestartGame(() => Host.WallClockOffset += time);
        Until(static () => MainMenu.Active, "the home screen");
    }
}
