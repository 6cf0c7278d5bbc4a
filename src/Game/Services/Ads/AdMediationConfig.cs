/*
 * Holds the ad service's key, ad unit IDs and banner position, with test values as defaults. The
 * static properties read them from the single Instance, which must be loadable, because a null one
 * throws at the first access. AdMediationHelper reads them when it starts the service and creates
 * its units.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>The account at the ad service. A build for a real one brings assets/config/AdMediationConfig.json.</summary>
[Resource("Classic/AdMediationConfig")]
public sealed class AdMediationConfig : SingletonScriptableObject<AdMediationConfig>
{
    private readonly string _platformName = "Test";
    private readonly string _sdkKey = "";
    /// <summary>
    /// AdMediationHelper makes one controller for each ID and shows the first that is ready, so the
    /// order is the order of preference.
    /// </summary>
    private readonly string[] _interstitialAdUnitIds = [Configs.InterstitialID];
    private readonly string[] _rewardedAdUnitIds = [Configs.RewardedVideoID];
    private readonly string _bannerAdUnitId = "test/3";
    private readonly bool _bannerPositionTop = false;

    /// <summary>As the analytics name the service.</summary>
    public static string PlatformName => Instance!._platformName;

    public static string SdkKey => Instance!._sdkKey;

    public static IReadOnlyList<string> InterstitialAdUnitIds => Instance!._interstitialAdUnitIds;

    public static IReadOnlyList<string> RewardedAdUnitIds => Instance!._rewardedAdUnitIds;

    public static string BannerAdUnitId => Instance!._bannerAdUnitId;

    public static bool BannerPositionTop => Instance!._bannerPositionTop;
}
