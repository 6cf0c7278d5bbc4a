namespace Nimbril;

/// <summary>The service that has the ads.</summary>
public interface IAdHelper
{
    bool IsRewardedAdReady();

    /// <param name="callback">Called once, in a later frame.</param>
    void ShowRewardedAd(Callback<RewardedAdResult> callback);
}
