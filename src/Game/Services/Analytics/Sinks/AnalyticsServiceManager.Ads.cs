namespace Nimbril;

/// <content>What the ad service tells of its ads.</content>
public static partial class AnalyticsServiceManager
{
    public const string ParameterPlacement = "placement";

    public static void LogAdsRewardShowSuccess(string placement) => LogEvent("ads_reward_show_success", ParameterPlacement, placement);

    public static void LogAdsRewardClick(string placement) => LogEvent("ads_reward_click", ParameterPlacement, placement);

    public static void LogAdsRewardComplete(string placement) => LogEvent("ads_reward_complete", ParameterPlacement, placement);

    public static void LogAdsRewardLoad(string placement) => LogEvent("ads_reward_load", ParameterPlacement, placement);

    public static void LogAdsRewardShowFail(string placement) => LogEvent("ads_reward_show_fail", ParameterPlacement, placement);

    public static void LogAdInterShow() => LogEvent("ad_inter_show");

    public static void LogAdInterClick() => LogEvent("ad_inter_click");

    public static void LogAdInterLoadSuccess() => LogEvent("ad_inter_load_success");

    public static void LogAdInterLoadFail(string errorMsg) => LogEvent("ad_inter_load_fail", "error_msg", errorMsg);

    public static void LogAdImpression(string platform, string source, string unitName, string format, string currency, double revenue)
        => LogEvent("ad_impression", new("ad_platform", platform), new("ad_source", source), new("ad_unit_name", unitName),
            new("ad_format", format), new("currency", currency), new("value", revenue));

    public static void LogAdRevenue(string adNetwork, string adUnit, string format, double revenue)
        => LogAdImpression(AdMediationConfig.PlatformName, adNetwork, adUnit, format, "USD", revenue);
}
