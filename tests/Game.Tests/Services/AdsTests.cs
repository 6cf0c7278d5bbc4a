using System;
using System.Collections.Generic;
using Engine;
using Nimbril;
using Nimbril.SavedGame;
using Xunit;

namespace Game.Tests.Services;

/// <summary>The ads from the game's call down to the card on the screen.</summary>
public sealed class AdsTests : PopupTest
{
    private readonly LocalAdService _service = new();
    private readonly List<RewardedAdResult> _videos = [];
    private readonly List<InterstitialResult> _interstitials = [];

    public AdsTests()
    {
        GamePrefs.Init(new GameData());
        AdMediationHelper.Service = _service;
    }

    [Theory]
    [InlineData(1, "CloseButton", RewardedAdResult.Closed)]
    [InlineData(4, "CloseButton", RewardedAdResult.Rewarded)]
    [InlineData(4, "OkButton", RewardedAdResult.Rewarded)]
    public void A_video_pays_when_it_is_closed_after_its_end(double seconds, string button, RewardedAdResult result)
    {
        Start();
        AdsManager.ShowRewardedAd(_videos.Add);
        Wait(seconds);
        Assert.Equal((true, 0), (AdsManager.ShowingAd, _videos.Count));
        Tap(Part(Get<ITestAd>(), button));
        Settle();
        var isRewarded = result == RewardedAdResult.Rewarded;
        Assert.Equal([result], _videos);
        Assert.Equal((isRewarded ? 1 : 0, false, true), (GamePrefs.WatchAdCount, AdsManager.ShowingAd, AdsManager.IsRewardedAdReady()));
        Assert.Equal(["ads_reward_show_success", "ad_impression", .. isRewarded ? ["ads_reward_complete"] : Array.Empty<string>()],
            Reports.TakeNames("analytics"));
    }

    [Fact]
    public void Each_video_must_be_watched_anew()
    {
        Start();
        foreach (var seconds in new[] { 4, 1 })
        {
            AdsManager.ShowRewardedAd(_videos.Add);
            Wait(seconds);
            Press(Key.Enter);
            Settle();
        }
        Assert.Equal([RewardedAdResult.Rewarded], _videos);
        Press(Key.Escape);
        Settle();
        Assert.Equal([RewardedAdResult.Rewarded, RewardedAdResult.Closed], _videos);
    }

    [Fact]
    public void An_ad_whose_card_is_destroyed_still_answers()
    {
        Start();
        AdsManager.ShowRewardedAd(_videos.Add);
        Settle();
        Get<ITestAd>().gameObject.Destroy();
        Settle();
        Assert.Equal([RewardedAdResult.Closed], _videos);
        Assert.False(AdsManager.ShowingAd);
    }

    [Fact]
    public void An_ad_that_fails_to_show_says_so_in_a_later_frame_and_the_next_is_loaded()
    {
        Start();
        _service.FailsToDisplay = true;
        AdsManager.ShowRewardedAd(_videos.Add);
        AdsManager.ShowInterstitial(_interstitials.Add);
        Assert.Empty(_videos);
        Settle();
        Assert.Equal([RewardedAdResult.DisplayFailed], _videos);
        Assert.Equal([InterstitialResult.DisplayFailed], _interstitials);
        Assert.True(AdsManager.IsRewardedAdReady() && AdsManager.IsInterstitialReady() && !PanelHelper.IsOpen<IPopupConfirm>());
    }

    [Theory]
    [InlineData(false, 0, false, "OkButton", RewardedAdResult.NoInternet, null)]
    [InlineData(true, 0, false, "CloseButton", RewardedAdResult.NotReady, "Daily_204_No fill")]
    [InlineData(true, 2, false, "OkButton", RewardedAdResult.Rewarded, "Daily_204_No fill_skip")]
    [InlineData(true, 0, true, "CloseButton", RewardedAdResult.Rewarded, "Daily_204_No fill_skip")]
    public void Without_a_video_a_popup_tells_why(
        bool isOnline, int adsError, bool skipsVideos, string button, RewardedAdResult result, string? reported)
    {
        _service.LoadError = (204, "No \"fill\"");
        LocalPrefs.SkipVideo = skipsVideos;
        if (!isOnline)
        {
            Host.Device.Reachability = Reachability.None;
            Host.Web.CutOff();
        }
        Start($"\"Ads_Error\": {adsError}");
        AdsManager.ShowRewardedAd(_videos.Add, "Daily");
        Settle();
        Assert.Empty(_videos);
        Tap(Part(Get<IPopupConfirm>(), button));
        Settle();
        Assert.Equal([result], _videos);
        Assert.Equal(0, GamePrefs.WatchAdCount);
        Assert.Equal(reported is null ? [] : [$$"""Custom {"title":"14_VideoNotReady","value":"{{reported}}"}"""], Reports.Take());
    }

