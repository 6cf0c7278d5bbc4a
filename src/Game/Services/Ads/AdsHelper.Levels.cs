namespace Nimbril;

/// <summary>What came of the last win or retry as a chance for an ad. The offer to remove the ads depends on it.</summary>
public enum InterstitialSeen
{
    None,

    /// <summary>The one that the first win of a run shows whatever the timer says.</summary>
    First,
    Later,
}

/// <content>Ads after wins and retries. While the timer is switched off, they come by count.</content>
public static partial class AdsHelper
{
    private const string LastSeenKey = "last_ad_seen";

    /// <summary>Stored: the game may be closed before the answer has room.</summary>
    public static InterstitialSeen LastSeen
    {
        get => (InterstitialSeen)LocalPrefs.GetInt(LastSeenKey);
        private set => LocalPrefs.SetInt(LastSeenKey, (int)value);
    }

    /// <summary>Each ad that was seen is answered once.</summary>
    public static InterstitialSeen TakeLastSeen()
    {
        var seen = LastSeen;
        LastSeen = InterstitialSeen.None;
        return seen;
    }

    /// <inheritdoc cref="OnQuitLevel"/>
    public static void OnWinLevel(Callback callback)
    {
        var due = FindDueAfterWin();
        if (due != InterstitialSeen.None)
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
        ShowAfterLevel(InterstitialFromType.RetryLevel, isDue ? InterstitialSeen.Later : InterstitialSeen.None, callback);
    }

    private static InterstitialSeen FindDueAfterWin()
    {
        if (!InterstitialUnlocked)
            return InterstitialSeen.None;
        var isFirst = FirstInterstitial;
        FirstInterstitial = false;
        if (isFirst && RemoteConfig.InterstitialFirstEnabled)
            return InterstitialSeen.First;
        var isDue = RemoteConfig.InterstitialWinEnabled
            ? ++GamePrefs.InterstitialWinCount >= RemoteConfig.GetInterstitialWinCount(GamePrefs.MaxLevel)
            : CheckShowInterstitialWinLevel();
        return isDue ? InterstitialSeen.Later : InterstitialSeen.None;
    }

    private static void ShowAfterLevel(InterstitialFromType from, InterstitialSeen due, Callback callback)
    {
        LastSeen = InterstitialSeen.None;
        if (due == InterstitialSeen.None)
        {
            callback();
            return;
        }
        Show(from, isSeen =>
        {
            LastSeen = isSeen ? due : InterstitialSeen.None;
            callback();
        });
    }
}
