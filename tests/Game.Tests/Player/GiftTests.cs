using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

/// <summary>Rewards that are not tied to a level.</summary>
public sealed class GiftTests : PlayerTest
{
    [Fact]
    public void Start_rewards_are_all_claimed_with_the_eighth()
    {
        foreach (var index in new[] { 0, 1, 2, 3, 4, 5, 6, 9 })
            GamePrefs.SetClaimedStartReward(index, true);
        Assert.False(GamePrefs.IsAllStartRewardsClaimed);
        GamePrefs.SetClaimedStartReward(7, true);
        Assert.True(GamePrefs.IsAllStartRewardsClaimed);
    }

    [Theory]
    [InlineData(false, false, -1, false)]
    [InlineData(true, false, 5, true)]
    [InlineData(true, true, 4, false)]
    [InlineData(true, true, 3, true)]
    public void A_daily_reward_waits_while_it_is_unclaimed_or_its_day_has_come(bool isUnlocked, bool isClaimed, int dueDay, bool expected)
    {
        TimeHelper.Init();
        GamePrefs.InstallTime = Now.AddDays(-3.5);
        (GamePrefs.DailyRewardUnlocked, GamePrefs.DayOfDailyRewards, GamePrefs.LastDayGetDailyRewards) = (isUnlocked, 2, dueDay);
        GamePrefs.SetClaimedDailyRewards(2, isClaimed);
        Assert.Equal(expected, GamePrefs.HasDailyReward);
    }

    [Fact]
    public void Traded_rewards_move_on_once_when_their_time_is_over()
    {
        Assets.Add("config/EventReward.csv", "Set,Item1,Item2\n1,Coin|25,ChangeCar|1\n2,Live|3,Joker|1\n");
        GamePrefs.NextVideoTradeItemTime = Now.AddSeconds(10);
        GamePrefs.SetEventRewardRedeemed(2, true);
        GamePrefs.SetEventRewardRedeemed(3, true);
        GamePrefs.IsRefreshedRedeem = true;
        Assert.Equal((0, true, false),
            (GamePrefs.IndexEventReward, GamePrefs.IsEventRewardRedeemed(2), GamePrefs.IsEventRewardRedeemed(3)));

        SetClock(Now.AddDays(2));
        Assert.Equal((1, 1), (GamePrefs.IndexEventReward, GamePrefs.IndexEventReward));
        Assert.Equal((false, false, Now.AddHours(3)),
            (GamePrefs.IsEventRewardRedeemed(2), GamePrefs.IsRefreshedRedeem, GamePrefs.NextVideoTradeItemTime));

        GamePrefs.RefreshEventRewards();
        Assert.Equal(0, GamePrefs.IndexEventReward);
    }

    [Theory]
    [InlineData(-1, 99, true)]
    [InlineData(0, 0, false)]
    [InlineData(5, 4, true)]
    [InlineData(5, 5, false)]
    public void Coming_back_is_rewarded_so_many_times(int most, int count, bool expected)
    {
        SetRemote($$"""{ "max_welcomeback": {{most}} }""");
        GamePrefs.WelcomeBackCount = count;
        Assert.Equal(expected, GamePrefs.CanGetWelcomeBack());
    }

    [Fact]
    public void Online_gifts_come_three_a_day()
    {
        var morning = new DateTime(2027, 5, 4, 9, 0, 0);
        SetClock(morning);
        var gifts = GamePrefs.OnlineGiftSaveData;
        Assert.Equal(("[c:1]", true), (gifts.Serialize(), gifts.IsDefault()));
        Assert.Equal((1, morning.AddMinutes(15)), (gifts.Milestone, gifts.RewardTime));

        SetClock(morning.AddHours(1));
        for (var i = 0; i < 3; i++)
            gifts.NextMilestone();
        Assert.Equal((true, morning.AddMinutes(105)), (gifts.Finished, gifts.RewardTime));

        SetClock(morning.AddHours(15));
        Assert.Equal((false, 1, Now), (gifts.Finished, gifts.Milestone, gifts.StartTime));
    }

    [Fact]
    public void The_first_free_card_begins_no_wait()
    {
        GamePrefs.FreePickLuckyCard(firstTime: true);
        Assert.True(GamePrefs.HasFreePickLuckyCard());
        GamePrefs.FreePickLuckyCard(firstTime: false);
        SetClock(Now.AddHours(12));
        Assert.False(GamePrefs.HasFreePickLuckyCard());
        SetClock(Now.AddSeconds(1));
        Assert.True(GamePrefs.HasFreePickLuckyCard());
    }

    [Fact]
    public void The_luck_of_purchases_adds_up_on_the_coming_levels()
    {
        GamePrefs.MaxLevel = 40;
        GamePrefs.AddIAPLuckyRatio(2, 5);
        GamePrefs.MaxLevel = 41;
        GamePrefs.AddIAPLuckyRatio(2, 5);
        Assert.Equal([0, 5, 10, 5, 0], Array.ConvertAll([39, 40, 41, 42, 43], GamePrefs.GetIAPLuckyRatio));
    }

    [Fact]
    public void Brain_out_tickets_are_given_once()
    {
        GamePrefs.UnlockBrainOut();
        GamePrefs.UnlockBrainOut();
        Assert.Equal(BrainOutConfig.TicketUnlock, GamePrefs.BrainOutTickets);
    }
}
