using System.Linq;
using System.Numerics;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Shop;

public sealed class LevelOfferTests : OfferTest
{
    public LevelOfferTests()
    {
        GamePrefs.CurrentLevel = 25;
        PlayAgain();
    }

    [Fact]
    public void The_instance_offer_stays_after_a_failure_and_leaves_with_its_purchase()
    {
        GamePrefs.SetSumUserBuy(3);
        RunOutOfMoves();
        TapBuy<IAddMoveOption>("InstanceOffer");
        AnswerStore("CancelButton");
        CloseNotice();
        Buy<IAddMoveOption>("InstanceOffer");
        var popup = PanelHelper.GetInstance<IAddMoveOption>()!.gameObject;
        Assert.Equal((6380, false, true), (GamePrefs.Coins, Shows(popup, "InstanceOffer"), Shows(popup, "Warden")));
        Host.Run(Game, 0.5);
        TapPart<IAddMoveOption>("KeepPlayingButton");
        UntilTurn(25);
    }

    [Fact]
    public void In_a_wide_window_the_popup_leaves_room_for_the_instance_offer()
    {
        GamePrefs.SetSumUserBuy(3);
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        Host.Size = (1280, 720);
        Host.Run(Game, 1);
        var popup = PanelHelper.GetInstance<IAddMoveOption>()!.gameObject;
        var (title, offer) = (Find(popup, "Title").Rect!, Find(popup, "InstanceOffer").Rect!);
        Assert.InRange(Context.MainCamera!.WorldToScreen(title.ToWorld(new Vector3(0, title.Rect.YMax, 0))).Y, 0, 720);
        Assert.InRange(Context.MainCamera!.WorldToScreen(offer.ToWorld(new Vector3(0, offer.Rect.YMin, 0))).Y, 0, 720);
    }

