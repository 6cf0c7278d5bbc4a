using System;
using Engine;

namespace Nimbril.SavedGame;

/// <summary>A cloud that never leaves the device: its values lie among the preferences.</summary>
public class DefaultCloud : ICloud
{
    public virtual string? UserID => null;

    public bool Authenticated => true;

    public bool Loaded => true;

    public void Init() { }

    public void Clear() { }

    public void Authenticate(AuthenticateCallback? callback, float timeout) => callback?.Invoke(AuthenticateResult.Success);

    public virtual void Load(Action<bool> completion) => completion(true);

    public virtual void Save(Action<bool> completion) => completion(Preferences.Save());

    public bool HasKey(string key) => LocalPrefs.HasKey(key);
    public void RemoveKey(string key) => LocalPrefs.DeleteKey(key);

    public int GetInt(string key, int defaultValue) => LocalPrefs.GetInt(key, defaultValue);
    public void SetInt(string key, int value) => LocalPrefs.SetInt(key, value);

    public long GetLong(string key, long defaultValue) => LocalPrefs.GetLong(key, defaultValue);
    public void SetLong(string key, long value) => LocalPrefs.SetLong(key, value);

    public float GetFloat(string key, float defaultValue) => LocalPrefs.GetFloat(key, defaultValue);
    public void SetFloat(string key, float value) => LocalPrefs.SetFloat(key, value);

    public string GetString(string key, string defaultValue) => LocalPrefs.GetString(key, defaultValue);
    public void SetString(string key, string value) => LocalPrefs.SetString(key, value);
}
