using System;
using Engine;
using Pellwright.Server;

namespace Nimbril;

/// <content>The device, its network and what the player does with it.</content>
public static partial class Helper
{
    private static readonly PerGame<DeviceInfo?> _deviceInfo = new();
    private static readonly PerGame<bool?> _isTablet = new();

    public static string DeviceID => Device.Id;

    public static DeviceInfo DeviceInfo => _deviceInfo.Value ??= new DeviceInfo(DeviceID, PellwrightServer.PlatformName);

    /// <summary>Always true, so that nothing is refused beforehand. <see cref="InternetChecker"/> has the real answer.</summary>
    public static bool IsOnline() => true;

    /// <summary>Asks the network now.</summary>
    public static void CheckInternetConnection(Action<bool> callback, int timeout = -1) => InternetChecker.Probe(callback, timeout);

    /// <summary>Sets the game's clock by the network too, before it calls back.</summary>
    public static void CheckInternetConnection2(Action<bool> callback, int timeout = -1)
        => InternetChecker.Probe(hasConnection => TimeHelper.UpdateGlobalTime(() => callback(hasConnection)), timeout);

    /// <summary>No computer has one.</summary>
    public static bool HasVibrator() => false;

    /// <summary>For devices that can, and players who want it.</summary>
    public static void Vibrate(VibrateType vibrateType = VibrateType.Pop)
    {
        if (GamePrefs.VibrationEnabled && HasVibrator())
            Log.Debug($"Vibration: {vibrateType}");
    }

    public static bool IsTouchPressed() => Input.Touch is { Phase: TouchPhase.Began };
}
