using System;

namespace Harrowkin.Remote;

/// <summary>
/// Data that the operators keep on a server: for everybody, and for each player. Each reading calls back once, on the
/// game's thread.
/// </summary>
public interface IRemoteService
{
    void GetRemoteConfigData<T>(string dataKey, Action<T> onSuccess, Action<string> onFailure);

    void GetPlayerRemoteData(string dataKey, Action<string> onSuccess, Action onKeyNotExists, Action<string> onFailure);

    void SetPlayerRemoteData(string dataKey, string value);
}
