using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;
using Pellwright;
using Xunit;

namespace Game.Tests.Shop;

public sealed class PiggyTests : OfferTest
{
    [Fact]
    public void The_same_popup_celebrates_each_milestone_once()
    {
        ComeHome();
        var changes = GamePrefs.ChangeCars;
        foreach (var (coins, pockets) in new[] { (95, (0, 0, changes)), (105, (0, 0, changes + 1)), (150, (0, 1, changes + 1)) })
        {
            GamePrefs.PiggyCoins = coins;
            TapHome("IconSafePack");
            if (coins > 95)
                ClaimReward();
            Host.Run(Game, 2);
            Assert.Equal(($"{coins}", pockets), (TextOf<ISafePack>("Coins"), Pockets));
            TapPart<ISafePack>(coins > 95 ? "CloseButton" : "BuyButton");
            Host.Run(Game, 1);
        }
        Assert.Equal((1, 1, false), (GamePrefs.ClaimedHalfPiggy, GamePrefs.ClaimedFullPiggy, OpenPopups.Any()));
    }

    [Fact]
    public void A_purchase_pays_what_is_inside_and_the_next_one_must_wait()
    {
        var changes = GamePrefs.ChangeCars;
        GamePrefs.PiggyCoins = 120;
        GoHome();
        ClaimReward();
        UntilPopup<ISafePack>();
        Assert.Equal(changes + 1, GamePrefs.ChangeCars);
        Buy<ISafePack>(PopupClips.Body);
        Assert.Equal((120, 0, 0), (GamePrefs.Coins, GamePrefs.PiggyCoins, GamePrefs.ClaimedHalfPiggy));
        Assert.Equal(6, (GamePrefs.NextOpenPiggyTime!.Value - TimeHelper.Now).TotalDays, 2);
        (GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy) = (150, false);
        TapBuy<ISafePack>(PopupClips.Body);
        Host.Run(Game, 1);
        Assert.Equal((false, "The piggy bank can't be opened yet."), (ProcessIAPSystem.Buying, Notice));
    }

    [Fact]
    public void The_bank_opens_when_its_countdown_ends_though_the_devices_clock_is_slow()
    {
        Host.Web.Answer = request => request.Address != TimeHelper.WebSite ? null : WebReply.Ok() with
        {
            Headers = new Dictionary<string, string> { ["Date"] = (Host.WallClock() - Host.WallClockOffset).ToString("R") },
        };
        TimeHelper.UpdateGlobalTime();
        Step();
        Host.WallClockOffset -= TimeSpan.FromDays(1);
        Host.Run(Game, 0.2);
        GamePrefs.NextOpenPiggyTime = TimeHelper.Now.AddSeconds(1);
        Assert.True(GamePrefs.HasWaitTimeBuyPiggy);
        Host.Run(Game, 1.1);
        Assert.False(GamePrefs.HasWaitTimeBuyPiggy);
    }

    /// <param name="left">What the bank holds by then: when the game was killed, its last coins may never have been saved.</param>
    /// <param name="paid">Half a bank at least.</param>
    [Theory]
    [InlineData(130, 130)]
    [InlineData(95, 100)]
    public void A_payment_after_the_time_out_empties_the_bank_that_is_on_show_again(int left, int paid)
    {
        ComeHome();
        (GamePrefs.PiggyCoins, GamePrefs.IsNoticeFullPiggy, LocalStore.Instance.Delay) = (130, false, 25);
        TapHome("IconSafePack");
        TapBuy<ISafePack>(PopupClips.Body);
        GamePrefs.PiggyCoins = left;
        AnswerStore();
        CloseNotice();
        ClaimReward();
        Assert.Equal((paid, "0", "OK"), (GamePrefs.Coins, TextOf<ISafePack>("Coins"), TextOf<ISafePack>("BuyButton")));
    }
}

public sealed class PiggyFillingTests : ShopTest
{
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)]
    public void A_new_level_feeds_the_bank_once_that_is_announced(bool isAnnounced, int coins)
    {
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.PiggyPack, isAnnounced);
        WinAtOnce();
        Assert.Equal(coins, GamePrefs.PiggyCoins);
        UntilPopup<IWin>();
        Host.Run(Game, 3);
        TapPart<IWin>("NextButton");
        if (isAnnounced)
        {
            UntilPopup<ICollectSafeCoin>();
            // There is time to read what it is.
            Host.Run(Game, 4);
            Assert.Equal("Win new levels to feed it. Once it holds 100 coins, you can buy them.",
                Find(PanelHelper.GetInstance<ICollectSafeCoin>()!.gameObject, "Description").GetComponent<UiText>()!.Text);
        }
        UntilTurn(2);
    }

    [Fact]
    public void Half_full_it_gives_its_present_after_that_very_level_whatever_else_comes_up()
    {
        LoadLevel(29);
        UntilTurn(29);
        GamePrefs.SetFunctionUnlocked(UnlockFunctionType.PiggyPack);
        GamePrefs.PiggyCoins = 95;
        Interruption.Note();
        WinAtOnce();
        UntilPopup<IWin>();
        Host.Run(Game, 3);
        TapPart<IWin>("NextButton");
        ClaimReward();
        Assert.Equal(1, GamePrefs.ClaimedHalfPiggy);
    }
}
