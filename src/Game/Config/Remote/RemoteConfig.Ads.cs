namespace Nimbril;

/// <summary>Ads between levels, the banner, and what happens when a video can't play.</summary>
public static partial class RemoteConfig
{
    private static readonly IntController _interstitialUnlockLevel = new("interstitial_unlock_level", 5);
    public static int InterstitialUnlockLevel => _interstitialUnlockLevel.Value;

    private static readonly BoolController _interstitialFirstEnabled = new("interstitial_first_enabled", true);
    public static bool InterstitialFirstEnabled => _interstitialFirstEnabled.Value;

    private static readonly IntController _interstitialWinCount = new("interstitial_win_count", 3);
    private static readonly IntController _interstitialWinCount2 = new("interstitial_win_count2", 2);
    private static readonly IntController _interstitialNextLevel = new("interstitial_next_level", 15);

    /// <summary>Wins between two ads.</summary>
    public static int GetInterstitialWinCount(int maxLevel)
        => (maxLevel < _interstitialNextLevel.Value ? _interstitialWinCount : _interstitialWinCount2).Value;

    private static readonly IntController _interstitialRetryCount = new("interstitial_retry_count", 2);
    public static int InterstitialRetryCount => _interstitialRetryCount.Value;

    private static readonly IntController _interstitialSeconds = new("interstitial_seconds", 120);
    public static int InterstitialSeconds => _interstitialSeconds.Value;

    /// <summary>Ads come by wins and retries only while they don't come by time.</summary>
    public static bool InterstitialWinEnabled => InterstitialSeconds < 1;
    public static bool InterstitialRetryEnabled => InterstitialRetryCount >= 1 && InterstitialSeconds < 1;

    private static readonly IntController _bannerUnlockLevel = new("banner_level", 0);
    public static int BannerUnlockLevel => _bannerUnlockLevel.Value;
    public static bool BannerEnabled => BannerUnlockLevel > 0;

    private static readonly IntController _adsError = new("Ads_Error", 0);
    public static int AdsError => _adsError.Value;

    private static readonly BoolController _logVideoNotReady = new("log_video_not_ready", true);
    public static bool LogVideoNotReady => _logVideoNotReady.Value;

    private static readonly IntController _adsRushCount = new("ads_rush", 3);
}
