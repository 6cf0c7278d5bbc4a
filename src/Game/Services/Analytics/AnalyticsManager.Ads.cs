namespace Nimbril;

/// <content>Ads that the player has seen.</content>
public static partial class AnalyticsManager
{
    /// <summary>After a video was watched up to its reward.</summary>
    public static void LogShowRewardedVideo(RewardedVideoFromType fromType)
    {
        LogAdToService(Configs.LOG_EVENT_ADMOB_REWARD_ADS, fromType switch
        {
            RewardedVideoFromType.DailyRewards => "IAP_Daily",
            RewardedVideoFromType.BuyMoreLive => "Free_Live",
            RewardedVideoFromType.BuyMoreTickets => "Free_Ticket",
            RewardedVideoFromType.LuckyCards => "Lucky_Card",
            _ => null,
        });
        if (ServerEvent is not { } dict)
            return;
        dict.Always(Keys.From, fromType).AddMaxLevel();
        if (fromType == RewardedVideoFromType.DailyRewards)
            dict.Always(Keys.Days, Params.Days);
        dict.Always(Keys.LevelType, Context.LevelType).Always(Keys.Level, Context.Level).Always(Keys.Sublevel, Context.Sublevel)
            .Send("RewardedVideo");
    }

    /// <summary>After it was closed.</summary>
    public static void LogShowInterstitial(InterstitialFromType fromType)
    {
        LogAdToService(Configs.LOG_EVENT_ADMOB_INTERSTITIAL, fromType switch
        {
            InterstitialFromType.WinLevel => "WinLevel",
            InterstitialFromType.ClaimChallengeRewards => "Claim_Reward_Rush",
            _ => null,
        });
        if (ServerEvent is not { } dict)
            return;
        dict.Always(Keys.From, fromType).AddMaxLevel();
        if (fromType is InterstitialFromType.WinLevel or InterstitialFromType.ClaimChallengeRewards)
            dict.Always(Keys.LevelType, Context.LevelType).Always(Keys.Level, Context.Level);
        dict.Send("Interstitial");
    }

    private static void LogAdToService(string format, string? source)
    {
        if (source is not null)
            LogToService(string.Format(format, source));
    }
}
