namespace Nimbril;

/// <summary>Tells the analytics service which ads were shown, clicked and paid for.</summary>
public static class AnalyticsHelper
{
    public static void LogShowInterstitial() => AnalyticsServiceManager.LogAdInterShow();

    public static void LogClickInterstitial() => AnalyticsServiceManager.LogAdInterClick();

    public static void LogShowRewardedAd(string placement) => AnalyticsServiceManager.LogAdsRewardShowSuccess(placement);

    public static void LogClickRewardedAd(string placement) => AnalyticsServiceManager.LogAdsRewardClick(placement);

    public static void LogAdsRewardComplete(string placement) => AnalyticsServiceManager.LogAdsRewardComplete(placement);

    /// <summary>In the next frame.</summary>
    public static void LogAdRevenue(string adNetwork, string adUnit, string format, double? revenue)
        => Manager.Instance.CallOnUpdate(() => AnalyticsServiceManager.LogAdRevenue(adNetwork, adUnit, format, revenue ?? 0));
}
