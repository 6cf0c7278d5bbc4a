using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Whether the device is online. Checked again and again in the background, less often the longer the answer has
/// stayed the same.
/// </summary>
public static class InternetChecker
{
    /// <summary>In seconds, as all times here.</summary>
    public const int CheckInternetConnectionTimeout = 3;

    private const float ShortestDelay = 10;
    private const float DelayStep = 10;
    private const float LongestDelay = 100;

    private static readonly PerGame<Checker> _checker = new(() => new Checker());

    public static bool HasConnection => _checker.Value.HasConnection;

    /// <summary>When the answer changed last.</summary>
    public static float LastTime => _checker.Value.LastTime;

    public static event Callback onConnectionChanged
    {
        add => _checker.Value.ConnectionChanged += value;
        remove => _checker.Value.ConnectionChanged -= value;
    }

    /// <summary>Each time that the game loads; calls back when the first answer is there.</summary>
    /// <param name="timeout">0 for the usual one.</param>
    public static void Init(Callback? callback, int timeout = 0) => _checker.Value.Init(callback, timeout);

    /// <summary>Calls back once with a fresh answer.</summary>
    public static void CheckConnection(Action<bool> callback)
    {
        _checker.Value.Waiting += callback;
        ForceCheck();
    }

    /// <summary>The next frame asks.</summary>
    public static void ForceCheck() => _checker.Value.RestDelay = 0;

    /// <summary>Trusts a system that says it is online; of one that doesn't, it asks the network itself.</summary>
    public static void Probe(Action<bool> callback, int timeout = 0)
    {
        if (Device.Reachability != Reachability.None)
        {
            callback(true);
            return;
        }
        var timeOut = TimeSpan.FromSeconds(timeout > 0 ? timeout : CheckInternetConnectionTimeout);
        Web.Send(new WebRequest(TimeHelper.WebSite) { TimeOut = timeOut, WithoutBody = true }, reply => callback(reply.IsSuccess));
    }

    private sealed class Checker
    {
        private bool _isStarted;
        private bool _isChecking = true;
        private float _delay = ShortestDelay;

        public bool HasConnection { get; private set; }

        public float LastTime { get; private set; }

        public float RestDelay { get; set; }

        public Callback? ConnectionChanged { get; set; }

        public Action<bool>? Waiting { get; set; }

        public void Init(Callback? callback, int timeout)
        {
            _isChecking = true;
            Probe(hasConnection =>
            {
                _isChecking = false;
                RestDelay = _delay = ShortestDelay;
                Set(hasConnection);
                callback?.Invoke();
            }, timeout);

            if (_isStarted)
                return;
            _isStarted = true;
            Manager.onUpdate += Update;
            Manager.onApplicationResume += ForceCheck;
        }

        private void Update()
        {
            if (_isChecking)
                return;
            RestDelay -= Clock.DeltaTime;
            if (RestDelay >= 0)
                return;
            _isChecking = true;
            Probe(hasConnection =>
            {
                _isChecking = false;
                RestDelay = _delay = hasConnection == HasConnection ? Math.Min(_delay + DelayStep, LongestDelay) : ShortestDelay;
                Set(hasConnection);
                var waiting = Waiting;
                Waiting = null;
                waiting?.Invoke(hasConnection);
            });
        }

        private void Set(bool hasConnection)
        {
            if (HasConnection == hasConnection)
                return;
            HasConnection = hasConnection;
            LastTime = TimeHelper.CurrentTime;
            ConnectionChanged?.Invoke();
        }
    }
}
