namespace Nimbril;

/// <content>Ads after wins and retries. While the timer is switched off, they come by count.</content>
public static partial class AdsHelper
{
    private const string SeenSinceOfferKey = "ads_since_offer";

    /// <summary>Ads after wins and retries since the last offer to remove them. The first one of a run makes it due by itself.</summary>
    public static int SeenSinceOffer { get => LocalPrefs.GetInt(SeenSinceOfferKey); set => LocalPrefs.SetInt(SeenSinceOfferKey, value); }

    /// <inheritdoc cref="OnQuitLevel"/>
    public static void OnWinLevel(Callback callback)
    {
        var due = FindDueAfterWin();
        if (due > 0)
            GamePrefs.InterstitialWinCount = 0;
        ShowAfterLevel(InterstitialFromType.WinLevel, due, callback);
    }

    /// <inheritdoc cref="OnQuitLevel"/>
    public static void OnRetryLevel(Callback callback)
    {
        var isDue = InterstitialUnlocked && RemoteConfig.InterstitialRetryEnabled
            && ++GamePrefs.InterstitialRetryCount >= RemoteConfig.InterstitialRetryCount;
        if (isDue)
            GamePrefs.InterstitialRetryCount = 0;
        ShowAfterLevel(InterstitialFromType.RetryLevel, isDue ? 1 : 0, callback);
    }

    /// <summary>Returns 0 when no ad is due, and else what it counts for <see cref="SeenSinceOffer"/>.</summary>
    private static int FindDueAfterWin()
    {
        if (!InterstitialUnlocked)
            return 0;
        var isFirst = FirstInterstitial;
        FirstInterstitial = false;
        if (isFirst && RemoteConfig.InterstitialFirstEnabled)
            return RemoteConfig.InterstitialCountToShowOffer;
        var isDue = RemoteConfig.InterstitialWinEnabled
            ? ++GamePrefs.InterstitialWinCount >= RemoteConfig.GetInterstitialWinCount(GamePrefs.MaxLevel)
            : CheckShowInterstitialWinLevel();
        return isDue ? 1 : 0;
    }

    private static void ShowAfterLevel(InterstitialFromType from, int due, Callback callback)
    {
        if (due == 0)
        {
            callback();
            return;
        }
        Show(from, isSeen =>
        {
            if (isSeen)
                SeenSinceOffer += due;
            callback();
        });
    }
}
