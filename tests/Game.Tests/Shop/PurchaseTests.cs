using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests.Shop;

/// <summary>Paid means granted once, not paid means nothing, and the player gets the input back.</summary>
public sealed class PurchaseTests : ShopTest
{
    private readonly List<(TypeIAP, bool)> _results = [];

    private string Receipts => System.IO.Path.Combine(Host.Folders.Data, "receipts.json");

    private static int Coins799 => CoinsOf(TypeIAP.coin_799);

    private static int CoinsOf(TypeIAP product) => Configs.GetIAPDataByType(product).itemShopDatas[0].number;

    [Theory]
    [InlineData("pays", true, true)]
    [InlineData("thinks long", true, true)]
    [InlineData("cancels", false, false)]
    [InlineData("is declined", false, false)]
    [InlineData("is offline", false, false)]
    [InlineData("hears late", true, false)]
    [InlineData("changes scene after paying", true, null)]
    [InlineData("changes scene before paying", false, null)]
    public void However_a_purchase_ends_the_player_has_what_he_paid_for(string story, bool isPaid, bool? result)
    {
        LocalStore.Instance.Delay = story switch { "hears late" => 25, "changes scene after paying" => 3, _ => 0 };
        LocalStore.Instance.Failure = story == "is declined" ? PurchaseFailureReason.PaymentDeclined : null;
        if (story == "is offline")
            GoOffline();
        Buy(TypeIAP.coin_799);
        if (story == "thinks long")
            Host.Run(Game, 45);
        if (story == "changes scene before paying")
            UntilPopup<ITestStore>();
        else if (story != "is offline")
            AnswerStore(story == "cancels" ? "CancelButton" : "PayButton");
        if (result is null)
            TransitionManager.ReloadScene();
        if (result == false)
            CloseNotice();
        if (isPaid)
        {
            UntilPopup<IReward>();
            Assert.DoesNotContain((TypeIAP.coin_799, true), _results);
            ClaimReward();
        }
        Host.Run(Game, 1);
        UntilTurn(1);
        Assert.Equal(result is { } heard ? [(TypeIAP.coin_799, heard)] : [], _results);
        Assert.Equal(isPaid ? (Coins799, 1, 8) : (0, 0, 0), (GamePrefs.Coins, GamePrefs.BoughtIAPCount, GamePrefs.SumUserBuy));
        Assert.Equal((true, false, false), (UserInput.Enabled, ProcessIAPSystem.Buying, PanelHelper.IsOpen<IWaiting>()));
    }

    /// <summary>Who could tap the price again would pay twice.</summary>
    [Fact]
    public void However_long_the_player_thinks_the_game_waits_for_the_store()
    {
        LocalStore.Instance.Delay = 18;
        Buy(TypeIAP.coin_799);
        Host.Run(Game, 45);
        AnswerStore();
        Host.Run(Game, 17);
        Assert.False(UserInput.Enabled);
    }

    /// <summary>That nothing was charged would not be true.</summary>
    [Fact]
    public void Who_taps_again_while_his_payment_is_under_way_reads_that_his_pack_will_arrive()
    {
        LocalStore.Instance.Delay = 25;
        Buy(TypeIAP.coin_799);
        AnswerStore();
        CloseNotice();
        Buy(TypeIAP.coin_799);
        UntilPopup<IPopupConfirm>();
        Assert.Contains(PanelHelper.GetInstance<IPopupConfirm>()!.gameObject.GetComponentsInChildren<UiText>(),
            static part => part.Text == TextManager.GetText(TextID.Message_Buy_Time_Out));
    }

    [Fact]
    public void A_late_success_gives_its_own_product_and_leaves_the_next_purchase_alone()
    {
        LocalStore.Instance.Delay = 25;
        Buy(TypeIAP.coin_799);
        AnswerStore();
        CloseNotice();
        LocalStore.Instance.Delay = double.PositiveInfinity;
        Buy(TypeIAP.coin_9999);
        AnswerStore("CancelButton");
        ClaimReward();
        Assert.Equal((Coins799, true), (GamePrefs.Coins, ProcessIAPSystem.Buying));
        CloseNotice();
        Assert.Equal([(TypeIAP.coin_799, false), (TypeIAP.coin_9999, false)], _results);
    }

