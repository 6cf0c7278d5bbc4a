using System;
using System.Collections.Generic;
using Engine;

namespace Pellwright.Server;

/// <summary>The front of the game server. Every request is answered exactly once.</summary>
public static partial class ServerHelper
{
    private static readonly PerGame<IUserDataServer> _server = new(() => new NoServer());

    public static IUserDataServer Server
    {
        get => _server.Value;
        set => _server.Value = value;
    }

    /// <summary>None while nobody is signed in.</summary>
    public static string? UserID => Server.UserID;

    /// <summary>Signs in, once.</summary>
    public static void Init(Action callback)
    {
        if (string.IsNullOrEmpty(UserID))
            Server.Login(callback);
        else
            callback();
    }

    public static void GetUserData(string userID, Action<Dictionary<string, string>?, ErrorCode> callback)
        => GetUserData(userID, "", callback);

    /// <param name="keys">A JSON list; empty for all.</param>
    public static void GetUserData(string userID, string keys, Action<Dictionary<string, string>?, ErrorCode> callback)
    {
        if (userID.Length == 0)
            callback(null, ErrorCode.UserIDRequired);
        else
            Server.Get(userID, keys, callback);
    }

    public static void SetUserData(
        string userID, Dictionary<string, string> keyValues, List<string> keys, Action<ErrorCode> callback)
    {
        if (userID.Length == 0)
            callback(ErrorCode.UserIDRequired);
        else if (keyValues.Count == 0)
            callback(ErrorCode.KeyValuesRequired);
        else if (keys.Count == 0)
            callback(ErrorCode.KeysRequired);
        else
            Server.Set(userID, keyValues, keys, callback);
    }

    public static void SetUserData(string userID, string key, string value, Action<ErrorCode>? callback = null)
        => SetUserData(userID, new Dictionary<string, string> { [key] = value }, [key], callback ?? (_ => { }));

    public static void RemoveUserData(string userID, List<string> keys, Action<ErrorCode> callback)
    {
        if (userID.Length == 0)
            callback(ErrorCode.UserIDRequired);
        else if (keys.Count == 0)
            callback(ErrorCode.KeysRequired);
        else
            Server.Remove(userID, keys, callback);
    }
}
