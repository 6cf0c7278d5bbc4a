using Engine;

namespace Nimbril;

/// <summary>Through this the game shows all its ads. Every call for an ad calls back exactly once.</summary>
public static partial class AdsManager
{
    private static readonly PerGame<IAdHelper?> _adHelper = new();
    private static readonly PerGame<bool> _showingAd = new();
    private static readonly PerGame<int> _loadAdErrorCode = new(static () => -1);
    private static readonly PerGame<string?> _loadAdErrorMessage = new();

    /// <summary>From the moment an ad is asked to show until its result arrives.</summary>
    public static bool ShowingAd { get => _showingAd.Value; set => _showingAd.Value = value; }

    /// <summary>Of the last video that failed to load; -1 while none has.</summary>
    public static int LoadAdErrorCode { get => _loadAdErrorCode.Value; set => _loadAdErrorCode.Value = value; }

    public static string? LoadAdErrorMessage { get => _loadAdErrorMessage.Value; set => _loadAdErrorMessage.Value = value; }

    public static bool AdsRemoved => GamePrefs.AdsRemoved || GamePrefs.Subscribed;

    /// <summary>Starts the service, and calls back when it runs.</summary>
    public static void CheckTermsConsent(Callback callback) => AdMediationHelper.Init(callback);

    /// <summary>Begins to load ads; before this none is ready.</summary>
    public static void Init(bool isPassedLevel1) => Init(new AdMediationHelper(), isPassedLevel1);

    public static void Init(IAdHelper? adHelper, bool isPassedLevel1 = true)
    {
        _adHelper.Value = adHelper;
        adHelper?.Init(HasBanner(), AdsRemoved, isPassedLevel1);
    }

    public static bool IsInterstitialReady() => _adHelper.Value?.IsInterstitialReady() ?? false;

    public static bool IsRewardedAdReady() => _adHelper.Value?.IsRewardedAdReady() ?? false;

    /// <summary>Calls back at once when there is none to show.</summary>
    public static void ShowInterstitial(Callback<InterstitialResult> callback)
    {
        if (AdsRemoved || !IsInterstitialReady())
        {
            callback(AdsRemoved ? InterstitialResult.Removed : InterstitialResult.NotReady);
            return;
        }
        ShowingAd = true;
        _adHelper.Value!.ShowInterstitial(result =>
        {
            ShowingAd = false;
            callback(result);
        });
    }

    /// <summary>Give the reward only for <see cref="RewardedAdResult.Rewarded"/>. When no video is ready, a popup tells why.</summary>
    /// <param name="from">Names the place for the analytics.</param>
    public static void ShowRewardedAd(Callback<RewardedAdResult> callback, string from = "")
    {
        if (!IsRewardedAdReady())
        {
            Helper.CheckInternetConnection(hasConnection =>
            {
                if (hasConnection)
                    HandleWhenAdsError(from, callback);
                else
                    PanelHelper.ShowNoInternetConnection(() => callback(RewardedAdResult.NoInternet));
            });
            return;
        }
        ShowingAd = true;
        _adHelper.Value!.ShowRewardedAd(result =>
        {
            ShowingAd = false;
            if (result == RewardedAdResult.Rewarded)
                CountVideo();
            callback(result);
        });
    }

    /// <summary>The device is online, but there is no video. The server can grant the reward all the same.</summary>
    public static void HandleWhenAdsError(string from, Callback<RewardedAdResult> callback)
    {
        var isFree = RemoteConfig.AdsError != 0 || LocalPrefs.SkipVideo;
        if (RemoteConfig.LogVideoNotReady)
            AnalyticsManager.LogEvent("14_VideoNotReady", from + DescribeLoadError() + (isFree ? "_skip" : ""));
        Callback answer = () => callback(isFree ? RewardedAdResult.Rewarded : RewardedAdResult.NotReady);
        if (isFree)
            PanelHelper.ShowPopupConfirm(TextID.Text_Title_Ads_Error, TextID.Text_Desc_Ads_Error, answer, answer);
        else
            PanelHelper.ShowPopupConfirm(TextID.Title_End_Rush, TextID.Video_Not_Ready, answer, answer);
    }

    private static void CountVideo()
    {
        GamePrefs.WatchAdCount++;
        if (MainGame.Active)
            MainGame.Instance.EndLevelData.WatchedVideo = true;
    }

    private static string DescribeLoadError()
    {
        if (LoadAdErrorCode < 0)
            return "";
        return LoadAdErrorMessage is { Length: > 0 } message ? $"_{LoadAdErrorCode}_{message.RemoveDoubleQuote()}" : $"_{LoadAdErrorCode}";
    }
}
