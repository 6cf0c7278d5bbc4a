using Nimbril;

namespace Game.Tests;

/// <summary>
/// Ads that end at once, or after a while, for tests that are not about the ads: <c>AdsManager.Init(new InstantAds())</c>.
/// </summary>
public sealed class InstantAds(RewardedAdResult video = RewardedAdResult.Rewarded) : IAdHelper
{
    public int Videos { get; private set; }

    public int Interstitials { get; private set; }

    public bool HasVideo { get; init; } = true;

    /// <summary>In seconds, of a video.</summary>
    public float Duration { get; init; }

    public float BannerHeight => 0;

    public void Init(bool hasBanner, bool adsRemoved, bool isPassedLevel1) { }

    public bool IsInterstitialReady() => true;

    public void ShowInterstitial(Callback<InterstitialResult> callback)
    {
        Interstitials++;
        Manager.Instance.CallOnUpdate(callback, InterstitialResult.Closed);
    }

    public bool IsRewardedAdReady() => HasVideo;

    public void ShowRewardedAd(Callback<RewardedAdResult> callback)
    {
        Videos++;
        if (Duration > 0)
            Manager.Instance.DelayCall(Duration, callback, video);
        else
            Manager.Instance.CallOnUpdate(callback, video);
    }

    public void ShowBanner() { }

    public void HideBanner() { }
}
