namespace Nimbril;

/// <summary>Keeps ads loaded and shows them. Show one only right after it has said that one is ready.</summary>
public interface IAdHelper
{
    void Init(bool hasBanner, bool adsRemoved, bool isPassedLevel1);

    bool IsInterstitialReady();

    /// <param name="callback">Called once, in a later frame.</param>
    void ShowInterstitial(Callback<InterstitialResult> callback);

    bool IsRewardedAdReady();

    /// <param name="callback">Called once, in a later frame.</param>
    void ShowRewardedAd(Callback<RewardedAdResult> callback);

    /// <summary>In pixels of the screen.</summary>
    float BannerHeight { get; }

    void ShowBanner();

    void HideBanner();
}