    [Fact]
    public void An_instance_offer_that_ends_in_sight_says_so_and_can_be_slid_away()
    {
        GamePrefs.SetSumUserBuy(3);
        GamePrefs.InstanceOfferTime.Construct(1, 180, 1);
        GamePrefs.InstanceOfferTime.SetNext(0, TimeHelper.Now.AddSeconds(-57));
        var popup = PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.Joker, null, null, null)!;
        Host.Run(Game, 5);
        Assert.Equal("Ended", TextOf<IBuyItemByCoin>("TimeLeft"));
        var isHidden = false;
        popup.GetComponent<ISetItemInstanceOffer>()!.HideOffer(() => isHidden = true);
        Until(() => isHidden, "the end of the slide");
        Assert.Equal(-800, Find(popup, "InstanceOffer").Rect!.AnchoredPosition.Y);
    }

    [Fact]
    public void The_instance_offer_can_be_bought_from_the_moves_of_a_rush()
    {
        GamePrefs.SetSumUserBuy(3);
        PanelHelper.ShowRushAddMoveOption(0, null, null, null, hardLevel: false);
        Buy<IRushAddMoveOption>("InstanceOffer");
        Assert.Equal((6380, true), (GamePrefs.Coins, PanelHelper.IsOpen<IRushAddMoveOption>()));
    }

    [Fact]
    public void The_instance_offer_leaves_its_popup_after_a_late_payment()
    {
        GamePrefs.SetSumUserBuy(3);
        LocalStore.Instance.Delay = 22;
        RunOutOfMoves();
        TapBuy<IAddMoveOption>("InstanceOffer");
        AnswerStore();
        CloseNotice();
        ClaimReward();
        Assert.Equal((6380, false), (GamePrefs.Coins, Shows(PanelHelper.GetInstance<IAddMoveOption>()!.gameObject, "InstanceOffer")));
    }

    [Fact]
    public void The_retry_pack_gives_lives_and_its_popup_comes_back()
    {
        AdsManager.Init(new InstantAds());
        Lose();
        UntilPopup<IRetryAndHelp>();
        var lives = GamePrefs.Lives;
        Buy<IRetryAndHelp>("RetryPack");
        Assert.Equal((420, 1, lives + 3), (GamePrefs.Coins, GamePrefs.Jokers, GamePrefs.Lives));
        Host.Run(Game, 0.5);
        TapPart<IRetryAndHelp>("RetryButton");
        UntilTurn(25);
    }

    [Theory]
    [InlineData(LevelType.Adventure, ItemType.Ticket)]
    [InlineData(LevelType.BrainOut, ItemType.BrainOutTicket)]
    [InlineData(LevelType.Rush, ItemType.Live)]
    public void The_retry_pack_begins_with_what_the_level_costs(LevelType type, ItemType entry)
    {
        var items = RetryPackIngame.GetRewards(Configs.GetIAPDataByType(TypeIAP.retry_399), type);
        Assert.Equal([(entry, 3), (ItemType.Coin, 420)], items.Take(2).Select(static item => (item.itemType, item.number)));
    }

    [Fact]
    public void The_retry_pack_of_an_adventure_gives_its_tickets_also_after_a_restart()
    {
        LocalStore.Instance.Delay = double.PositiveInfinity;
        var tickets = GamePrefs.Tickets;
        Context.SetLevel(LevelType.Adventure, 1, 0);
        PanelHelper.ShowRetryAndHelp(1, isHard: false, null, null, null);
        TapBuy<IRetryAndHelp>("RetryPack");
        AnswerStore();
        RestartGame();
        ClaimReward();
        Assert.Equal(tickets + 3, GamePrefs.Tickets);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_weekend_offer_can_stand_in_for_the_shop(bool isLeftByKey)
    {
        OverrideRemote("""{ "weekend_ingame": true }""");
        SetClock(BlackFriday.AddDays(1));
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        Host.Run(Game, 0.5);
        TapPart<IAddMoveOption>("KeepPlayingButton");
        Buy<IWeekendOffer>("Pack0");
        Assert.False(Shows(PanelHelper.GetInstance<IWeekendOffer>()!.gameObject, "CloseButton"));
        if (isLeftByKey)
            Host.Input.Press(Key.Escape);
        else
            Tap(Find(PanelHelper.GetInstance<ICurrentCoin>()!.gameObject, "CloseShopButton"));
        UntilTurn(25);
        Assert.Equal(620 - Configs.GetNoMoreMovesCoins(0), GamePrefs.Coins);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_second_ad_is_followed_by_the_offer_to_remove_them_on_the_map(bool isClosedMeanwhile)
    {
        OverrideRemote("""{ "interstitial_seconds": 0, "interstitial_retry_enabled": true, "interstitial_retry_count": 1 }""");
        AdsManager.Init(new InstantAds());
        for (var ads = 0; ads < 2; ads++)
        {
            var old = Level;
            old.Restart(isRetry: true);
            Until(() => MainGame.Active && Level != old && Level.Interactable, "another try");
        }
        if (isClosedMeanwhile)
            RestartGame();
        else
            GoHome();
        TapBuy<IRemoveAdsOffer>(PopupClips.Body);
        AnswerStore();
        SettleHome();
        Assert.Equal((true, false), (GamePrefs.AdsRemoved, RemoteConfig.CanShowRemoveAd));
    }

    [Fact]
    public void A_panel_of_coin_bundles_steps_aside_for_a_purchase_and_returns()
    {
        var host = PanelHelper.GetInstance<IMembershipInfo>()!;
        var item = host.gameObject.RectChild("Coins", ShopBuilding.CoinPack).With<BuyProduct>();
        item.GetComponent<IItemShop>()!.SetData(TypeIAP.coin_799,
            (tapped, _) => host.gameObject.AddComponent<PanelCoinBundle>().BuyItem(tapped));
        host.OpenPopup();
        Buy<IMembershipInfo>("Coins");
        Assert.Equal((750, true), (GamePrefs.Coins, host.gameObject.ActiveSelf));
    }

    [Fact]
    public void The_goal_makes_room_for_the_coin_bar_and_comes_back()
    {
        GamePrefs.Coins = 90;
        RunOutOfMoves();
        UntilPopup<IAddMoveOption>();
        Host.Run(Game, 0.5);
        Assert.Equal(0, TargetController.Instance!.transform.LocalScale.X);
        TapPart<IAddMoveOption>("KeepPlayingButton");
        UntilTurn(25);
        Host.Run(Game, 0.5);
        Assert.Equal(1, TargetController.Instance.transform.LocalScale.X);
    }
}
