using System.Linq;
using Engine;
using Nimbril;
using Xunit;

namespace Game.Tests;

/// <summary>Lives on the home screen: their counter, and the popup behind it.</summary>
public sealed class RefillTests : FlowTest
{
    private static GameObject Popup => PanelHelper.GetInstance<IBuyLiveMainMenu>()!.gameObject;

    private static UserLives Counter => HomePanel.GetComponentInChildren<UserLives>()!;

    private static bool Shows(string part) => Popup.GetComponentsInChildren<Transform>().Any(shown => shown.Name == part);

    private void OpenWith(int lives, int coins, double secondsToNext = 600)
    {
        GoHome();
        SettleHome();
        (GamePrefs.Coins, GamePrefs.FreeLives) = (coins, lives);
        GamePrefs.FreeLifeNextTime = TimeHelper.CurrentDateTime.AddSeconds(secondsToNext);
        GamePrefs.AddFreeLives(0, broadcastEvent: true);
        TapHome("Lives");
        UntilPopup<IBuyLiveMainMenu>();
    }

    [Theory]
    [InlineData(60, 5, 0)]
    [InlineData(59, 3, 59)]
    public void Coins_fill_the_lives_if_they_are_enough(int coins, int lives, int coinsLeft)
    {
        OpenWith(3, coins);
        Assert.Matches(@"^\d\d:\d\d$", Counter.Countdown.Text);
        Assert.Equal($"{coins}", Find(PanelHelper.GetInstance<ICurrentCoinInOffer>()!.gameObject, "Number").GetComponent<UiText>()!.Text);
        Reports.Take();
        TapPart<IBuyLiveMainMenu>("RefillButton");
        if (lives == 5)
            ClaimReward();
        Host.Run(Game, 0.5);
        Assert.Equal((lives, lives, coinsLeft), (GamePrefs.Lives, Counter.CurrentValue, GamePrefs.Coins));
        Assert.Equal((lives == 5, lives == 5), (Counter.Countdown.Text == "Full", Reports.TakeNames().Contains("BuyItem")));
    }

    [Fact]
    public void When_the_last_life_comes_by_itself_there_is_nothing_to_buy()
    {
        OpenWith(4, 100, secondsToNext: 3);
        Host.Run(Game, 4);
        Assert.Equal((false, false, true), (Shows("RefillButton"), Shows("Countdown"), Shows("Full")));
        Assert.Equal((5, "Full"), (Counter.CurrentValue, Counter.Countdown.Text));
    }

    [Fact]
    public void No_coins_are_taken_for_a_life_that_comes_while_the_popup_closes()
    {
        OpenWith(4, 100);
        TapPart<IBuyLiveMainMenu>("RefillButton");
        GamePrefs.FreeLifeNextTime = TimeHelper.CurrentDateTime;
        Host.Run(Game, 1);
        Assert.Equal((5, 100, false), (GamePrefs.Lives, GamePrefs.Coins, OpenPopups.Any()));
    }

    [Fact]
    public void A_video_gives_one_life_and_the_next_has_to_wait()
    {
        OpenWith(0, 0);
        var ads = new InstantAds();
        AdsManager.Init(ads);
        TapPart<IBuyLiveMainMenu>("VideoButton");
        ClaimReward();
        Assert.Equal((1, false), (Counter.CurrentValue, PanelHelper.IsOpen<IBuyLiveMainMenu>()));
        TapHome("Lives");
        TapPart<IBuyLiveMainMenu>("VideoButton");
        Host.Run(Game, 0.5);
        Assert.Equal((1, 1), (ads.Videos, GamePrefs.Lives));
        Assert.Matches(@"\n4m \d+s$", PanelHelper.GetInstance<IPopupNotice>()!.gameObject.GetComponentInChildren<UiText>()!.Text);
    }

    [Fact]
    public void A_video_that_is_closed_early_brings_the_popup_back_and_counts_nothing()
    {
        OpenWith(0, 0);
        AdsManager.Init(new InstantAds(RewardedAdResult.Closed));
        TapPart<IBuyLiveMainMenu>("VideoButton");
        Host.Run(Game, 1);
        Assert.Equal((0, true, true), (GamePrefs.Lives, GamePrefs.HasVideoLife(), Shows("VideoButton")));
    }

    /// <summary>The player is saved between frames, so what holds after each frame holds after a kill.</summary>
    [Theory]
    [InlineData("RefillButton", 5, 40, 0)]
    [InlineData("VideoButton", 3, 100, 1)]
    public void At_every_frame_a_refill_is_either_paid_and_granted_or_neither(string button, int lives, int coins, int videos)
    {
        OpenWith(2, 100);
        AdsManager.Init(new InstantAds());
        TapPart<IBuyLiveMainMenu>(button);
        for (var frame = 0; frame < 240; frame++)
        {
            Assert.Contains((GamePrefs.Lives, GamePrefs.Coins, GamePrefs.VideoLife.Count), new[] { (2, 100, 0), (lives, coins, videos) });
            if (frame == 100)
                Host.Input.Press(Key.Enter);
            Step();
        }
        Assert.Equal((lives, false), (GamePrefs.Lives, OpenPopups.Any()));
    }

    [Theory]
    [InlineData(2, 2, 100)]
    [InlineData(20, 5, 40)]
    public void A_refill_outlives_a_window_that_is_closed_in_its_middle(int frames, int lives, int coins)
    {
        OpenWith(2, 100);
        TapPart<IBuyLiveMainMenu>("RefillButton");
        Host.Run(Game, frames / 60.0);
        Game.Dispose();
        using var next = new Engine.Game(Host, new TypeCatalog(typeof(Manager).Assembly));
        next.Scenes.Load(Scenes.Loading);
        Host.Run(next, 4);
        Assert.Equal((lives, coins), (GamePrefs.Lives, GamePrefs.Coins));
    }

    [Fact]
    public void Lives_without_limit_hide_the_number_until_their_time_is_over()
    {
        GoHome();
        SettleHome();
        GamePrefs.AddUnlimitedLives(3, broadcastEvent: true);
        Assert.Equal((false, "00:03"), (Counter.TextNumber!.ActiveSelf, Counter.Countdown.Text));
        Host.Run(Game, 4.5);
        Assert.Equal((true, "Full"), (Counter.TextNumber.ActiveSelf, Counter.Countdown.Text));
    }
}
