using System;
using System.Collections.Generic;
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

    private AdController[] _interstitialControllers = [];
    private AdController[] _rewardedAdControllers = [];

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

    public float BannerHeight => field > 0 ? field : field = Service.AdaptiveBannerHeight * Device.DotsPerInch / BannerDotsPerInch;

    /// <summary>Calls back when the service runs; the first call starts it.</summary>
    public static void Init(Callback callback)
    {
        if (_initState.Value == InitState.Initialized)
        {
            callback();
            return;
        }
        _initCallback.Value += callback;
        if (_initState.Value != InitState.None)
            return;
        _initState.Value = InitState.Initializing;
        Service.Initialize(AdMediationConfig.SdkKey, static () =>
        {
            var waiting = _initCallback.Value;
            (_initState.Value, _initCallback.Value) = (InitState.Initialized, null);
            waiting?.Invoke();
        });
    }

    public void Init(bool hasBanner, bool adsRemoved, bool isPassedLevel1) => Init(() =>
    {
        Service.Reported += OnReported;
        _interstitialControllers = CreateControllers(AdFormat.Interstitial, adsRemoved ? [] : AdMediationConfig.InterstitialAdUnitIds);
        _rewardedAdControllers = CreateControllers(AdFormat.Rewarded, AdMediationConfig.RewardedAdUnitIds);
        foreach (var controller in _interstitialControllers.Concat(_rewardedAdControllers))
            controller.Load();
        if (hasBanner && !adsRemoved)
            Service.CreateBanner(AdMediationConfig.BannerAdUnitId, AdMediationConfig.BannerPositionTop, Color.Black);
    });

    public bool IsInterstitialReady() => FindReady(_interstitialControllers) is not null;

    public void ShowInterstitial(Callback<InterstitialResult> callback)
        => FindReady(_interstitialControllers)?.Show(
            end => callback(end == AdEvent.DisplayFailed ? InterstitialResult.DisplayFailed : InterstitialResult.Closed));

    public bool IsRewardedAdReady() => FindReady(_rewardedAdControllers) is not null;

    public void ShowRewardedAd(Callback<RewardedAdResult> callback)
        => FindReady(_rewardedAdControllers)?.Show(end => callback(end switch
        {
            AdEvent.RewardReceived => RewardedAdResult.Rewarded,
            AdEvent.DisplayFailed => RewardedAdResult.DisplayFailed,
            _ => RewardedAdResult.Closed,
        }));

    public void ShowBanner() => Service.SetBannerVisible(AdMediationConfig.BannerAdUnitId, true);

    public void HideBanner() => Service.SetBannerVisible(AdMediationConfig.BannerAdUnitId, false);

    private static AdController[] CreateControllers(AdFormat format, IEnumerable<string> adUnitIds)
        => [.. adUnitIds.Select(id => new AdController(format, id))];

    private static AdController? FindReady(AdController[] controllers)
        => Array.Find(controllers, static controller => controller.IsReady());

    private void OnReported(AdEvent adEvent, AdInfo ad)
    {
        AnalyticsHelper.LogAdEvent(adEvent, ad);
        var controllers = ad.Format switch
        {
            AdFormat.Interstitial => _interstitialControllers,
            AdFormat.Rewarded => _rewardedAdControllers,
            _ => [],
        };
        if (Array.Find(controllers, controller => controller.IsAdUnitId(ad.AdUnitId)) is not { } unit)
            return;
        switch (adEvent)
        {
            case AdEvent.Loaded:
                unit.OnLoaded();
                break;
            case AdEvent.LoadFailed:
                if (ad.Format == AdFormat.Rewarded)
                    (AdsManager.LoadAdErrorCode, AdsManager.LoadAdErrorMessage) = ad.Error;
                unit.OnLoadFailed();
                break;
            case AdEvent.DisplayFailed or AdEvent.Hidden:
                unit.OnEnded(adEvent);
                break;
            case AdEvent.RewardReceived:
                AnalyticsServiceManager.LogAdsRewardComplete(ad.Placement);
                unit.OnEnded(adEvent);
                break;
        }
    }
}
