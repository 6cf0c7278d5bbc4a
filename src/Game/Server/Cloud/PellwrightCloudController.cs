using System;
using System.Collections.Generic;
using Nimbril.SavedGame;
using Pellwright.Server;

namespace Nimbril;

/// <summary>The copy on the game server.</summary>
public sealed class PellwrightCloudController : KeyedCloudController
{
    private readonly List<string> _addedOrChangedKeys = [];
    private readonly List<string> _removedKeys = [];
    private Dictionary<string, string> _keyValues = [];
    private Action? _giveUp;

    public override string UserID => ServerHelper.UserID ?? "";

    public override bool Authenticated => UserID.Length > 0;

    public override bool Empty => _keyValues.Count == 0;

    public override int KeyCount => _keyValues.Count;

    public override TimeSpan ClockLead => ServerHelper.Server.ClockLead;

    /// <summary>Signs in once; the server's client has a time-out of its own.</summary>
    public override void Authenticate(AuthenticateCallback callback, float timeout)
        => ServerHelper.Init(() => callback(Authenticated ? AuthenticateResult.Success : AuthenticateResult.Failed));

    public override bool HasKey(string key) => _keyValues.ContainsKey(key);

    public override string? GetString(string key, string? defaultValue = "") => _keyValues.GetValueOrDefault(key) ?? defaultValue;

    public override void SetString(string key, string? value)
    {
        value ??= "";
        if (_keyValues.GetValueOrDefault(key) == value)
            return;
        _keyValues[key] = value;
        _removedKeys.Remove(key);
        if (!_addedOrChangedKeys.Contains(key))
            _addedOrChangedKeys.Add(key);
        OnChanged(key);
    }

    public override bool RemoveKey(string key)
    {
        if (!_keyValues.Remove(key))
            return false;
        _addedOrChangedKeys.Remove(key);
        _removedKeys.Add(key);
        OnChanged(key);
        return true;
    }

    public override void GiveUp() => _giveUp?.Invoke();

    protected override void Load(GroupFlags groupFlags, Action<ErrorCode> callback)
    {
        var isAnswered = false;
        _giveUp = () => OnLoaded(null, ErrorCode.RequestTimeout);
        if (groupFlags == GroupFlags.All)
            ServerHelper.GetUserData(UserID, OnLoaded);
        else
            ServerHelper.GetUserData(UserID, UserData.GetStringKeys(groupFlags), OnLoaded);

        void OnLoaded(Dictionary<string, string>? keyValues, ErrorCode error)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            _keyValues = keyValues ?? [];
            _addedOrChangedKeys.Clear();
            _removedKeys.Clear();
            callback(error);
        }
    }

    /// <summary>What fails to arrive is merged and sent again after the next load.</summary>
    protected override void Save(int minDirtyPoints, Action<bool, ErrorCode> callback)
    {
        var waiting = (_addedOrChangedKeys.Count > 0 ? 1 : 0) + (_removedKeys.Count > 0 ? 1 : 0);
        if (DirtyPoints < minDirtyPoints || waiting == 0)
        {
            callback(false, ErrorCode.None);
            return;
        }
        var result = ErrorCode.None;
        var hasRemoved = _removedKeys.Count > 0;
        _giveUp = () =>
        {
            waiting = Math.Min(waiting, 1);
            OnAnswer(ErrorCode.RequestTimeout);
        };
        if (_addedOrChangedKeys.Count > 0)
            ServerHelper.SetUserData(UserID, _keyValues, _addedOrChangedKeys, OnAnswer);
        if (hasRemoved)
            ServerHelper.RemoveUserData(UserID, _removedKeys, OnAnswer);

        void OnAnswer(ErrorCode error)
        {
            if (error != ErrorCode.None)
                result = error;
            if (--waiting == 0)
                callback(true, result);
        }
    }
}