    [Fact]
    public void Failed_loads_are_tried_again_ever_later_and_a_success_starts_the_count_anew()
    {
        var failures = new List<int>();
        _service.Reported += (adEvent, ad) =>
        {
            if ((adEvent, ad.Format) == (AdEvent.LoadFailed, AdFormat.Rewarded))
                failures.Add((int)Clock.Time);
        };
        _service.LoadError = (1, null);
        Start();
        Wait(192);
        Assert.Equal([0, 2, 6, 14, 30, 62, 126, 190], failures);

        _service.LoadError = null;
        Wait(64);
        (_service.LoadError, _service.FailsToDisplay) = ((1, null), true);
        failures.Clear();
        AdsManager.ShowRewardedAd(_videos.Add);
        Wait(3);
        Assert.Equal(2, failures.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_bought_the_ads_off_still_gets_videos(bool buysAfterStart)
    {
        GamePrefs.AdsRemoved = !buysAfterStart;
        Start("\"banner_level\": 1");
        GamePrefs.AdsRemoved = true;
        AdsManager.ShowInterstitial(_interstitials.Add);
        AdsManager.ShowBanner();
        Assert.Equal([InterstitialResult.Removed], _interstitials);
        Assert.Equal((true, buysAfterStart, false),
            (AdsManager.IsRewardedAdReady(), AdsManager.IsInterstitialReady(), AdsManager.ShowingBanner));
    }

    [Fact]
    public void The_banner_comes_from_its_level_on()
    {
        Start("\"banner_level\": 2");
        var changes = new List<bool>();
        AdsManager.onBannerChanged += () => changes.Add(AdsManager.ShowingBanner);
        AdsManager.ShowBanner();
        Assert.Empty(changes);
        UserData.MaxLevel = 2;
        AdsManager.ShowBanner();
        AdsManager.ShowBanner();
        Settle();
        AdsManager.HideBanner();
        Assert.Equal([true, false], changes);
        Assert.Equal("""ad_impression {"ad_platform":"Test","ad_source":"Test","ad_unit_name":"test/3","ad_format":"Banner","""
            + "\"currency\":\"USD\",\"value\":0}",
            Assert.Single(Reports.Take("analytics")));
    }

    [Theory]
    [InlineData(4, 10, "")]
    [InlineData(5, 10, "3 4")]
    [InlineData(5, 0, "")]
    public void Ads_between_levels_wait_for_their_level_and_share_one_timer(int maxLevel, int seconds, string shownFrom)
    {
        UserData.MaxLevel = maxLevel;
        Start($"\"interstitial_seconds\": {seconds}, \"interstitial_unlock_level\": 5");
        AdsHelper.Init();
        var answers = 0;
        foreach (var ask in new Action<Callback>[] { AdsHelper.OnQuitLevel, AdsHelper.OnOutOfMoves, AdsHelper.OnOutOfMoves })
        {
            ask(() => answers++);
            Settle();
            Press(Key.Escape);
            Wait(6);
        }
        Assert.Equal((3, shownFrom),
            (answers, string.Join(' ', Reports.Take().ConvertAll(static line => line["Interstitial {\"from\":".Length]))));
    }

    /// <summary>Each letter is a win or a retry; an F stands for the first ad of a run, an L for a later one.</summary>
    [Theory]
    [InlineData(120, true, "wwrrw", "F----")]
    [InlineData(120, false, "rrwww", "--L--")]
    [InlineData(0, false, "wwwwww", "--L--L")]
    [InlineData(0, true, "rwrwwwrr", "-FL--L-L")]
    public void Wins_and_retries_bring_ads_by_the_timer_or_else_by_count(int seconds, bool hasFirst, string plays, string expected)
    {
        UserData.MaxLevel = 5;
        Start($"\"interstitial_seconds\": {seconds}, \"interstitial_first_enabled\": \"{hasFirst}\"");
        AdsManager.Init(new InstantAds());
        AdsHelper.Init();
        var seen = "";
        foreach (var play in plays)
        {
            Action<Callback> ask = play == 'w' ? AdsHelper.OnWinLevel : AdsHelper.OnRetryLevel;
            ask(() =>
            {
                seen += "-LF"[AdsHelper.SeenSinceOffer];
                AdsHelper.SeenSinceOffer = 0;
            });
            Step();
        }
        Assert.Equal(expected, seen);
    }

    [Fact]
    public void The_offer_to_remove_ads_follows_one_at_the_earliest()
    {
        UserData.MaxLevel = 60;
        Start("\"enable_noads\": true, \"interstitial_shownoads\": 0");
        AdsManager.Init(new InstantAds());
        var step = new RemoveAdsStep();
        Assert.False(step.IsDue);
        AdsHelper.OnWinLevel(static () => { });
        Step();
        Assert.True(step.IsDue);
    }

    private void Start(string remoteValues = "")
    {
        Assets.Add("config/remote.json", $"{{ {remoteValues} }}");
        AnalyticsServiceManager.Init(static _ => AdsManager.Init(isPassedLevel1: true));
        Host.Run(Game, 0.2);
    }
}
