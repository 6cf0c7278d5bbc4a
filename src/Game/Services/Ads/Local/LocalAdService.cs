using System;
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>Stands in for the ad service: its ads are cards of the game's own, which say that they are tests and earn nothing.</summary>
public sealed class LocalAdService : IAdService
{
    private readonly Dictionary<string, AdInfo> _loaded = [];
    private GameObject? _banner;

    public event Action<AdEvent, AdInfo>? Reported;

    /// <summary>While it is set, no ad loads.</summary>
    public (int Code, string? Message)? LoadError { get; set; }

    /// <summary>While it is set, a loaded ad fails when it is shown.</summary>
    public bool FailsToDisplay { get; set; }

    public float AdaptiveBannerHeight => TestBanner.Height / 2;

    public void Initialize(string sdkKey, Action onInitialized) => onInitialized();

    public void Load(AdFormat format, string adUnitId) => Game.Current.Post(() =>
    {
        var ad = Describe(format, adUnitId);
        if (LoadError is { } error)
            Report(AdEvent.LoadFailed, ad with { Error = error });
        else
            Report(AdEvent.Loaded, _loaded[adUnitId] = ad);
    });

    public bool IsReady(string adUnitId) => _loaded.ContainsKey(adUnitId);

    public void Show(string adUnitId)
    {
        if (!_loaded.Remove(adUnitId, out var ad))
            return;
        if (FailsToDisplay || PanelHelper.IsOpen<ITestAd>() || PanelHelper.GetInstance<ITestAd>() is not { } card)
        {
            Game.Current.Post(() => Report(AdEvent.DisplayFailed, ad));
            return;
        }
        // A real service gives the reward while its ad is still up. This card lies inside the game, which must not go on behind it.
        card.OnShow(ad.Format == AdFormat.Rewarded, () => Report(AdEvent.Clicked, ad), isRewarded =>
        {
            if (isRewarded)
                Report(AdEvent.RewardReceived, ad);
            Report(AdEvent.Hidden, ad);
        });
        Report(AdEvent.Displayed, ad);
        Report(AdEvent.RevenuePaid, ad);
    }

    public void CreateBanner(string adUnitId, bool isAtTop, Color background) => _banner ??= TestBanner.Create(isAtTop, background);

    public void SetBannerVisible(string adUnitId, bool isVisible)
    {
        _banner?.SetActive(isVisible);
        if (isVisible && _banner is not null)
            Report(AdEvent.RevenuePaid, Describe(AdFormat.Banner, adUnitId));
    }

    private static AdInfo Describe(AdFormat format, string adUnitId) => new(format, adUnitId, NetworkName: "Test", Revenue: 0);

    private void Report(AdEvent adEvent, AdInfo ad) => Reported?.Invoke(adEvent, ad);
}
