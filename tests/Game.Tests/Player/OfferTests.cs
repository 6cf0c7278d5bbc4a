using System;
using Nimbril;
using Xunit;

namespace Game.Tests.Player;

public sealed class OfferTests : GameTest
{
    private void SetRemote(string values)
    {
        Assets.Add("config/remote.json", values);
        RemoteConfig.Init(true, null);
        Host.Run(Game, 0.1);
    }

    [Fact]
    public void Prices_are_summed_in_whole_units()
    {
        foreach (var price in new[] { 2.5f, 3.5f, 2.99f, 0.99f })
            GamePrefs.SetSumUserBuy(price);
        Assert.Equal(10, GamePrefs.SumUserBuy);
    }

    [Fact]
    public void Each_step_of_the_chain_follows_its_own_purchase()
    {
        GamePrefs.SetNextOffer(TypeIAP.bundle_499);
        Assert.Equal(TypeIAP.bundle_299, GamePrefs.TypeIAP);
        foreach (var bought in new[] { TypeIAP.bundle_299, TypeIAP.bundle_499, TypeIAP.bundle_799, TypeIAP.bundle_999 })
            GamePrefs.SetNextOffer(bought);
        Assert.Equal(TypeIAP.bundle_999, GamePrefs.TypeIAP);
        Assert.True(Configs.CanShowTwoPack);
    }

    [Fact]
    public void The_offer_after_a_purchase_lasts_for_hours_and_the_next_waits_for_a_day()
    {
        SetRemote("""{ "enable_instance_offer": true }""");
        Assert.False(GamePrefs.HasInstanceOffer());
        GamePrefs.SetSumUserBuy(9.99f);
        Assert.True(GamePrefs.HasInstanceOffer(out var end));
        Assert.Equal((TypeIAP.bundle_instance_3999, TimeSpan.FromHours(3)), (GamePrefs.InstanceOfferType, end - TimeHelper.Now));

        GamePrefs.SetSumUserBuy(39.99f);
        GamePrefs.NextInstanceOffer();
        Assert.False(GamePrefs.HasInstanceOffer());
        Host.WallClockOffset = TimeSpan.FromDays(1);
        Assert.True(GamePrefs.HasInstanceOffer());
        Assert.Equal(TypeIAP.bundle_instance_7999, GamePrefs.InstanceOfferType);
    }

    [Fact]
    public void The_third_purchase_of_a_pack_earns_one_bonus()
    {
        for (var i = 0; i < 3; i++)
        {
            Assert.False(IAPExtraHelper.CheckExtra(TypeIAP.coin_399));
            IAPExtraHelper.AddExtra(TypeIAP.coin_399);
        }
        Assert.Equal("[[a:1,b:1,c:0,d:3]]", GamePrefs.ExtraBundle);
        Assert.True(IAPExtraHelper.CheckExtra(TypeIAP.coin_399));
        Assert.False(IAPExtraHelper.CheckExtra(TypeIAP.coin_399));
    }

    [Fact]
    public void Damaged_counts_of_purchases_begin_anew()
    {
        GamePrefs.ExtraBundle = "[a:1]]";
        IAPExtraHelper.AddExtra(TypeIAP.coin_399);
        Assert.Equal(1, IAPExtraHelper.GetBoughtCount(TypeIAP.coin_399));
    }

    [Fact]
    public void A_subscription_pays_each_day_and_ends_a_day_late()
    {
        SetClock(new DateTime(2027, 1, 31, 23, 59, 0));
        Assert.False(GamePrefs.SetSubscriptionSubscribed(TypeIAP.subscription_499, TimeHelper.Now, TimeHelper.Now.AddDays(30)));
        Assert.True(GamePrefs.HasDailySubscriptionRewards && GamePrefs.HasMonthlySubscriptionRewards && GamePrefs.MonthlySubscribed);
        GamePrefs.SetClaimedSubscription(hasMonthlyRewards: true);
        Assert.False(GamePrefs.HasDailySubscriptionRewards || GamePrefs.HasMonthlySubscriptionRewards);
        Host.WallClockOffset += TimeSpan.FromMinutes(2);
        Assert.True(GamePrefs.HasDailySubscriptionRewards && GamePrefs.HasMonthlySubscriptionRewards);
        Assert.Equal(8, GamePrefs.MaxLives);

        Host.WallClockOffset += TimeSpan.FromDays(30);
        Assert.False(GamePrefs.CheckSubscriptionExpired());
        Host.WallClockOffset += TimeSpan.FromDays(1);
        Assert.True(GamePrefs.CheckSubscriptionExpired());
        Assert.Equal(5, GamePrefs.MaxLives);
    }

    [Fact]
    public void The_piggy_bank_tells_once_when_it_gets_full()
    {
        GamePrefs.Init(new Nimbril.SavedGame.GameData());
        GamePrefs.PiggyCoins = 99;
        Assert.False(GamePrefs.IsNoticeFullPiggy);
        GamePrefs.PiggyCoins = 400;
        Assert.Equal((true, 150), (GamePrefs.IsNoticeFullPiggy, GamePrefs.PiggyCoins));
        GamePrefs.IsNoticeFullPiggy = false;
        GamePrefs.PiggyCoins = 400;
        Assert.False(GamePrefs.IsNoticeFullPiggy);
    }
}
