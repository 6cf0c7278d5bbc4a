using System;
using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class LuckyWheelTests() : PrizeTest(("config/LuckyWheel.csv", "Turn,Item1,Item2\n1,Joker|1,\n2,Coin|10,\n3,Coin|7,Clown|2\n"))
{
    /// <summary>The item on the wedge that stands highest, below the arrow.</summary>
    private static ItemData AtArrow => PanelHelper.GetInstance<ILuckyWheel>()!.gameObject.GetComponentsInChildren<ItemReward>()
        .MaxBy(static prize => prize.transform.Position.Y)!.Data;

    [Theory]
    [InlineData(7, "Coin|10", 110)]
    [InlineData(2, "Jackpot|1", 107)]
    public void A_video_spin_stops_on_the_next_row_and_pays_it_once(int picks, string wedge, int coins)
    {
        GamePrefs.LuckyCardFreePickCount = picks;
        var music = SoundManager.MusicAudioClip;
        TapHome("IconLuckyWheel");
        TapPart<ILuckyWheel>("FreeButton");
        TapPart<ILuckyWheel>("CoinButton");
        Host.Input.Press(Key.Escape);
        UntilLog("Wheel stopped");
        Assert.Equal(wedge, AtArrow.ToCSV());
        ClaimReward();
        UntilPopup<ILuckyWheel>();
        Assert.Equal((coins, picks + 1, 1), (GamePrefs.Coins, GamePrefs.LuckyCardFreePickCount, Ads.Videos));
        Assert.Equal((false, true), (Shows<ILuckyWheel>("FreeButton"), Shows<ILuckyWheel>("Cooldown")));
        Assert.Equal("11h 59m", PanelHelper.GetInstance<ILuckyWheel>()!.gameObject.GetComponentInChildren<TimeCountdown>()!.Text);
        Assert.NotEqual(music, SoundManager.MusicAudioClip);
        SettleHome();
        Assert.Equal((music, coins), (SoundManager.MusicAudioClip, HomePanel.gameObject.GetComponentInChildren<UserCoins>()!.CurrentValue));
        PassTime(TimeSpan.FromHours(12));
        Assert.True(GamePrefs.HasFreeSpin());
    }

    [Fact]
    public void Too_few_coins_and_a_video_that_is_cut_short_cost_nothing()
    {
        GamePrefs.Coins = 59;
        AdsManager.Init(new InstantAds(RewardedAdResult.Closed));
        Open<ILuckyWheel>();
        TapPart<ILuckyWheel>("FreeButton");
        TapPart<ILuckyWheel>("CoinButton");
        UntilPopup<IPopupConfirm>();
        SettleHome();
        Assert.Equal((59, 0, 0, true),
            (GamePrefs.Coins, GamePrefs.LuckyCardPaidPickCount, GamePrefs.LuckyCardFreePickCount, GamePrefs.HasFreeSpin()));
    }

    [Fact]
    public void The_wedges_tell_plain_amounts()
    {
        Open<ILuckyWheel>();
        Assert.Equal(["5", "1h", "10"], PanelHelper.GetInstance<ILuckyWheel>()!.gameObject.GetComponentsInChildren<ItemWheel>()
            .SelectMany(static wedge => wedge.gameObject.GetComponentsInChildren<UiText>()).Select(static text => text.Text));
    }

    [Fact]
    public void A_turn_for_coins_never_wins_fewer_than_it_costs()
        => Assert.DoesNotContain(ReferenceStorage.GetWheelPaidSlots(), static prize => prize.listItem is [{ itemType: ItemType.Coin } coins]
            && coins.number < Configs.SpinWheelCostCoin);
}
