using System;
using System.Collections.Generic;

namespace Harrowkin.Remote;

/// <summary>
/// Files and data that the operators keep on a server: for everybody, and for each player. Each request calls back once, on the
/// game's thread. A value is a text; the typed forms read it as JSON.
/// </summary>
public interface IRemoteService
{
    /// <summary>What <see cref="GetServerTime"/> heard last, in seconds since 1970; 0 before.</summary>
    long ServerTimeStamp { get; set; }

    void ReadFile(string fileName, Action<byte[]> onSuccess, Action<string> onFailure);

    void UpdateRemoteFile(string fileName, byte[] content, Action<byte[]> onSuccess, Action<string> onFailure);

    void GetPlayerRemoteData<T>(string dataKey, Action<T> onSuccess, Action onKeyNotExists, Action<string> onFailure);

    void GetPlayerRemoteData(string dataKey, Action<string> onSuccess, Action onKeyNotExists, Action<string> onFailure);

    void GetPlayerRemoteData(string dataKey, Action<object> onSuccess, Action onKeyNotExists, Action<string> onFailure)
        => GetPlayerRemoteData<object>(dataKey, onSuccess, onKeyNotExists, onFailure);

    void SetPlayerRemoteData(string dataKey, string value, Action? onSuccess = null, Action<string>? onFailure = null)
        => SetPlayerRemoteData(new Dictionary<string, string> { [dataKey] = value }, onSuccess, onFailure);

    void SetPlayerRemoteData(IReadOnlyDictionary<string, string> values, Action? onSuccess = null, Action<string>? onFailure = null);

    void GetRemoteConfigData<T>(string dataKey, Action<T> onSuccess, Action<string> onFailure);

    void GetRemoteConfigData(string dataKey, Action<string> onSuccess, Action<string> onFailure);

    void GetRemoteConfigData(string dataKey, Action<object> onSuccess, Action<string> onFailure)
        => GetRemoteConfigData<object>(dataKey, onSuccess, onFailure);

    void GetServerTime();

    /// <param name="callback">Gets the player's id.</param>
    void UserLogin(Action<string> callback);

    T? JsonDeserialize<T>(string json);

    string JsonSerialize<T>(T value);
}
