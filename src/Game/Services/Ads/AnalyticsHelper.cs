namespace Nimbril;

/// <summary>Tells the analytics service which ads were shown, clicked and paid for.</summary>
public static class AnalyticsHelper
{
    public static void LogAdEvent(AdEvent adEvent, AdInfo ad)
    {
        switch (adEvent, ad.Format)
        {
            case (AdEvent.Displayed, AdFormat.Interstitial): AnalyticsServiceManager.LogAdInterShow(); break;
            case (AdEvent.Clicked, AdFormat.Interstitial): AnalyticsServiceManager.LogAdInterClick(); break;
            case (AdEvent.Displayed, AdFormat.Rewarded): AnalyticsServiceManager.LogAdsRewardShowSuccess(ad.Placement); break;
            case (AdEvent.Clicked, AdFormat.Rewarded): AnalyticsServiceManager.LogAdsRewardClick(ad.Placement); break;
            case (AdEvent.RevenuePaid, _): Manager.Instance.CallOnUpdate(LogAdRevenue, ad); break;
        }
    }

    private static void LogAdRevenue(AdInfo ad)
        => AnalyticsServiceManager.LogAdRevenue(ad.NetworkName, ad.AdUnitId, $"{ad.Format}", ad.Revenue ?? 0);
}
