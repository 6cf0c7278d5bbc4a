using System;

namespace Nimbril;

public sealed partial class AdMediationHelper
{
    /// <summary>Keeps one ad unit loaded. After each failure in a row it waits twice as long.</summary>
    private sealed class AdController(AdFormat format, string adUnitId)
    {
        private const float ReloadFirstDelay = 2;
        private const float ReloadMaxDelay = 64;

        private float _reloadDelay = ReloadFirstDelay;
        private Callback<AdEvent>? _callback;

        public bool IsAdUnitId(string id) => id == adUnitId;

        public bool IsReady() => Service.IsReady(adUnitId);

        public void Load() => Service.Load(format, adUnitId);

        public void OnLoaded() => _reloadDelay = ReloadFirstDelay;

        public void OnLoadFailed()
        {
            Manager.Instance.DelayCall(_reloadDelay, Load);
            _reloadDelay = Math.Min(2 * _reloadDelay, ReloadMaxDelay);
        }

        /// <param name="callback">Told how it ended.</param>
        public void Show(Callback<AdEvent> callback)
        {
            _callback = callback;
            Service.Show(adUnitId);
        }

        /// <summary>Only the first end of a showing counts: a video is closed after its reward, too.</summary>
        public void OnEnded(AdEvent end)
        {
            if (_callback is { } callback)
                Manager.Instance.CallOnUpdate(callback, end);
            _callback = null;
            Load();
        }
    }
}
