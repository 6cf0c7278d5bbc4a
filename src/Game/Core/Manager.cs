using Engine;

namespace Nimbril;

/// <summary>
/// The one component through which the engine's frames and the app's pauses enter the game: it runs the delayed calls,
/// the keys and the player data, and tells everyone else.
/// </summary>
public sealed partial class Manager : Singleton<Manager>
{
    private static readonly PerGame<AppEvents> _events = new(() => new AppEvents());

    private readonly DelayCallManager _delayCallManager = new();
    private bool _isPaused;
    private bool _isInited;

    public static event Callback onUpdate
    {
        add => _events.Value.Update += value;
        remove => _events.Value.Update -= value;
    }

    public static event Callback onApplicationPause
    {
        add => _events.Value.Pause += value;
        remove => _events.Value.Pause -= value;
    }

    public static event Callback onApplicationResume
    {
        add => _events.Value.Resume += value;
        remove => _events.Value.Resume -= value;
    }

    public static event Callback onApplicationQuit
    {
        add => _events.Value.Quit += value;
        remove => _events.Value.Quit -= value;
    }

    /// <summary>Once in a process, at the first pass of the loading scene.</summary>
    public void Init(bool isPassedLevel1)
    {
        AttributionHelper.Init();
        AdsManager.Init(isPassedLevel1);
        AdsHelper.Init();
        SessionTracker.Start();
        Game.Current.Scenes.Unloaded += OnSceneUnloaded;
        Messenger.AddListener(EventID.SavingFailed, SavingNotice.Show, permanent: true);
        // The first write may have failed before anybody listened.
        if (GroupSaver.Current.IsRefused)
            SavingNotice.Show();
        _isInited = true;
    }

    private static void OnSceneUnloaded(Scene scene) => Messenger.Clear();

    protected override void OnFrame()
    {
        _delayCallManager.OnUpdate();
        if (_isInited)
            UpdateCommon();
        _events.Value.Update?.Invoke();
    }

    private static void UpdateCommon()
    {
        TimeHelper.Update();
        KeyManager.Update();
        UserInput.Update();
        SavedGame.GameDataManager.Update();
        UserData.Update();
    }

    /// <summary>An ad or a purchase covers the game, so leaving it for them is no pause.</summary>
    protected override void OnAppPaused(bool paused)
    {
        if (AdsManager.ShowingAd || ProcessIAPSystem.Buying)
            return;
        if (paused)
            _events.Value.Pause?.Invoke();
        else if (_isPaused)
            _events.Value.Resume?.Invoke();
        _isPaused = paused;
    }

    protected override void OnAppQuit() => _events.Value.Quit?.Invoke();

    public void DelayCall(float delay, Callback? callback, int repeat = 1) => _delayCallManager.DelayCall(delay, callback, repeat);

    public DelayCallHandle? DelayCall<T>(float delay, Callback<T> callback, T value, int repeat = 1)
        => _delayCallManager.DelayCall(delay, callback, value, repeat);

    public DelayCallHandle? DelayCallReturn(float delay, Callback? callback, int repeat = 1)
        => _delayCallManager.DelayCall(delay, callback, repeat);

    public DelayCallHandle? CallOnUpdate(Callback? callback) => _delayCallManager.CallOnUpdate(callback);

    public DelayCallHandle? CallOnUpdate<T>(Callback<T> callback, T value) => _delayCallManager.CallOnUpdate(callback, value);

    public static void StopDelayCall(ref DelayCallHandle? call)
    {
        var stopped = call;
        call = null;
        stopped?.Stop();
    }

    /// <summary>Adds a component to the manager's own object, which lives as long as the process.</summary>
    public static T AddComponent<T>() where T : Component, new() => Instance.gameObject.AddComponent<T>();

    private sealed class AppEvents
    {
        public Callback? Update { get; set; }

        public Callback? Pause { get; set; }

        public Callback? Resume { get; set; }

        public Callback? Quit { get; set; }
    }
}