    [Theory]
    [InlineData("sheet", false)]
    [InlineData("paid", true)]
    [InlineData("refused", true)]
    [InlineData("saved", true)]
    [InlineData("finished", true)]
    public void A_window_that_is_closed_during_a_purchase_loses_and_doubles_nothing(string moment, bool isPaid)
    {
        // More than are remembered.
        UserData.GrantedTransactions = string.Join('|', Enumerable.Range(0, 99));
        LocalStore.Instance.Delay = 0.5;
        Buy(TypeIAP.coin_799);
        UntilPopup<ITestStore>();
        if (moment != "sheet")
            AnswerStore();
        var unfinished = moment == "saved" ? File.ReadAllBytes(Receipts) : null;
        var obstacle = moment == "refused" ? RefuseSaves() : null;
        if (moment is "refused" or "saved" or "finished")
            Until(static () => GamePrefs.Coins > 0, "the coins");
        if (unfinished is not null)
            SafeFile.Write(Receipts, unfinished);
        Game.Dispose();
        obstacle?.Delete();
        for (var start = 0; start < 2; start++)
        {
            using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
            next.Scenes.Load(Scenes.Loading);
            Host.Run(next, 5);
            Assert.Equal(isPaid ? Coins799 : 0, GamePrefs.Coins);
        }
    }

    [Fact]
    public void A_pack_can_be_bought_again_when_the_disk_has_refused_the_first_save()
    {
        var obstacle = RefuseSaves();
        Buy(TypeIAP.coin_799);
        AnswerStore();
        ClaimReward();
        obstacle.Delete();
        Host.Run(Game, 6);
        Buy(TypeIAP.coin_799);
        AnswerStore();
        ClaimReward();
        Assert.Equal(2 * Coins799, GamePrefs.Coins);
    }

    /// <summary>Until the folder that is in the way has gone.</summary>
    private static DirectoryInfo RefuseSaves()
        => Directory.CreateDirectory(FileHelper.GetPath(UserData.GetFolderName(UserData.UserID)) + "/Common.data.new");

    [Fact]
    public void Whatever_fails_beside_a_purchase_the_player_gets_what_he_has_paid_for()
    {
        ProcessIAPSystem.OnBought = Fail;
        // The report of a pack of coins can't be written.
        Configs.CoinPackHasExtras = null!;
        Messenger.AddListener<int>(EventID.SumIAPChanged, static _ => Fail());
        Buy(TypeIAP.coin_799);
        AnswerStore();
        ClaimReward();
        Buy(TypeIAP.piggy_499, showReward: false);
        AnswerStore();
        Host.Run(Game, 0.1);
        Assert.Equal([(TypeIAP.coin_799, true), (TypeIAP.piggy_499, true)], _results);
        Assert.Equal(Coins799, GamePrefs.Coins);

        static void Fail() => throw new InvalidOperationException("On purpose");
    }

    [Fact]
    public void What_was_paid_for_waits_in_the_store_while_the_table_lacks_it()
    {
        const string Path = "config/ShopIAP.csv";
        var table = FolderAssets.BesideProgram().ReadText(Path)!;
        LocalStore.Instance.Delay = double.PositiveInfinity;
        Buy(TypeIAP.coin_799);
        AnswerStore();
        RestartGame(() => Assets.Add(Path, table[..table.IndexOf("coin_799", StringComparison.Ordinal)]));
        UntilTurn(1);
        Assert.NotNull(IAPController.Instance.GetProductID(TypeIAP.remove_ads_499));
        RestartGame(() => Assets.Add(Path, table));
        ClaimReward();
        Assert.Equal(Coins799, GamePrefs.Coins);
    }

    [Theory]
    [InlineData(TypeIAP.NonOffer)]
    [InlineData(TypeIAP.xmas_299)]
    public void A_product_that_the_store_does_not_know_fails_at_once(TypeIAP product)
    {
        Buy(product);
        Host.Run(Game, 1);
        Assert.False(ProcessIAPSystem.Buying);
        CloseNotice();
        Assert.Equal([(product, false)], _results);
    }

