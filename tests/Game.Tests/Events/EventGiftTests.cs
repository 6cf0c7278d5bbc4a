using System;
using System.Linq;
using Game.Tests.Shop;
using Nimbril;
using Xunit;

namespace Game.Tests.Events;

public sealed class EventGiftTests : OfferTest
{
    [Theory]
    [InlineData(0, "UnlimitedLive 30, Joker 1")]
    [InlineData(30, "UnlimitedLive 30, Clown 1")]
    [InlineData(95, "UnlimitedLive 30, PoliceCar 2")]
    [InlineData(100, "PoliceCar 2, Joker 1")]
    [InlineData(110, "PoliceCar 2, Clown 1")]
    public void What_is_left_at_the_end_buys_the_dearest_boosters(int count, string rewards)
        => Assert.Equal(rewards,
            string.Join(", ", BaseEventGift.GetEndRewards(count).Select(static item => $"{item.itemType} {item.number}")));

    [Fact]
    public void What_was_collected_is_paid_out_once()
    {
        ComeHome();
        var popup = (BaseEventGift)PanelHelper.GetInstance<IHalloweenGift>()!;
        popup._CurrentItem = 110;
        for (var opening = 0; opening < 2; opening++)
        {
            popup.OpenPopup();
            Push(popup, "MainButton");
            ClaimReward();
            Host.Run(Game, 0.5);
            Assert.Equal((2, 1, false), (GamePrefs.PoliceCars, GamePrefs.Clowns, popup.IsOpen));
        }
    }

    [Fact]
    public void While_it_runs_a_present_comes_first_and_then_each_gift_is_sold_once_until_others_come()
    {
        Assets.Add("config/EventReward.csv", "Set,Item1,Item2,Item3\n1,Coin|1,Clown|2,Joker|1\n2,Coin|1,Live|3,Joker|2\n");
        ComeHome();
        var popup = (BaseEventGift)PanelHelper.GetInstance<IHarvestGift>()!;
        (popup._CurrentItem, popup._FreeReward) = (45, true);
        popup.OpenPopup();
        Push(popup, "MainButton");
        ClaimReward();
        Assert.False(popup._FreeReward);

        Push(popup, "GiftButton3");
        ClaimReward();
        Push(popup, "GiftButton3");
        Assert.Equal((1, 25, "Taken"), (GamePrefs.Jokers, popup._CurrentItem, TextOf<IHarvestGift>("GiftButton3")));

        Push(popup, "GiftButton2");
        UntilPopup<IPopupConfirm>();
        Push((BasePopup)PanelHelper.GetInstance<IPopupConfirm>()!, "CloseButton");
        Assert.Equal((0, 25), (GamePrefs.Clowns, popup._CurrentItem));

        Push(popup, "MainButton");
        Assert.Equal(("40", true), (TextOf<IHarvestGift>("GiftButton3"), Shows(popup.gameObject, "Refresh")));

        Push(popup, "MainButton");
        UntilPopup<ITestAd>();
        Host.Run(Game, 4);
        Push((BasePopup)PanelHelper.GetInstance<ITestAd>()!, "OkButton");
        Push(popup, "MainButton");
        Assert.Equal(("20", true, false), (TextOf<IHarvestGift>("GiftButton3"), GamePrefs.IsRefreshedRedeem, AdsManager.ShowingAd));
    }

    [Fact]
    public void Other_gifts_come_when_the_wait_is_over_and_for_nothing_once_the_event_is()
    {
        Assets.Add("config/EventReward.csv", "Set,Item1,Item2,Item3\n1,Coin|1,Clown|2,Joker|1\n2,Coin|1,Live|3,Joker|2\n");
        ComeHome();
        var popup = (BaseEventGift)PanelHelper.GetInstance<IHarvestGift>()!;
        popup.OpenPopup();
        Push(popup, "MainButton");
        Assert.Equal("40", TextOf<IHarvestGift>("GiftButton3"));

        LetPass(hours: 4);
        Assert.Equal(("20", true), (TextOf<IHarvestGift>("GiftButton3"), Shows(popup.gameObject, "Refresh")));

        GamePrefs.IsRefreshedRedeem = true;
        LetPass(hours: 24);
        var price = TextOf<IHarvestGift>("GiftButton3");
        Push(popup, "MainButton");
        Assert.NotEqual(price, TextOf<IHarvestGift>("GiftButton3"));
        Assert.False(Shows(popup.gameObject, "Refresh"));

        void LetPass(int hours)
        {
            Host.WallClockOffset += TimeSpan.FromHours(hours);
            TimeHelper.UpdateGlobalTime();
            Host.Run(Game, 0.2);
            // A countdown looks at the clock when it appears.
            popup.gameObject.SetActive(false);
            popup.gameObject.SetActive(true);
            Host.Run(Game, 0.5);
        }
    }

    [Fact]
    public void The_hidden_icon_leads_to_the_shop_from_the_level_of_the_events_on()
    {
        OverrideRemote("""{ "level_unlock_season": 90 }""");
        // What was unlocked once stays so while the game runs.
        RestartGame();
        Until(static () => MainMenu.Active, "the home screen");
        SettleHome();
        var icon = PanelHelper.GetSagaIcon<IconHalloween>(null, typeof(IHalloweenGift))!;
        icon.OnClickButton();
        Host.Run(Game, 0.4);
        Assert.Equal((false, "Opens at level 90."), (icon.activeInHierarchy, Notice));

        GamePrefs.SetMaxLevel(90);
        icon.OnClickButton();
        UntilPopup<IHalloweenGift>();
    }

    private void Push(BasePopup popup, string button)
    {
        Host.Run(Game, 0.8);
        Tap(Find(popup.gameObject, button));
        Host.Run(Game, 0.5);
    }
}
