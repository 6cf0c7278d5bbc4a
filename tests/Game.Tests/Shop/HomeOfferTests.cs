using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Shop;

public sealed class HomeOfferTests : OfferTest
{
    [Fact]
    public void In_eight_weeks_every_offer_comes_up_and_never_two_in_a_visit()
    {
        Dictionary<int, TypeIAP[]> purchases = new()
        {
            [15] = [TypeIAP.bundle_299, TypeIAP.bundle_499, TypeIAP.bundle_799, TypeIAP.bundle_999],
            [29] = [TypeIAP.coin_1999],
        };
        var (seen, inVisit, superOffers) = (new HashSet<Type>(), new HashSet<Type>(), new HashSet<TypeIAP>());
        PanelHelper.OnAnyPopupOpen += popup =>
        {
            if (popup.IsAssignableTo(typeof(IPopupOffer)))
                inVisit.Add(popup);
        };
        for (var day = 0; day < 56; day++)
        {
            SetClock(BlackFriday.AddDays(day - 11));
            for (var visit = 0; visit < 2; visit++)
            {
                (GamePrefs.CountWinLevel, GamePrefs.Clowns) = (8 * visit, 0);
                PiggyBank.OnNewLevelWon();
                ComeHome();
                Assert.True(inVisit.Count <= 1, $"Day {day}: {string.Join(", ", inVisit)}");
                seen.UnionWith(inVisit);
                inVisit.Clear();
            }
            superOffers.Add(Configs.CurrentSuperOffer);
            foreach (var product in purchases.GetValueOrDefault(day, []))
            {
                ProcessIAPSystem.Instance.BuyItem(product, null, showReward: true);
                AnswerStore();
                ClaimReward();
            }
        }
        Assert.Superset(new HashSet<Type>
        {
            typeof(IOneTimeOffer), typeof(IOffer2Pack), typeof(IWeekendOffer), typeof(ILimitedOffer), typeof(IInstanceOffer),
            typeof(IPopupBlackFriday), typeof(IMembershipOffer),
        }, seen);
        Assert.Superset(new HashSet<TypeIAP> { TypeIAP.NonOffer, TypeIAP.bundle_2999, TypeIAP.bundle_3999 }, superOffers);
    }

    [Fact]
    public void Who_plays_a_little_each_day_sees_other_offers_too()
    {
        HashSet<Type> seen = [];
        for (var start = 0; start < 7; start++)
        {
            RestartGame(() => Host.WallClockOffset += TimeSpan.FromDays(start % 2));
            PanelHelper.OnAnyPopupOpen += popup => seen.Add(popup);
            Until(static () => MainMenu.Active, "the home screen");
            SettleHome();
        }
        Assert.Superset(new HashSet<Type> { typeof(IMembershipOffer), typeof(IBuyTicketSeason) }, seen);
    }

