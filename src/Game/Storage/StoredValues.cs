using System;

namespace Nimbril;

/// <summary>Typed values in a store of texts. A missing key, or a text of another kind, reads as the default.</summary>
public static class StoredValues
{
    public static bool GetBool(this IDictionary store, string key, bool defaultValue = false)
        => JsonHelper.Deserialize(store.GetString(key, null), defaultValue);

    public static int GetInt(this IDictionary store, string key, int defaultValue = 0)
        => JsonHelper.Deserialize(store.GetString(key, null), defaultValue);

    public static long GetLong(this IDictionary store, string key, long defaultValue = 0)
        => JsonHelper.Deserialize(store.GetString(key, null), defaultValue);

    public static float GetFloat(this IDictionary store, string key, float defaultValue = 0)
        => JsonHelper.Deserialize(store.GetString(key, null), defaultValue);

    public static DateTime? GetDateTime(this IDictionary store, string key, DateTime? defaultValue = null)
        => store.GetString(key, null).ToStoredDateTime2() ?? defaultValue;

    public static void SetBool(this IDictionary store, string key, bool value) => store.SetString(key, JsonHelper.Serialize(value));

    public static void SetInt(this IDictionary store, string key, int value) => store.SetString(key, JsonHelper.Serialize(value));

    public static void SetLong(this IDictionary store, string key, long value) => store.SetString(key, JsonHelper.Serialize(value));

    public static void SetFloat(this IDictionary store, string key, float value) => store.SetString(key, JsonHelper.Serialize(value));

    /// <summary>To the second; no date keeps the key with an empty text.</summary>
    public static void SetDateTime(this IDictionary store, string key, DateTime? value)
        => store.SetString(key, JsonHelper.Serialize(value));
}
