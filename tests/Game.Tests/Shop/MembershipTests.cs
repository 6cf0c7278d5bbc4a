using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Shop;

public sealed class MembershipTests : OfferTest
{
    [Fact]
    public void A_member_is_paid_on_later_days_only_and_the_offer_returns_after_the_last()
    {
        var bought = new DateTime(2027, 3, 1, 12, 0, 0);
        SetClock(bought);
        ComeHome();
        GamePrefs.Coins = 0;
        TapHome("IconMembershipOffer");
        Assert.Equal("3900",
            Find(Find(PanelHelper.GetInstance<IMembershipOffer>()!.gameObject, "Total"), "Amount").GetComponent<UiText>()!.Text);
        Buy<IMembershipOffer>();
        Assert.Equal((2100, false, false), (GamePrefs.Coins, Membership.IsRewardDue, Shows(HomePanel.gameObject, "IconMembershipOffer")));
        Configs.GetIAPDataByType(TypeIAP.membership_daily).itemShopDatas.Clear();

        Claim(bought.AddDays(3), "Your gift for day 1", "Gifts still to come: 29");
        SetClock(bought.AddDays(-2));
        Assert.Equal((2160, false), (GamePrefs.Coins, Membership.IsRewardDue));

        GamePrefs.DayReceivedMembershipRewards = 29;
        Claim(bought.AddDays(4), "Your gift for day 30", "This is the last one. Thank you!");
        UntilPopup<IMembershipOffer>();
        SettleHome();
        Assert.Equal((false, true), (GamePrefs.HasMembershipReward, Shows(HomePanel.gameObject, "IconMembershipOffer")));
    }

    [Fact]
    public void A_subscriber_gets_both_rewards_at_once_and_then_one_a_day()
    {
        SetClock(new DateTime(2027, 3, 2, 12, 0, 0));
        OpenSubscription();
        Assert.Equal("Save 20%: $4 a month", TextOf<ISubscriptionOffer>("Saving"));
        TapPart<ISubscriptionOffer>("QuarterlyButton");
        AnswerStore();
        ClaimReward();
        Assert.Equal((255, true, true, false),
            (GamePrefs.Coins, GamePrefs.QuarterlySubscribed, AdsManager.AdsRemoved, RemoteConfig.CanShowRemoveAd));
        foreach (var (days, coins) in new[] { (0, 0), (1, 30), (29, 255) })
        {
            SetClock(TimeHelper.CurrentDateTime.AddDays(days));
            GamePrefs.Coins = 0;
            Host.Run(Game, 0.5);
            TapPart<ISubscriptionOffer>("QuarterlyButton");
            Host.Run(Game, 1);
            Assert.Equal(coins, GamePrefs.Coins);
            if (coins > 0)
                ClaimReward();
        }
    }

    [Fact]
    public void The_store_is_asked_to_restore_once_a_showing()
    {
        OpenSubscription();
        Restore();
        ProcessIAPSystem.Instance.BuyItem(TypeIAP.subscription_499, static (_, _) => { }, showReward: false);
        AnswerStore();
        Host.Run(Game, 3);
        Restore();
        Assert.False(GamePrefs.Subscribed);
        TapPart<ISubscriptionOffer>("CloseButton");
        Host.Run(Game, 0.5);
        OpenSubscription();
        Restore();
        ClaimReward();
        Assert.Equal((true, 255), (GamePrefs.MonthlySubscribed, GamePrefs.Coins));
    }

    [Fact]
    public void No_saving_is_promised_without_a_price()
    {
        var rows = Configs.GetListIAP();
        rows[Array.FindIndex(rows, static row => row.bundleID == TypeIAP.subscription_3999)].price = 0;
        OpenSubscription();
        Assert.False(Shows(PanelHelper.GetInstance<ISubscriptionOffer>()!.gameObject, "Saving"));
    }

