using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

public sealed class VideoRewardTests() : PrizeTest(
    ("config/LuckyWheel.csv", "Turn,Item\n1,Coin|10\n"),
    ("config/LuckyCard.csv", "Item,Ratio,FreeRatio,RatioBonus,FreeRatioBonus\n" + string.Concat(Enumerable.Repeat("Coin|7,1,1,0,0\n", 9))))
{
    /// <summary>The steps of the home screen can lead on to a level while a video plays.</summary>
    [Theory]
    [InlineData("Lives", "VideoButton", "100 coins, 1 lives, 0 ice")]
    [InlineData("IconLuckyWheel", "FreeButton", "110 coins, 0 lives, 0 ice")]
    [InlineData("IconLuckyCard", "FreeButton", "107 coins, 0 lives, 0 ice")]
    [InlineData("Shop", "FreeButton", "110 coins, 0 lives, 0 ice")]
    [InlineData("Reward", "VideoButton", "140 coins, 0 lives, 0 ice")]
    [InlineData("Ice", "VideoButton", "100 coins, 0 lives, 1 ice")]
    public void A_video_pays_though_its_scene_ends_before_it(string place, string button, string paid)
    {
        (GamePrefs.FirstDrawLuckyCard, GamePrefs.FreeLives, GamePrefs.ParkingJamIceBooster) = (true, 0, 0);
        AdsManager.Init(new InstantAds { Duration = 5 });
        if (place == "Reward")
            PanelHelper.ShowRewardX2(RewardedVideoFromType.X2LuckyCard, [new ItemData(ItemType.Coin, 20)], null, null);
        else if (place == "Ice")
            PanelHelper.AddIceBooster(PanelHelper.ShowPopupBuyItemByCoin(BuyItemData.SlowdownBooster, null, null, null)!);
        else if (place == "Shop")
            HomePanel.gameObject.RectChild("FreeCoins", static card =>
            {
                var coins = card.AddComponent<ItemFreeVideoCoin>();
                coins.Build();
                coins.SetData(Configs.GetIAPDataByType(TypeIAP.video_coin), null);
            });
        else
            TapHome(place);
        Host.Run(Game, 2);
        Tap(Find(OpenPopups.LastOrDefault()?.gameObject ?? HomePanel.gameObject, button));
        Until(static () => AdsManager.ShowingAd, "the video");
        GoHome(39);
        Until(static () => !AdsManager.ShowingAd, "its end");
        Assert.Equal(paid, $"{GamePrefs.Coins} coins, {GamePrefs.Lives} lives, {GamePrefs.ParkingJamIceBooster} ice");
        Assert.DoesNotContain(Game.LogLines, static line => line.Level == LogLevel.Error);
    }
}
