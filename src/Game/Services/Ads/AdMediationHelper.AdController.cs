/*
 * Wraps each ad unit in a controller that loads it, retries after failures and reports how a
 * showing ended. OnReported in the other half of the class passes the service's events to the
 * matching controller. The generic layer holds the caller's callback from Show until DoCallback
 * hands over the result and loads the next ad. The two sealed classes map events to their own
 * result types.
 */
using System;

namespace Nimbril;

public sealed partial class AdMediationHelper
{
    // In seconds.
    private const float InterstitialReloadFirstDelay = 2;
    private const float InterstitialReloadMaxDelay = 64;
    private const float RewardedAdReloadFirstDelay = 2;
    private const float RewardedAdReloadMaxDelay = 64;

    /// <summary>Keeps one ad unit loaded. After each failure in a row it waits twice as long.</summary>
    private abstract class AdController(AdFormat format, string adUnitId, float reloadFirstDelay, float reloadMaxDelay)
    {
        /// <summary>
        /// Failures since the last successful load.
        /// </summary>
        private int _retryAttempt;

        public AdFormat Format => format;

        public bool IsAdUnitId(string id) => id == adUnitId;

        public bool IsReady() => Service.IsReady(adUnitId);

        public void Load() => Service.Load(format, adUnitId);

        public void OnLoaded() => _retryAttempt = 0;

        /// <summary>
        /// ScaleB multiplies by a power of two, and the counter goes up after its use: the waits
        /// are 2, 4, 8, 16, 32 and then 64 seconds. The cap also holds when a long run of failures
        /// makes the product infinite.
        /// </summary>
        public virtual void OnLoadFailed(AdInfo ad)
            => Manager.Instance.DelayCall(Math.Min(float.ScaleB(reloadFirstDelay, _retryAttempt++), reloadMaxDelay), Load);

        public abstract void OnDisplayFailed();

        public abstract void OnHidden();

        protected void Show() => Service.Show(adUnitId);
    }

    /// <summary>
    /// The base class stays without the result type, so that OnReported can search both kinds in
    /// one sequence.
    /// </summary>
    private abstract class AdController<TResult>(AdFormat format, string adUnitId, float reloadFirstDelay, float reloadMaxDelay)
        : AdController(format, adUnitId, reloadFirstDelay, reloadMaxDelay)
    {
        private Callback<TResult>? _callback;

        public void Show(Callback<TResult> callback)
        {
            _callback = callback;
            Show();
        }

        /// <summary>Only the first end of a showing counts: a video is closed after its reward, too.</summary>
        protected void DoCallback(TResult result)
        {
            // Handed to CallOnUpdate instead of being called here, inside the service's event.
            if (_callback is { } callback)
                Manager.Instance.CallOnUpdate(callback, result);
            // After a reward the Hidden event finds null here, so the caller gets Rewarded and not
            // Closed as well. This relies on the reward being reported before the closing.
            _callback = null;
            Load();
        }
    }

    private sealed class InterstitialController(string adUnitId)
        : AdController<InterstitialResult>(AdFormat.Interstitial, adUnitId, InterstitialReloadFirstDelay, InterstitialReloadMaxDelay)
    {
        public override void OnDisplayFailed() => DoCallback(InterstitialResult.DisplayFailed);

        public override void OnHidden() => DoCallback(InterstitialResult.Closed);
    }

    private sealed class RewardedAdController(string adUnitId)
        : AdController<RewardedAdResult>(AdFormat.Rewarded, adUnitId, RewardedAdReloadFirstDelay, RewardedAdReloadMaxDelay)
    {
        public override void OnLoadFailed(AdInfo ad)
        {
            (AdsManager.LoadAdErrorCode, AdsManager.LoadAdErrorMessage) = ad.Error;
            base.OnLoadFailed(ad);
        }

        public override void OnDisplayFailed() => DoCallback(RewardedAdResult.DisplayFailed);

        public override void OnHidden() => DoCallback(RewardedAdResult.Closed);

        public void OnReceivedReward(AdInfo ad)
        {
            AnalyticsHelper.LogAdsRewardComplete(ad.Placement);
            DoCallback(RewardedAdResult.Rewarded);
        }
    }
}
