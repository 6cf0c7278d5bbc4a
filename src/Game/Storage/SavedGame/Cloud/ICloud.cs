using System;

namespace Nimbril.SavedGame;

/// <summary>A store of values by key, in which an account keeps a copy of the older saved game.</summary>
public interface ICloud
{
    string? UserID { get; }

    bool Authenticated { get; }

    bool Loaded { get; }

    void Init();

    /// <param name="timeout">In seconds; -1 for none.</param>
    void Authenticate(AuthenticateCallback? callback, float timeout);

    /// <summary>Loads the whole store, and calls back with whether it could.</summary>
    void Load(Action<bool> completion);

    void Save(Action<bool> completion);

    bool HasKey(string key);

    void RemoveKey(string key);

    void Clear();

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    long GetLong(string key, long defaultValue);

    void SetLong(string key, long value);

    float GetFloat(string key, float defaultValue);

    void SetFloat(string key, float value);

    string GetString(string key, string defaultValue);

    void SetString(string key, string value);
}
