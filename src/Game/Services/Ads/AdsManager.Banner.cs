using Engine;

namespace Nimbril;

/// <content>The strip at the edge of the screen.</content>
public static partial class AdsManager
{
    private static readonly PerGame<bool> _isShowingBanner = new();
    private static readonly PerGame<Callback?> _bannerChanged = new();

    public static event Callback onBannerChanged
    {
        add => _bannerChanged.Value += value;
        remove => _bannerChanged.Value -= value;
    }

    public static bool ShowingBanner
    {
        get => _isShowingBanner.Value;
        set
        {
            if (_isShowingBanner.Value == value)
                return;
            _isShowingBanner.Value = value;
            _bannerChanged.Value?.Invoke();
        }
    }

    public static float BannerHeight => _adHelper.Value?.BannerHeight ?? 0;

    public static bool HasBanner() => RemoteConfig.BannerEnabled;

    public static void ShowBanner()
    {
        if (ShowingBanner || AdsRemoved || !HasBanner() || GamePrefs.MaxLevel < RemoteConfig.BannerUnlockLevel)
            return;
        ShowingBanner = true;
        _adHelper.Value?.ShowBanner();
    }

    public static void HideBanner()
    {
        if (!ShowingBanner)
            return;
        ShowingBanner = false;
        _adHelper.Value?.HideBanner();
    }
}
