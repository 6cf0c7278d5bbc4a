/*
 * Starts the ad service once, creates a controller for each configured ad unit and shows ads
 * through the first one that is ready. The static Init queues callbacks until the service runs;
 * the instance Init uses it to subscribe to the service's events and then load the units. From
 * there OnReported drives everything: it sends load and display events to the controller of the
 * unit and the rest to analytics. A replacement for Service has to be set before Init, since the
 * subscription stays with the service that was current then.
 */
using System;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>The game's side of the ad service: starts it, keeps every ad unit loaded and turns its events into results.</summary>
public sealed partial class AdMediationHelper : IAdHelper
{
    private const float BannerDotsPerInch = 160;

    private static readonly PerGame<IAdService> _service = new(static () => new LocalAdService());
    private static readonly PerGame<InitState> _initState = new();
    private static readonly PerGame<Callback?> _initCallback = new();

    private InterstitialController[] _interstitialControllers = [];
    private RewardedAdController[] _rewardedAdControllers = [];

    private enum InitState
    {
        None,
        Initializing,
        Initialized,
    }

    public static IAdService Service
    {
        get => _service.Value;
        set => _service.Value = value;
    }

    /// <summary>
    /// Turns a height in units of 1/160 inch into pixels: 50 at 320 dots per inch gives 100. Only a
    /// positive result is kept, so a height of 0 is asked for again next time.
    /// </summary>
    public float BannerHeight => field > 0 ? field : field = Service.AdaptiveBannerHeight * Device.DotsPerInch / BannerDotsPerInch;

    /// <summary>Calls back when the service runs; the first call starts it.</summary>
    public static void Init(Callback callback)
    {
        if (_initState.Value == InitState.Initialized)
        {
            callback();
            return;
        }
        // Added before the start, so that it is not missed should the service call back at once.
        // While the service is initializing, later callers only join the queue.
        _initCallback.Value += callback;
        if (_initState.Value == InitState.None)
            InitSdk();
    }

    private static void InitSdk()
    {
        _initState.Value = InitState.Initializing;
        Service.Initialize(AdMediationConfig.SdkKey, static () =>
        {
            // The queue is taken and the state set before anyone is called. A callback that calls
            // Init again then runs at once, instead of joining a queue that nobody will empty.
            var waiting = _initCallback.Value;
            (_initState.Value, _initCallback.Value) = (InitState.Initialized, null);
            waiting?.Invoke();
        });
    }

    public void Init(bool hasBanner, bool adsRemoved, bool isPassedLevel1) => Init(() =>
    {
        // Subscribed before the first load, or an early result could be missed and a failed unit
        // would never be retried.
        Service.Reported += OnReported;
        // With ads removed the array of interstitials stays empty, so none is ever ready. Rewarded
        // ads are loaded all the same, as the player asks for them.
        if (!adsRemoved)
            InitInterstitials();
        InitRewardedAds();
        if (hasBanner && !adsRemoved)
            InitBanners();
    });

    public bool IsInterstitialReady() => FindReady(_interstitialControllers) is not null;

    /// <summary>
    /// With no unit ready nothing is shown and the callback is not called, so callers should ask
    /// IsInterstitialReady first. ShowRewardedAd works the same way.
    /// </summary>
    public void ShowInterstitial(Callback<InterstitialResult> callback) => FindReady(_interstitialControllers)?.Show(callback);

    public bool IsRewardedAdReady() => FindReady(_rewardedAdControllers) is not null;

    public void ShowRewardedAd(Callback<RewardedAdResult> callback) => FindReady(_rewardedAdControllers)?.Show(callback);

    public void ShowBanner() => Service.SetBannerVisible(AdMediationConfig.BannerAdUnitId, true);

    public void HideBanner() => Service.SetBannerVisible(AdMediationConfig.BannerAdUnitId, false);

    public static void LogRevenue(AdInfo ad) => AnalyticsHelper.LogAdRevenue(ad.NetworkName, ad.AdUnitId, $"{ad.Format}", ad.Revenue);

    private void InitInterstitials()
    {
        // The array is complete before the first Load, because OnReported looks units up in it and
        // would ignore an event for one that is not there yet.
        _interstitialControllers = [.. AdMediationConfig.InterstitialAdUnitIds.Select(static id => new InterstitialController(id))];
        Array.ForEach(_interstitialControllers, static controller => controller.Load());
    }

    private void InitRewardedAds()
    {
        _rewardedAdControllers = [.. AdMediationConfig.RewardedAdUnitIds.Select(static id => new RewardedAdController(id))];
        Array.ForEach(_rewardedAdControllers, static controller => controller.Load());
    }

    /// <summary>
    /// Banners get no controller, so their load failures are not retried from here.
    /// </summary>
    private static void InitBanners()
        => Service.CreateBanner(AdMediationConfig.BannerAdUnitId, AdMediationConfig.BannerPositionTop, Color.Black);

    private static T? FindReady<T>(T[] controllers) where T : AdController
        => Array.Find(controllers, static controller => controller.IsReady());

    /// <summary>What is shown, clicked or paid is logged also for a unit that is not ours.</summary>
    private void OnReported(AdEvent adEvent, AdInfo ad)
    {
        // Both format and ID must match, so an ID used for two formats still finds the right
        // controller. For a banner or an unknown unit the result is null, and the calls below do
        // nothing.
        var unit = _interstitialControllers.Concat<AdController>(_rewardedAdControllers)
            .FirstOrDefault(controller => controller.Format == ad.Format && controller.IsAdUnitId(ad.AdUnitId));
        // A pair without a case is ignored, such as a banner that is displayed or clicked.
        switch (adEvent, ad.Format)
        {
            case (AdEvent.Loaded, _): unit?.OnLoaded(); break;
            case (AdEvent.LoadFailed, _): unit?.OnLoadFailed(ad); break;
            case (AdEvent.DisplayFailed, _): unit?.OnDisplayFailed(); break;
            case (AdEvent.Hidden, _): unit?.OnHidden(); break;
            // The cast gives null for an interstitial, so only a rewarded unit can grant a reward.
            case (AdEvent.RewardReceived, _): (unit as RewardedAdController)?.OnReceivedReward(ad); break;
            case (AdEvent.Displayed, AdFormat.Interstitial): AnalyticsHelper.LogShowInterstitial(); break;
            case (AdEvent.Displayed, AdFormat.Rewarded): AnalyticsHelper.LogShowRewardedAd(ad.Placement); break;
            case (AdEvent.Clicked, AdFormat.Interstitial): AnalyticsHelper.LogClickInterstitial(); break;
            case (AdEvent.Clicked, AdFormat.Rewarded): AnalyticsHelper.LogClickRewardedAd(ad.Placement); break;
            // Revenue is logged for all formats, banners included.
            case (AdEvent.RevenuePaid, _): LogRevenue(ad); break;
        }
    }
}
