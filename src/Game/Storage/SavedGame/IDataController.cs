using System;

namespace Nimbril.SavedGame;

/// <summary>Stored values that are brought up to date: the body of a saved game, or the cloud's copy.</summary>
public interface IDataController
{
    bool IsLocal { get; }

    bool HasKey(string key);

    void RemoveKey(string key);

    int GetInt(string key, int defaultValue = 0);

    void SetInt(string key, int value);

    long GetLong(string key, long defaultValue = 0);

    void SetLong(string key, long value);

    float GetFloat(string key, float defaultValue = 0);

    void SetFloat(string key, float value);

    string GetString(string key, string defaultValue = "");

    void SetString(string key, string value);

    bool GetBool(string key, bool defaultValue = false) => GetInt(key, defaultValue.ToInt()) > 0;

    void SetBool(string key, bool value) => SetInt(key, value.ToInt());

    DateTime? GetDateTime(string key) => GetString(key).ToStoredDateTime();

    /// <summary>No date keeps the key with an empty text.</summary>
    void SetDateTime(string key, DateTime? value) => SetString(key, value.ToSaveString());
}
