/*
 * Lets static code schedule delayed calls, run routines and hear of app state changes through one
 * singleton component. Calls are queued in the instance's own manager, which moves on only because
 * OnFrame updates it, while pause notices from the engine are passed to the subscribers.
 */
using System;
using System.Collections.Generic;
using Engine;

/// <summary>Delayed calls and routines for code without an object of its own, beside those of the manager.</summary>
public sealed class AppHelper : Nimbril.Singleton<AppHelper>
{
    private static readonly PerGame<Action<bool>?> _appStateChanged = new();

    private readonly Nimbril.DelayCallManager _delayCallControllers = new();

    /// <summary>The app came to the foreground (true) or left it.</summary>
    public static event Action<bool> onAppStateChanged
    {
        add => _appStateChanged.Value += value;
        remove => _appStateChanged.Value -= value;
    }

    public static Nimbril.DelayCallHandle? DelayCall(float delay, Nimbril.Callback? callback)
        => Instance._delayCallControllers.DelayCall(delay, callback);

    public static Nimbril.DelayCallHandle? DelayCall<T>(float delay, Nimbril.Callback<T> callback, T value)
        => Instance._delayCallControllers.DelayCall(delay, callback, value);

    /// <summary>
    /// Uses the smallest delay the manager names, so the callback is left to an update instead of
    /// running inside this call.
    /// </summary>
    public static Nimbril.DelayCallHandle? ExecuteInUpdate(Nimbril.Callback? callback)
        => DelayCall(Nimbril.DelayCallManager.Epsilon, callback);

    public static void StopDelayCall(ref Nimbril.DelayCallHandle? call) => Nimbril.Manager.StopDelayCall(ref call);

    public static Routine RunRoutine(IEnumerator<Pause> steps) => Instance.StartRoutine(steps);

    public static void Quit() => Device.Quit();

    protected override void OnFrame() => _delayCallControllers.OnUpdate();

    /// <summary>
    /// The flag is turned round, because subscribers expect true for the foreground: paused = true
    /// reaches them as false.
    /// </summary>
    protected override void OnAppPaused(bool paused) => _appStateChanged.Value?.Invoke(!paused);
}
