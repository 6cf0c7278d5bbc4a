using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Shop;

public sealed class ShopPageTests : ShopTest
{
    private static GameObject Page => Find(HomePanel.gameObject, "ShopIAPPage");

    private static string OnSale => string.Join(' ', Page.GetComponentsInChildren<ItemShop>().Select(static item => item.TypeIAP));

    [Fact]
    public void Each_pack_of_coins_gives_its_row_and_the_smallest_is_sold_once()
    {
        OpenShop(4);
        var packs = Configs.GetListIAP().Where(static pack => pack is { typeBundle: BundlePack.Coin, price: > 0 })
            .Select(static pack => pack.bundleID).Except([TypeIAP.coin_399]);
        Assert.Equal(string.Join(' ', packs), OnSale);
        foreach (var product in OnSale.Split(' ').Append("coin_399").Select(Enum.Parse<TypeIAP>))
        {
            var before = GamePrefs.Coins;
            Buy(product);
            Assert.Equal(Configs.GetIAPDataByType(product).itemShopDatas[0].number, GamePrefs.Coins - before);
        }
        Assert.StartsWith("coin_399 coin_799", OnSale);
    }

    [Fact]
    public void A_new_player_can_scroll_to_all_packs_of_a_long_table()
    {
        var rows = Configs.GetListIAP();
        for (var i = 0; i < rows.Length; i++)
            rows[i].typeBundle = BundlePack.Coin;
        OpenShop(4);
        Assert.True(Page.GetComponentInChildren<IShopIAP>()!.ScrollRect.enabled);
    }

    [Fact]
    public void The_one_time_offers_follow_each_other_until_the_small_bundle_gives_way()
    {
        GamePrefs.SpecialBundleStartTime = TimeHelper.CurrentDateTime.AddSeconds(-Configs.SpecialBundleSeconds - 60);
        OpenShop(12);
        Assert.Equal("bundle_1999 bundle_299 coin_299 coin_799", OnSale);
        var jokers = GamePrefs.Jokers;
        Buy(TypeIAP.bundle_299);
        Buy(TypeIAP.bundle_499);
        Buy(TypeIAP.bundle_799);
        Assert.Equal("bundle_999 coin_299 coin_799 coin_1499 coin_1999 coin_2999 coin_3999", OnSale);
        Assert.Equal(jokers + 4, GamePrefs.Jokers);
    }

    [Theory]
    [InlineData(720, 1280, "coin_299 coin_799")]
    [InlineData(1600, 900, "coin_299 coin_799 coin_1499 coin_1999 coin_2999 coin_3999")]
    public void The_short_list_fills_the_page_and_needs_no_scrolling(int width, int height, string coins)
    {
        SetRemote("""{ "video_coin_count": 3, "video_coin_level": 10 }""");
        OpenShop(12);
        Host.Size = (width, height);
        Host.Run(Game, 0.1);
        CheckList();
        foreach (var button in (string[])["MoreButton", "SelectLevelTab", "ShopIAPTab"])
            TapHome(button);
        CheckList();

        void CheckList()
        {
            Assert.Equal($"bundle_1999 bundle_299 {coins}", OnSale);
            var scroll = Page.GetComponentInChildren<IShopIAP>()!.ScrollRect;
            scroll.gameObject.Rect!.GetAABB(out _, out var top, out _, out var bottom);
            Find(Page, "Offers").Rect!.GetAABB(out _, out var first, out _, out _);
            Find(Page, "MoreButton").Rect!.GetAABB(out _, out _, out _, out var last);
            Assert.InRange((first - last) / (top - bottom), 0.8f, 1);
        }
    }

    [Fact]
    public void All_prices_in_the_long_list_are_those_of_a_store_that_has_started_since()
    {
        RestartGame();
        LocalStore.Instance.FailsToStart = true;
        UntilTurn(1);
        OpenShop(12);
        LocalStore.Instance.FailsToStart = false;
        IAPController.Instance.Init();
        var rows = Configs.GetListIAP();
        for (var i = 0; i < rows.Length; i++)
            rows[i].price = 9;
        TapHome("MoreButton");
        Assert.All(Page.GetComponentsInChildren<ItemShop>(),
            static item => Assert.Equal("$9", Find(item.gameObject, "BuyButton").GetComponentInChildren<UiText>()!.Text));
    }