    [Fact]
    public void Three_purchases_of_a_pack_earn_one_bonus_on_the_next_larger()
    {
        TypeIAP[] products = [TypeIAP.coin_399, TypeIAP.coin_399, TypeIAP.coin_399, TypeIAP.coin_799, TypeIAP.coin_799];
        var bonus = Configs.GetIAPDataByType(TypeIAP.coin_799).extraData.number;
        Assert.Equal(products.Select((product, i) => CoinsOf(product) + (i == 3 ? bonus : 0)), products.Select(product =>
        {
            GamePrefs.Coins = 0;
            Buy(product);
            AnswerStore();
            ClaimReward();
            return GamePrefs.Coins;
        }).ToList());
        Assert.Equal("[[a:1,b:1,c:1,d:3],[a:2,b:0,c:0,d:2]]", GamePrefs.ExtraBundle);
    }

    [Fact]
    public void A_bonus_waits_while_the_table_has_nothing_to_add()
    {
        var rows = Configs.GetListIAP();
        rows[Array.FindIndex(rows, static row => row.bundleID == TypeIAP.coin_799)].extraData = new ItemData(ItemType.Non, 0);
        for (var i = 0; i < 3; i++)
            IAPExtraHelper.AddExtra(TypeIAP.coin_399);
        Buy(TypeIAP.coin_799);
        AnswerStore();
        ClaimReward();
        Assert.True(IAPExtraHelper.IsPending(TypeIAP.coin_399));
    }

    [Fact]
    public void A_caller_who_grants_for_himself_hears_at_once_and_nothing_is_given()
    {
        Buy(TypeIAP.piggy_499, showReward: false);
        AnswerStore();
        Host.Run(Game, 0.1);
        Assert.Equal([(TypeIAP.piggy_499, true)], _results);
        Assert.Equal((0, 1, 1, ""), (GamePrefs.Coins, GamePrefs.BoughtIAPCount, GamePrefs.SumUserBuy, GamePrefs.ExtraBundle));
    }

    [Fact]
    public void A_membership_keeps_its_daily_items_from_the_day_of_the_purchase()
    {
        Buy(TypeIAP.membership_1999);
        AnswerStore();
        UntilPopup<IReward>();
        Assert.Equal((0, $"[[a:0,b:{CoinsOf(TypeIAP.membership_daily)}],[a:13,b:1]]"),
            (GamePrefs.DayReceivedMembershipRewards, GamePrefs.MembershipRewardsReceiveDaily));
    }

    [Fact]
    public void What_is_owned_for_good_can_be_restored_and_a_subscription_lapses()
    {
        var store = IAPController.Instance;
        foreach (var product in new[] { TypeIAP.remove_ads_499, TypeIAP.subscription_499 })
        {
            Buy(product, showReward: false);
            AnswerStore();
            Host.Run(Game, 1);
        }
        GamePrefs.AdsRemoved = false;
        store.RestorePurchase(_ => store.CheckSubscriptions());
        Host.Run(Game, 0.1);
        Assert.Equal((true, true, 2), (GamePrefs.AdsRemoved, GamePrefs.MonthlySubscribed, GamePrefs.BoughtIAPCount));
        Assert.NotNull(GamePrefs.EndDaySubscription);
        Host.WallClockOffset += TimeSpan.FromDays(32);
        Assert.False(store.IsSubscribedTo(TypeIAP.subscription_499));
    }

    [Fact]
    public void The_membership_pack_shows_both_rows_without_the_coins_and_sells_itself()
    {
        var pack = MonthlyPack.Create(GameObject.CreateRect("Screen"));
        var view = pack.gameObject;
        pack.HasIconBundle = true;
        view.SetActive(true);
        Step();
        Assert.Equal([ItemType.ChangeCar], view.GetComponentsInChildren<ItemReward>().Select(static item => item.Data.itemType));
        Assert.Equal("$19.99", Find(view, "BuyButton").GetComponentInChildren<UiText>()!.Text);
        pack.OnClickButton();
        AnswerStore();
        UntilPopup<IReward>();
        Assert.Equal((CoinsOf(TypeIAP.membership_1999), true), (GamePrefs.Coins, GamePrefs.HasMembershipReward));
    }

