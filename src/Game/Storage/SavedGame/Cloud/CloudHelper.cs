using System;
using Engine;

namespace Nimbril.SavedGame;

/// <summary>
/// The cloud of the older saved game. It is switched off: the game installs none, so that game stays on the device. What
/// goes to the game server goes through <see cref="CloudHelper2"/>.
/// </summary>
public static class CloudHelper
{
    public const int CloudInitSkipStart = 5;
    public const int CloudInitSkipStep = 10;
    public const string KeyCloudAuthenticateFailed = "ch1";
    public const string KeyCloudInitSkipMax = "ch2";
    public const string KeyCloudInitSkipCount = "ch3";

    private static readonly PerGame<ICloud?> _cloud = new();
    private static readonly PerGame<bool> _isLoading = new();
    private static readonly PerGame<bool> _isDirty = new();

    public static ICloud? Cloud { get => _cloud.Value; set => _cloud.Value = value; }

    public static bool CloudSupported => false;
    public static bool Enabled => false;
    public static bool CheckInit() => false;

    public static string UserID => Cloud?.UserID ?? "";
    public static bool Authenticated => Cloud?.Authenticated ?? false;
    public static bool Loaded => Cloud?.Loaded ?? false;

    private static ICloud Reading => Cloud ?? throw new InvalidOperationException("There is no cloud.");

    private static ICloud Writing
    {
        get
        {
            _isDirty.Value = true;
            return Reading;
        }
    }

    /// <summary>Fails at once, without asking any cloud.</summary>
    public static void Authenticate(AuthenticateCallback? callback, float timeout = -1)
        => callback?.Invoke(AuthenticateResult.Failed);

    /// <summary>Remembers between starts whether a cloud has refused to sign the player in.</summary>
    public static void RecordAuthentication(AuthenticateResult result)
    {
        if (result.IsSuccess())
        {
            LocalPrefs.DeleteKey(KeyCloudAuthenticateFailed);
            LocalPrefs.DeleteKey(KeyCloudInitSkipMax);
            LocalPrefs.DeleteKey(KeyCloudInitSkipCount);
        }
        else
        {
            LocalPrefs.SetBool(KeyCloudAuthenticateFailed, true);
            LocalPrefs.SetInt(KeyCloudInitSkipCount, 1);
        }
    }

    /// <summary>Fails at once while another load runs.</summary>
    public static void Load(Action<bool> completion)
    {
        if (Cloud is not { } cloud || _isLoading.Value)
        {
            completion(false);
            return;
        }
        _isLoading.Value = true;
        cloud.Load(isLoaded =>
        {
            _isLoading.Value = false;
            completion(isLoaded);
        });
    }

    /// <summary>Saves if something has changed. After a failure the next call tries again.</summary>
    public static void Save(Action? completion = null)
    {
        if (Cloud is not { } cloud || !_isDirty.Value)
        {
            completion?.Invoke();
            return;
        }
        // Cleared first: what changes while the save is under way goes with the next.
        _isDirty.Value = false;
        cloud.Save(isSaved =>
        {
            _isDirty.Value |= !isSaved;
            completion?.Invoke();
        });
    }

    public static bool HasKey(string key) => Reading.HasKey(key);
    public static void RemoveKey(string key) => Writing.RemoveKey(key);

    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue.ToInt()) > 0;
    public static void SetBool(string key, bool value) => SetInt(key, value.ToInt());

    public static int GetInt(string key, int defaultValue = 0) => Reading.GetInt(key, defaultValue);
    public static void SetInt(string key, int value) => Writing.SetInt(key, value);

    public static long GetLong(string key, long defaultValue = 0) => Reading.GetLong(key, defaultValue);
    public static void SetLong(string key, long value) => Writing.SetLong(key, value);

    public static float GetFloat(string key, float defaultValue = 0) => Reading.GetFloat(key, defaultValue);
    public static void SetFloat(string key, float value) => Writing.SetFloat(key, value);

    public static string GetString(string key, string defaultValue = "") => Reading.GetString(key, defaultValue);
    public static void SetString(string key, string value) => Writing.SetString(key, value);

    public static DateTime? GetDateTime(string key) => GetString(key).ToStoredDateTime();

    /// <summary>No date removes the key.</summary>
    public static void SetDateTime(string key, DateTime? value)
    {
        if (value is { } date)
            SetString(key, date.ToSaveString());
        else
            RemoveKey(key);
    }
}
