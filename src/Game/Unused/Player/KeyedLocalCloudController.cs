/*
 * Writes each key straight to a local preference and reads it back from there on demand, while a
 * set in memory remembers which keys are in use. Load therefore only fills that set, and Save only
 * flushes preferences that are already written.
 */
using System;
using System.Collections.Generic;
using Engine;
using Nimbril.SavedGame;
using Pellwright.Server;
using static Nimbril.LocalCloudAccount;

namespace Nimbril;

/// <summary>A copy on this device, a preference for each key. The game uses the server's instead.</summary>
public sealed class KeyedLocalCloudController : KeyedCloudController
{
    private readonly LocalCloudAccount _account = new();
    private HashSet<string> _keys = [];

    /// <summary>Those of the groups that were loaded, and those added since.</summary>
    public IReadOnlySet<string> Keys => _keys;

    public override string UserID => _account.UserID;

    public override bool Authenticated => UserID.Length > 0;

    // Preferences can't be listed.
    public override bool Empty => false;

    public override int KeyCount => -1;

    public override void Authenticate(AuthenticateCallback callback, float timeout) => _account.Authenticate(callback);

    public override bool HasKey(string key) => LocalPrefs.HasKey(ToPreference(key));

    public override string? GetString(string key, string? defaultValue = "")
        => HasKey(key) ? LocalPrefs.GetString(ToPreference(key)) : defaultValue;

    public override void SetString(string key, string? value)
    {
        // Null is stored as an empty text. The key exists from then on, so GetString no longer
        // gives its default.
        LocalPrefs.SetString(ToPreference(key), value ?? "");
        _keys.Add(key);
        OnChanged(key);
    }

    public override bool RemoveKey(string key)
    {
        // Leaves the set even when no preference exists, but only a preference really deleted is
        // reported as a change.
        _keys.Remove(key);
        if (!HasKey(key))
            return false;
        LocalPrefs.DeleteKey(ToPreference(key));
        OnChanged(key);
        return true;
    }

    protected override void Load(GroupFlags groupFlags, Action<ErrorCode> callback)
    {
        // Replaces the set, so keys added earlier outside these groups are forgotten, though their
        // preferences stay.
        _keys = [.. UserData.GetKeys(groupFlags)];
        callback(ErrorCode.None);
    }

    protected override void Save(int minDirtyPoints, Action<bool, ErrorCode> callback)
    {
        // Below the minimum nothing is flushed, and the callback gets false without an error.
        var isDue = DirtyPoints >= minDirtyPoints;
        callback(isDue, !isDue || Preferences.Save() ? ErrorCode.None : ErrorCode.Unknown);
    }
}