    [Fact]
    public void Each_product_with_things_in_it_gives_exactly_its_row()
    {
        ItemType[] kinds = [ItemType.Coin, ItemType.Joker, ItemType.Clown, ItemType.PoliceCar, ItemType.ChangeCar, ItemType.UnlimitedLive];
        foreach (var product in Configs.AvailableIAPPackIDs.Where(static one => one is not (TypeIAP.piggy_499 or TypeIAP.retry_399)
            && Configs.GetIAPDataByType(one).typeBundle != BundlePack.SuperPass))
        {
            (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars) = (0, 0, 0, 0, 0);
            GamePrefs.UnlimitedLivesEndTime = null;
            var row = Configs.GetIAPDataByType(product).Copy().itemShopDatas;
            Buy(product);
            AnswerStore();
            ClaimReward();
            var minutes = (int)Math.Round(TimeHelper.SecondsFromCurrent(GamePrefs.UnlimitedLivesEndTime) / 60.0);
            Assert.Equal(kinds.Select(kind => row.Find(item => item.itemType == kind).number),
                [GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Clowns, GamePrefs.PoliceCars, GamePrefs.ChangeCars, minutes]);
        }
    }

    [Fact]
    public void A_subscription_without_an_end_lasts_only_while_the_store_knows_it()
    {
        (GamePrefs.Subscribed, GamePrefs.EndDaySubscription) = (true, null);
        IAPController.Instance.CheckSubscriptions();
        Assert.False(GamePrefs.Subscribed);
    }

    [Fact]
    public void A_store_that_failed_to_start_is_started_by_the_next_purchase()
    {
        RestartGame();
        LocalStore.Instance.FailsToStart = true;
        UntilTurn(1);
        Assert.Null(IAPController.Instance.GetLocalPrice(TypeIAP.coin_799));
        LocalStore.Instance.FailsToStart = false;
        Buy(TypeIAP.coin_799);
        CloseNotice();
        Buy(TypeIAP.coin_799);
        AnswerStore();
        ClaimReward();
        Assert.Equal([(TypeIAP.coin_799, false), (TypeIAP.coin_799, true)], _results);
    }

    private void Buy(TypeIAP product, bool showReward = true)
        => ProcessIAPSystem.Instance.BuyItem(product, (bought, isSuccess) => _results.Add((bought, isSuccess)), showReward);

    [Theory]
    [InlineData(TypeIAP.coin_399, 3, TypeIAP.coin_799, true)]
    [InlineData(TypeIAP.coin_399, 2, TypeIAP.coin_799, false)]
    [InlineData(TypeIAP.coin_1499, 3, TypeIAP.coin_2999, true)]
    [InlineData(TypeIAP.coin_1499, 3, TypeIAP.coin_1999, false)]
    public void Asking_for_a_bonus_marks_the_pack_and_uses_nothing_up(TypeIAP bought, int times, TypeIAP asked, bool hasBonus)
    {
        for (var i = 0; i < times; i++)
            IAPExtraHelper.AddExtra(bought);
        Assert.Equal(hasBonus, IAPExtraHelper.CheckExtraBundle(asked));
        Assert.Equal(hasBonus, Configs.CoinPackHasExtras.Contains(asked));
        Assert.Equal(hasBonus, IAPExtraHelper.TakeBonus(asked));
        Assert.False(IAPExtraHelper.CheckExtraBundle(asked));
    }

    [Fact]
    public void Purchases_are_counted_for_the_player_who_is_loaded()
    {
        IAPExtraHelper.AddExtra(TypeIAP.coin_399);
        GamePrefs.ExtraBundle = "[[a:2,b:1,c:0,d:3]]";
        Assert.Equal((0, 3), (IAPExtraHelper.GetBoughtCount(TypeIAP.coin_399), IAPExtraHelper.GetBoughtCount(TypeIAP.coin_799)));
        IAPExtraHelper.AddExtra(TypeIAP.coin_799);
        Assert.Equal("[[a:2,b:1,c:0,d:4]]", GamePrefs.ExtraBundle);
    }

    [Fact]
    public void The_bundle_of_coins_on_offer_moves_on_only_with_a_purchase()
    {
        GamePrefs.CoinBundleIAP = TypeIAP.bundle_coin_399;
        var pack = new GameObject("Pack").AddComponent<CoinBundlePack>();
        Step();
        GamePrefs.CoinBundleIAP = TypeIAP.bundle_coin_699;
        pack.OnResult(isSuccess: false);
        Assert.Equal(TypeIAP.bundle_coin_399, pack.Selected.bundleID);
        pack.OnResult(isSuccess: true);
        Assert.Equal(TypeIAP.bundle_coin_699, pack.Selected.bundleID);
    }
}
