using System;
using System.Collections.Generic;

namespace Pellwright.Server;

/// <summary>Keeps the values of every user as texts by key. It answers each request exactly once.</summary>
public interface IUserDataServer
{
    string? UserID { get; }

    void Login(Action callback);

    /// <param name="keys">A JSON list; empty for all.</param>
    void Get(string userID, string keys, Action<Dictionary<string, string>?, ErrorCode> callback);

    /// <summary>Stores the listed keys, all or none.</summary>
    void Set(string userID, Dictionary<string, string> keyValues, List<string> keys, Action<ErrorCode> callback);

    void Remove(string userID, List<string> keys, Action<ErrorCode> callback);

    // Of rankings nobody is told whether they arrived.

    void UpdateSagaRanking(string userID, int maxLevel, int totalStars)
    {
    }

    void UpdateTournamentRanking(string userID, int points)
    {
    }
}

/// <summary>Stands where there is no game server: nobody is signed in, and the game plays on without one.</summary>
public sealed class NoServer : IUserDataServer
{
    public string? UserID => null;

    public void Login(Action callback) => callback();

    public void Get(string userID, string keys, Action<Dictionary<string, string>?, ErrorCode> callback)
        => callback(null, ErrorCode.NoInternetConnection);

    public void Set(string userID, Dictionary<string, string> keyValues, List<string> keys, Action<ErrorCode> callback)
        => callback(ErrorCode.NoInternetConnection);

    public void Remove(string userID, List<string> keys, Action<ErrorCode> callback) => callback(ErrorCode.NoInternetConnection);
}