    [Theory]
    [InlineData(true, TypeIAP.coin_799, false)]
    [InlineData(true, TypeIAP.coin_1999, true)]
    [InlineData(false, TypeIAP.coin_799, true)]
    public void Icon_and_hint_leave_with_the_ads(bool isSoldAlone, TypeIAP product, bool isRemoved)
    {
        OverrideRemote($$"""{ "enable_noads": {{isSoldAlone.ToInt()}} }""");
        ComeHome();
        TapHome("ShopIAPTab");
        Assert.Equal(!isSoldAlone, Shows(HomePanel.gameObject, "NoAds"));
        ProcessIAPSystem.Instance.BuyItem(product, null, showReward: true);
        AnswerStore();
        ClaimReward();
        Assert.False(Shows(HomePanel.gameObject, "NoAds"));
        TapHome("SelectLevelTab");
        Assert.Equal((isRemoved, !isRemoved), (GamePrefs.AdsRemoved, Shows(HomePanel.gameObject, "IconNoAds")));
    }

    [Fact]
    public void Without_a_connection_a_subscription_is_neither_restored_nor_claimed()
    {
        OpenSubscription();
        GoOffline();
        Restore();
        Assert.Equal((TextManager.GetText(TextID.Message_No_Internet), true), (Notice, UserInput.Enabled));
        GamePrefs.SetSubscriptionSubscribed(TypeIAP.subscription_499, TimeHelper.Now, TimeHelper.Now.AddMonths(1));
        Host.Run(Game, 4);
        TapPart<ISubscriptionOffer>("MonthlyButton");
        Host.Run(Game, 1);
        Assert.Equal((TextManager.GetText(TextID.Message_No_Internet), 0), (Notice, GamePrefs.Coins));
    }

    /// <summary>The player is on level 70. When he came to the one before, something else may have come up.</summary>
    [Theory]
    [InlineData(70)]
    [InlineData(69)]
    public void The_membership_is_offered_on_reaching_its_level_and_not_at_once_again(int level)
    {
        ComeHome();
        OverrideRemote($$"""{ "level_unlock_membership": {{level}} }""");
        (GamePrefs.CountWinLevel, MainMenu.NewLevel) = (2, true);
        GoHome();
        UntilPopup<IMembershipOffer>();
        OverrideRemote("""{ "level_unlock_membership": 50 }""");
        GamePrefs.CountWinLevel = 8;
        GoHome();
        UntilPopup<IBuyTicketSeason>();
    }

    [Fact]
    public void The_settings_restore_what_was_bought_for_good()
    {
        ComeHome();
        TapHome("IconNoAds");
        AnswerStore();
        Host.Run(Game, 4);
        GamePrefs.AdsRemoved = false;
        TapHome("SettingTab");
        TapHome(nameof(RestoreEntry));
        Host.Run(Game, 1);
        Assert.Equal((true, true, TextManager.GetText(TextID.Message_Restored)), (GamePrefs.AdsRemoved, UserInput.Enabled, Notice));
    }

    private void Restore()
    {
        TapPart<ISubscriptionOffer>("RestoreButton");
        Host.Run(Game, 1.5);
    }

    private void OpenSubscription()
    {
        PanelHelper.GetInstance<ISubscriptionOffer>()!.OnShow(null);
        UntilPopup<ISubscriptionOffer>();
        Host.Run(Game, 0.2);
    }

    private void Claim(DateTime day, string label, string rest)
    {
        SetClock(day);
        GoHome();
        Until(static () => OpenPopups.Any(static popup => popup is IDailyMembershipReward), "the member's gift");
        UntilPopup<IDailyMembershipReward>();
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 0.5);
        Assert.Equal((label, rest), (TextOf<IDailyMembershipReward>("Day"), TextOf<IDailyMembershipReward>("DaysLeft")));
        TapPart<IDailyMembershipReward>("ClaimButton");
        ClaimReward();
    }

    [Fact]
    public void The_store_names_the_club_as_its_offer_does_in_the_language_of_the_player()
    {
        ComeHome();
        TextManager.CurrentLanguage = LanguageType.German;
        TapHome("IconMembershipOffer");
        TapBuy<IMembershipOffer>("Pack");
        UntilPopup<ITestStore>();
        Assert.Equal(TextManager.GetText(TextID.Title_Diamond_Membership), TextOf<ITestStore>("Product"));
    }
}