    [Fact]
    public void The_long_list_sells_the_membership_until_one_runs()
    {
        GamePrefs.JumpToLevel(62);
        OpenShop(62);
        Assert.Null(FindOrNull(Page, "Membership"));
        TapHome("MoreButton");
        Host.Run(Game, 0.5);
        Tap(Find(Find(Page, "Membership"), "BuyButton"));
        AnswerStore();
        ClaimReward();
        Assert.True(GamePrefs.HasMembershipReward);
        Assert.Null(FindOrNull(Page, "Membership"));
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void The_super_offer_leaves_with_its_time_and_the_long_list_with_the_page()
    {
        GoHome(12);
        SettleHome();
        (MainMenu.HasSupperOffer, GamePrefs.SuperOffer) = (true, TypeIAP.bundle_3999);
        GamePrefs.SpecialBundleStartTime = TimeHelper.CurrentDateTime.AddSeconds(5 - Configs.SpecialBundleSeconds);
        TapHome("ShopIAPTab");
        TapHome("MoreButton");
        Assert.EndsWith("coin_9999", OnSale);
        TapHome("SelectLevelTab");
        TapHome("ShopIAPTab");
        Assert.Equal(("bundle_3999 bundle_299 coin_299 coin_799 coin_3999", false), (OnSale, Configs.ExpandShop));
        Host.Run(Game, 6);
        Assert.Equal(("bundle_299 coin_299 coin_799 coin_1499 coin_1999 coin_2999 coin_3999", false), (OnSale, MainMenu.HasSupperOffer));
    }

    [Fact]
    public void A_free_video_gives_its_coins_and_then_counts_down()
    {
        AdsManager.Init(new InstantAds());
        SetRemote("""{ "video_coin_count": 3, "video_coin_level": 10 }""");
        OpenShop(12);
        TapHome("MoreButton");
        Host.Run(Game, 0.3);
        Page.GetComponentInChildren<IShopIAP>()!.ScrollRect.VerticalPosition = 0;
        Step();
        var before = GamePrefs.Coins;
        TapHome("FreeButton");
        ClaimReward();
        Assert.Equal(10, GamePrefs.Coins - before);
        Assert.Matches(@"^29m \d+s$", Find(Page, "FreeCoins").GetComponentInChildren<TimeCountdown>()!.Text);
    }

    [Fact]
    public void A_struck_out_price_leaves_the_coins_of_its_pack_in_sight()
    {
        var card = GameObject.CreateRect("Card");
        card.CoinPack();
        card.GetComponent<IItemShop>()!.ForceSetData(
            Configs.GetIAPDataByType(TypeIAP.coin_799) with { bundleIDOldPrice = TypeIAP.coin_1499 });
        Step();
        Find(card, "Amount").Rect!.GetAABB(out _, out _, out _, out var coins);
        Assert.InRange(Find(card, "OldPrice").transform.Position.Y, Find(card, "BuyButton").transform.Position.Y, coins);
    }

    [Fact]
    public void Who_has_too_few_coins_is_told_so_in_front_of_the_shop()
    {
        GamePrefs.MaxLevel = 8;
        RunOutOfMoves();
        Until(static () => PanelHelper.GetInstance<ICurrentCoin>()!.gameObject.ActiveSelf && UserInput.Enabled, "the offer of moves");
        Tap(Find(OpenPopups.Last().gameObject, "KeepPlayingButton"));
        UntilPopup<IShopInGame>();
        Assert.Equal("You need a few more coins for that.", Notice);
        var tip = PanelHelper.GetInstance<IPopupNotice>()!.transform;
        Assert.Same(tip, tip.Parent!.GetChild(tip.Parent.ChildCount - 1));
    }

    [Fact]
    public void Out_of_moves_the_shop_comes_back_after_a_failure_and_a_purchase_lets_the_player_go_on()
    {
        GamePrefs.MaxLevel = 8;
        RunOutOfMoves();
        Until(static () => PanelHelper.GetInstance<ICurrentCoin>()!.gameObject.ActiveSelf && UserInput.Enabled, "the offer of moves");
        var offer = OpenPopups.Last().gameObject;
        Tap(Find(offer, "KeepPlayingButton"));
        UntilPopup<IShopInGame>();
        Assert.Null(FindOrNull(PanelHelper.GetInstance<ICurrentCoin>()!.gameObject, "CloseShopButton"));
        Host.Input.Press(Key.Escape);
        Host.Run(Game, 1.5);
        Assert.False(PanelHelper.GetInstance<IShopInGame>()!.gameObject.ActiveSelf);
        Tap(Find(offer, "KeepPlayingButton"));
        TapFirstPack();
        AnswerStore("CancelButton");
        CloseNotice();
        TapFirstPack();
        AnswerStore();
        ClaimReward();
        UntilTurn(1);
        Assert.Equal((Configs.NoMoreMovesAddMoves, 250 - Configs.GetNoMoreMovesCoins(0)), (Level.MoveController.Moves, GamePrefs.Coins));
        Assert.Empty(OpenPopups);
    }

    [Fact]
    public void Without_lives_and_coins_the_level_info_leads_to_the_shop_and_the_visit_is_reported()
    {
        SetRemote("""{ "log_shop_engagement": true }""");
        GoHome(5);
        SettleHome();
        (GamePrefs.Coins, GamePrefs.FreeLives, GamePrefs.FreeLifeNextTime) = (0, 0, TimeHelper.CurrentDateTime.AddMinutes(20));
        PlayNewestLevel();
        UntilPopup<IBuyLiveMainMenu>();
        TapPart<IBuyLiveMainMenu>("RefillButton");
        Host.Run(Game, 1.5);
        Assert.Equal(MainPanelID.ShopIAP, HomePanel.CurrentPage);
        Assert.Empty(OpenPopups);
        Buy(TypeIAP.coin_799);
        Buy(TypeIAP.coin_1499);
        Reports.Take();
        TapHome("SelectLevelTab");
        var report = Assert.Single(Reports.Take(), static line => line.StartsWith("ShopEngagement2", StringComparison.Ordinal));
        Assert.Matches($"\"from\":{(int)ShopFromType.AddLive},.*\"bought\":{(int)TypeIAP.coin_799},", report);
    }

    [Fact]
    public void The_test_listing_shows_every_bundle_and_stays_long()
    {
        SetRemote("""{ "enable_shop_test": true }""");
        OpenShop(4);
        TapHome("SelectLevelTab");
        TapHome("ShopIAPTab");
        Assert.StartsWith($"{string.Join(' ', Configs.AvailableIAPBundle)} coin_299", OnSale);
        Assert.EndsWith("coin_9999", OnSale);
    }

    [Fact]
    public void When_its_day_is_over_the_small_bundle_gives_way_to_the_other()
    {
        SetRemote("""{ "bundle_19_in_shop": true, "bundle_9_in_shop": false }""");
        GamePrefs.SpecialBundleStartTime = TimeHelper.CurrentDateTime.AddSeconds(-Configs.SpecialBundleSeconds - 60);
        (GamePrefs.TypeIAP, GamePrefs.StartTimeShowLastOneTimeOfferInshop) = (TypeIAP.bundle_999, TimeHelper.Now.AddMinutes(-1));
        OpenShop(12);
        Assert.StartsWith("bundle_1999 coin_299", OnSale);
        Assert.InRange((GamePrefs.StartTimeShowLastOneTimeOfferInshop!.Value - TimeHelper.Now).TotalHours, 23.9, 24);
    }

    [Fact]
    public void The_tab_opens_a_plain_visit_whatever_was_on_offer_before()
    {
        GoHome(12);
        SettleHome();
        BaseIconOffer.ShowOffer<IOneTimeOffer>();
        UntilPopup<IOneTimeOffer>();
        TapPart<IOneTimeOffer>("CloseButton");
        Host.Run(Game, 1);
        TapHome("ShopIAPTab");
        Assert.Equal(PathTypeIDWrap._menuShopPath, PathTypeIDWrap.FullPathIDType);
    }

    [Fact]
    public void A_card_does_not_stay_on_an_offer_that_was_bought_elsewhere()
    {
        OpenShop(25);
        TapHome("SelectLevelTab");
        foreach (var product in new[] { TypeIAP.bundle_299, TypeIAP.bundle_499, TypeIAP.bundle_799, TypeIAP.bundle_999 })
            GamePrefs.SetNextOffer(product);
        TapHome("ShopIAPTab");
        Assert.StartsWith("bundle_2999 bundle_999 ", OnSale);
    }

    [Fact]
    public void The_shop_on_its_own_returns_after_a_failure_and_closes_after_a_purchase()
    {
        var closed = 0;
        GamePrefs.MaxLevel = 12;
        PanelHelper.OpenShopIngame(() => closed++);
        UntilPopup<IShopInGame>();
        Host.Run(Game, 0.6);
        TapPart<IShopInGame>("MoreButton");
        TapFirstPack();
        AnswerStore("CancelButton");
        CloseNotice();
        Assert.Null(FindOrNull(PanelHelper.GetInstance<IShopInGame>()!.gameObject, "MoreButton"));
        TapFirstPack();
        AnswerStore();
        ClaimReward();
        UntilTurn(1);
        Assert.Equal((1, 3600), (closed, GamePrefs.Coins));
    }

    private void SetRemote(string json)
    {
        Assets.Add("config/remote.json", json);
        RemoteConfig.Init(true, null);
    }

    private void TapFirstPack()
    {
        UntilPopup<IShopInGame>();
        Host.Run(Game, 0.6);
        TapPart<IShopInGame>("BuyButton");
    }

    private void OpenShop(int level)
    {
        GoHome(level);
        SettleHome();
        TapHome("ShopIAPTab");
    }

    private void Buy(TypeIAP product)
    {
        Tap(Find(Page.GetComponentsInChildren<ItemShop>().First(item => item.TypeIAP == product).gameObject, "BuyButton"));
        AnswerStore();
        ClaimReward();
        Host.Run(Game, 0.2);
    }
}
