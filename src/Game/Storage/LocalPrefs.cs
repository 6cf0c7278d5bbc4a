using System;
using Engine;

namespace Nimbril;

/// <summary>Values that stay on this device and never go to the game server.</summary>
public static partial class LocalPrefs
{
    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key) => Preferences.Delete(key);

    public static void ClearAll() => Preferences.DeleteAll();

    public static bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue ? 1 : 0) > 0;

    public static void SetBool(string key, bool value) => SetInt(key, value ? 1 : 0);

    public static int GetInt(string key, int defaultValue = 0) => Preferences.GetInt(key, defaultValue);

    public static void SetInt(string key, int value) => Preferences.Set(key, value);

    public static long GetLong(string key, long defaultValue = 0) => GetString(key).ToLong(defaultValue);

    public static void SetLong(string key, long value) => SetString(key, JsonHelper.Serialize(value));

    public static float GetFloat(string key, float defaultValue = 0) => Preferences.GetFloat(key, defaultValue);

    public static void SetFloat(string key, float value) => Preferences.Set(key, value);

    public static string GetString(string key, string defaultValue = "") => Preferences.GetText(key, defaultValue);

    public static void SetString(string key, string value) => Preferences.Set(key, value);

    /// <summary>Null also for a stored text that is no date.</summary>
    public static DateTime? GetDateTime(string key) => GetString(key).ToStoredDateTime();

    public static DateTime GetDateTimeOrCurrentTime(string key) => GetDateTime(key) ?? TimeHelper.CurrentDateTime;

    /// <summary>No date deletes the key.</summary>
    public static void SetDateTime(string key, DateTime? value)
    {
        if (value is { } date)
            SetString(key, date.ToSaveString());
        else
            DeleteKey(key);
    }
}
