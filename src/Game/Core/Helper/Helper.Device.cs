using System;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <content>The device, its network and what the player does with it.</content>
public static partial class Helper
{
    /// <summary>From corner to corner, in inches.</summary>
    private const float SmallestTablet = 6.5f;

    private const float DoubleTouchSeconds = 0.5f;
    private const float ForgottenTouchSeconds = 5;

    private static readonly PerGame<DeviceInfo?> _deviceInfo = new();
    private static readonly PerGame<bool?> _isTablet = new();

    public static string DeviceID => Device.Id;

    public static string DeviceID2 => DeviceID;

    public static DeviceInfo DeviceInfo => _deviceInfo.Value ??= new DeviceInfo(DeviceID, PellwrightServer.PlatformName);

    /// <summary>Whether the screen was a large one when somebody first asked.</summary>
    public static bool IsTablet()
    {
        LazyInit();
        return _isTablet.Value!.Value;
    }

    public static void LazyInit() => _isTablet.Value ??= float.Hypot(Screen.Width, Screen.Height) / Device.DotsPerInch > SmallestTablet;

    public static bool IsMainThread() => true;

    /// <summary>Always true, so that nothing is refused beforehand. <see cref="InternetChecker"/> has the real answer.</summary>
    public static bool IsOnline() => true;

    public static bool IsEditorSimulator() => false;

    /// <summary>Asks the network now.</summary>
    public static void CheckInternetConnection(Action<bool> callback, int timeout = -1) => InternetChecker.Probe(callback, timeout);

    /// <summary>Sets the game's clock by the network too, before it calls back.</summary>
    public static void CheckInternetConnection2(Action<bool> callback, int timeout = -1)
        => InternetChecker.Probe(hasConnection => TimeHelper.UpdateGlobalTime(() => callback(hasConnection)), timeout);

    public static void QuitApp() => Device.Quit();

    public static void ReloadScene() => TransitionManager.ReloadScene();

    /// <summary>No computer has one.</summary>
    public static bool HasVibrator() => false;

    /// <summary>For devices that can, and players who want it.</summary>
    public static void Vibrate(VibrateType vibrateType = VibrateType.Pop)
    {
        if (GamePrefs.VibrationEnabled && HasVibrator())
            Log.Debug($"Vibration: {vibrateType}");
    }

    public static bool IsTouchPressed() => Input.Touch is { Phase: TouchPhase.Began };

    /// <summary>Whether this touch and the one before are a double touch.</summary>
    /// <param name="lastTime">The caller keeps it for the next time; below 0 at first.</param>
    public static bool CheckDoubleTouch(ref float lastTime)
    {
        var pause = Clock.Time - lastTime;
        var isFirst = lastTime < 0 || pause > ForgottenTouchSeconds;
        lastTime = isFirst ? Clock.Time : -1;
        return !isFirst && pause < DoubleTouchSeconds;
    }
}