    /// <summary>There it would have no way out.</summary>
    [Fact]
    public void Outside_a_level_the_weekend_offer_never_stands_in_for_the_shop()
    {
        OverrideRemote("""{ "weekend_ingame": true }""");
        SetClock(BlackFriday.AddDays(1));
        ComeHome();
        GamePrefs.Coins = 0;
        PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.Dice, null, null, null);
        UntilPopup<IBuyItemByCoin>();
        Host.Run(Game, 0.5);
        TapPart<IBuyItemByCoin>("BuyButton");
        UntilPopup<IShopInGame>();
        Host.Run(Game, 0.5);
        Host.Input.Press(Key.Escape);
        UntilPopup<IBuyItemByCoin>();
    }

    [Fact]
    public void The_one_time_offers_follow_each_other_and_end_in_the_two_offers()
    {
        ComeHome();
        TapHome("IconOneTimeOffer");
        TapBuy<IOneTimeOffer>("Pack");
        AnswerStore("CancelButton");
        CloseNotice();
        foreach (var title in new[] { "Starter pack", "Driver pack", "Commuter pack", "Road trip pack" })
        {
            Assert.Equal(title, TextOf<IOneTimeOffer>("Title"));
            Assert.Equal(title != "Road trip pack", Shows(PanelHelper.GetInstance<IOneTimeOffer>()!.gameObject, "Unique"));
            Buy<IOneTimeOffer>();
        }
        Assert.Equal(("bundle_999 bundle_1999", 220 + 560 + 970 + 1360), (OnSale<IOffer2Pack>(), GamePrefs.Coins));
        Buy<IOffer2Pack>("Pack1");
        Assert.Equal((3110 + 3600, 9), (GamePrefs.Coins, GamePrefs.Jokers));
        TapPart<IOffer2Pack>("CloseButton");
        Host.Run(Game, 1);
        Assert.Empty(OpenPopups);
        TapHome("IconOneTimeOffer");
        Assert.True(PanelHelper.IsOpen<IOffer2Pack>());
    }

    [Theory]
    [InlineData(0, "weekend_499 weekend_999 weekend_1499 weekend_1_2999")]
    [InlineData(20, "weekend_1_999 weekend_1_1999 weekend_1_2999 weekend_1_3999")]
    [InlineData(80, "weekend_2_1499 weekend_2_2999 weekend_2_4999 weekend_2_9999")]
    public void Each_pack_of_the_weekend_gives_its_row(int spent, string products)
    {
        SetClock(BlackFriday.AddDays(2));
        ComeHome();
        TapHome("IconWeekendOffer");
        Assert.Matches(@"^1d 1[12]h left$", TextOf<IWeekendOffer>("TimeLeft"));
        foreach (var (slot, product) in products.Split().Select(Enum.Parse<TypeIAP>).Index())
        {
            (GamePrefs.SumUserBuyToShowWeekend, GamePrefs.Coins) = (spent, 0);
            PanelHelper.GetInstance<IWeekendOffer>()!.GetComponent<PanelFourOffer>()!.OnOpenPopup();
            Assert.Equal(products, OnSale<IWeekendOffer>());
            Buy<IWeekendOffer>($"Pack{slot}");
            Assert.Equal(Configs.GetIAPDataByType(product).itemShopDatas[0].number, GamePrefs.Coins);
        }
    }

    [Fact]
    public void The_extra_lives_of_the_weekend_are_added_once_and_taken_back()
    {
        var (offer, row) = (PanelHelper.GetInstance<IWeekendOffer>()!, Configs.GetIAPDataByType(TypeIAP.weekend_1_2999).itemShopDatas);
        foreach (var (minutes, count,
            first) in new[] { (2, 6, ItemType.UnlimitedLive), (2, 6, ItemType.UnlimitedLive), (0, 5, ItemType.Coin) })
        {
            OverrideRemote($$"""{ "ulive_weekend": {{minutes}} }""");
            offer.OnShow(null);
            Host.Run(Game, 0.5);
            Assert.Equal((count, first), (row.Count, row[0].itemType));
            offer.ClosePopup();
            Host.Run(Game, 0.5);
        }
    }

    [Fact]
    public void Black_Friday_gives_its_extras_and_is_gone_the_next_day()
    {
        SetClock(BlackFriday);
        ComeHome();
        var (coins, jokers, changes) = Pockets;
        TapHome("IconBlackFriday");
        Buy<IPopupBlackFriday>("Pack0");
        Buy<IPopupBlackFriday>("Pack1");
        Assert.Equal((coins + 1500 + 6380, jokers + 6, changes + 11), Pockets);
        SetClock(BlackFriday.AddHours(13));
        ComeHome();
        Assert.False(Shows(HomePanel.gameObject, "IconBlackFriday"));
    }

    [Fact]
    public void The_limited_offer_waits_for_a_good_customer_without_boosters_and_rests_after_a_purchase()
    {
        GamePrefs.AddIAPMoney(40);
        ComeHome();
        GamePrefs.AddIAPMoney(1);
        (GamePrefs.Clowns, GamePrefs.PoliceCars) = (1, 1);
        Assert.Null(GamePrefs.LimitedPackStartTime);
        ComeHome();
        Assert.Null(GamePrefs.LimitedPackStartTime);
        GamePrefs.Clowns = 0;
        ComeHome();
        var start = GamePrefs.LimitedPackStartTime!.Value;
        TapHome("IconLimitedOffer");
        Buy<ILimitedOffer>();
        Assert.Equal((22, start.AddDays(28)), (GamePrefs.Clowns, GamePrefs.LimitedPackStartTime));
        Assert.Equal((false, false), (OpenPopups.Any(), Shows(HomePanel.gameObject, "IconLimitedOffer")));
    }

    [Theory]
    [InlineData(10, 9020)]
    [InlineData(30, 20680)]
    [InlineData(60, 27280)]
    public void The_instance_offer_comes_by_itself_and_ends_with_its_purchase(int spent, int coins)
    {
        ComeHome();
        GamePrefs.SetSumUserBuy(spent);
        GamePrefs.CountWinLevel = 8;
        GoHome();
        Buy<IInstanceOffer>();
        Assert.Equal((coins, false, true), (GamePrefs.Coins, GamePrefs.HasInstanceOffer(), MainMenu.Instance!.Visit.IsSettled));
    }

    /// <summary>It comes up before the home screen is settled, when a tap hurries what moves there.</summary>
    [Fact]
    public void An_impatient_tap_leaves_the_store_its_time()
    {
        ComeHome();
        GamePrefs.SetSumUserBuy(10);
        GamePrefs.CountWinLevel = 8;
        GoHome();
        LocalStore.Instance.Delay = 15;
        TapBuy<IInstanceOffer>("Pack");
        AnswerStore();
        Host.Run(Game, 1);
        Tap(HomePanel.gameObject);
        Host.Run(Game, 13);
        Assert.True(PanelHelper.IsOpen<IWaiting>());
        ClaimReward();
    }

    [Fact]
    public void An_offer_shows_one_close_button()
    {
        ComeHome();
        TapHome("IconOneTimeOffer");
        var (offer, bar) = (PanelHelper.GetInstance<IOneTimeOffer>()!, PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject);
        Assert.Equal((true, false, true),
            (Shows(offer.gameObject, "CloseButton"), Shows(bar, "CloseShopButton"), Shows(bar, "ShopButton")));
    }

    [Fact]
    public void The_coins_above_an_offer_take_the_place_of_the_top_bar_in_an_upright_window()
    {
        ComeHome();
        var bar = Find(HomePanel.gameObject, "TopBar").GetComponent<CanvasGroup>()!;
        TapHome("IconOneTimeOffer");
        foreach (var (size, alpha) in new[] { ((720, 1280), 0), ((1280, 720), 1), ((720, 1280), 0) })
        {
            Host.Size = size;
            Host.Run(Game, 0.5);
            Assert.Equal(alpha, bar.Alpha);
        }
        TapPart<IOneTimeOffer>("CloseButton");
        Host.Run(Game, 1);
        Assert.Equal(1, bar.Alpha);
    }

    [Fact]
    public void An_offer_that_may_not_be_closed_locks_all_its_ways_out()
    {
        ComeHome();
        TapHome("IconOneTimeOffer");
        var (offer, bar) = (PanelHelper.GetInstance<IOneTimeOffer>()!, PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject);
        offer.DisableButtonClose(canClose: false);
        TapPart<IOneTimeOffer>("CloseButton");
        Tap(Find(bar, "ShopButton"));
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1);
        Assert.Equal((true, false), (PanelHelper.IsOpen<IOneTimeOffer>(), Shows(bar, "CloseShopButton")));
    }

    [Fact]
    public void The_instance_offer_strikes_its_old_price_in_yellow()
    {
        var rows = Configs.GetListIAP();
        rows[Array.FindIndex(rows, static row => row.bundleID == TypeIAP.bundle_instance_2999)].bundleIDOldPrice = TypeIAP.bundle_7999;
        var offer = PanelHelper.GetInstance<IInstanceOffer>()!;
        offer.OnShow(null);
        UntilPopup<IInstanceOffer>();
        var line = Find(Find(offer.gameObject, "OldPrice"), "Line").GetComponent<Image>()!.Color;
        Assert.Equal(("$79.99", true), (TextOf<IInstanceOffer>("OldPrice"), line is { R: 1, G: > 0.9f, B: < 0.1f }));
    }

    [Fact]
    public void The_plus_above_the_offers_is_missing_only_while_that_to_remove_ads_shows()
    {
        ComeHome();
        PanelHelper.GetInstance<IRemoveAdsOffer>()!.OnShow(null);
        UntilPopup<IRemoveAdsOffer>();
        var bar = PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject;
        Assert.False(Shows(bar, "ShopButton"));
        Host.Run(Game, 0.5);
        TapPart<IRemoveAdsOffer>("CloseButton");
        Host.Run(Game, 1);
        TapHome("IconOneTimeOffer");
        Tap(Find(bar, "ShopButton"));
        Host.Run(Game, 1);
        Assert.Equal(MainPanelID.ShopIAP, HomePanel.CurrentPage);
    }

    [Fact]
    public void The_plus_above_an_offer_leads_to_the_shop_and_lets_the_home_screen_go_on()
    {
        ComeHome();
        GamePrefs.SetSumUserBuy(10);
        GamePrefs.CountWinLevel = 8;
        GoHome();
        UntilPopup<IInstanceOffer>();
        Host.Run(Game, 0.5);
        Tap(Find(PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject, "ShopButton"));
        Host.Run(Game, 1);
        Assert.Equal((MainPanelID.ShopIAP, true, false), (HomePanel.CurrentPage, MainMenu.Instance!.Visit.IsSettled, OpenPopups.Any()));
    }

    [Fact]
    public void The_next_level_waits_for_a_player_who_has_left_an_offer_for_the_shop()
    {
        ComeHome();
        GamePrefs.SetSumUserBuy(10);
        GamePrefs.CountWinLevel = 8;
        (MainMenu.NewLevel, MainMenu.NextLevel) = (true, GamePrefs.MaxLevel);
        GoHome();
        UntilPopup<IInstanceOffer>();
        Host.Run(Game, 0.5);
        Tap(Find(PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject, "ShopButton"));
        Host.Run(Game, 3);
        Assert.Empty(OpenPopups);
        TapHome("SelectLevelTab");
        Until(static () => OpenPopups.Any(static popup => popup is LevelInfo), "the info of the next level");
    }

    [Fact]
    public void The_super_offer_marks_the_tab_until_it_is_seen_and_a_purchase_ends_it_until_the_next()
    {
        var start = TimeHelper.CurrentDateTime;
        GamePrefs.SumUserBuy = 80;
        ComeHome();
        Assert.True(Shows(Find(HomePanel.gameObject, "ShopIAPTab"), "Badge"));
        TapHome("ShopIAPTab");
        Assert.False(Shows(Find(HomePanel.gameObject, "ShopIAPTab"), "Badge"));
        foreach (var (round, coins) in Enumerable.Index([5800, 8200, 18800, 24800]))
        {
            GamePrefs.Coins = 0;
            Tap(Find(Find(HomePanel.gameObject, "SuperOffer"), "BuyButton"));
            AnswerStore();
            ClaimReward();
            Assert.Equal(coins, GamePrefs.Coins);
            foreach (var (hours, isOnSale) in new[] { (1, false), (47, false), (49, true) })
            {
                SetClock(start.AddHours(49 * round + hours));
                ComeHome();
                Assert.Equal(isOnSale, MainMenu.HasSupperOffer);
            }
            TapHome("ShopIAPTab");
        }
    }
}
