using Engine;

namespace Nimbril;

/// <summary>The ads of the game. Without a service there are none, and nothing that needs one is offered.</summary>
public static partial class AdsManager
{
    private static readonly PerGame<bool> _showingAd = new();
    private static readonly PerGame<IAdHelper?> _adHelper = new();

    /// <summary>From the moment an ad is asked to show until its result arrives.</summary>
    public static bool ShowingAd
    {
        get => _showingAd.Value;
        internal set => _showingAd.Value = value;
    }

    /// <summary>From now on the ads come from there.</summary>
    public static void Init(IAdHelper? adHelper) => _adHelper.Value = adHelper;

    public static bool IsRewardedAdReady() => _adHelper.Value?.IsRewardedAdReady() ?? false;

    public static void ShowRewardedAd(Callback<RewardedAdResult> callback)
    {
        if (!IsRewardedAdReady())
        {
            callback(RewardedAdResult.NotReady);
            return;
        }
        ShowingAd = true;
        _adHelper.Value!.ShowRewardedAd(result =>
        {
            ShowingAd = false;
            if (result == RewardedAdResult.Rewarded)
                GamePrefs.WatchAdCount++;
            callback(result);
        });
    }
}
