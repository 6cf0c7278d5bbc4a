using System.Collections.Generic;
using Engine;

namespace Pellwright.Server;

/// <summary>The front of the game server: it knows who is logged in. Every request is answered exactly once.</summary>
public static partial class ServerHelper
{
    private static readonly PerGame<IServer> _server = new(static () => PellwrightServer.Instance);

    public static IServer Server
    {
        get => _server.Value;
        internal set => _server.Value = value;
    }

    public static void GetUserData(string? userID, GetDictionaryCallback<string>? callback) => Server.GetValues(userID, callback);

    /// <param name="keys">A JSON list; empty for all.</param>
    public static void GetUserData(string? userID, string? keys, GetDictionaryCallback<string>? callback)
    {
        if (string.IsNullOrEmpty(keys))
        {
            GetUserData(userID, callback);
            return;
        }
        Server.GetValues(userID, keys, (values, error) =>
        {
            // Not every key has a value. A server that calls this an error is asked for all that there is.
            if (error is ErrorCode.KeyNotFound or ErrorCode.ValueNotFound)
                GetUserData(userID, callback);
            else
                callback?.Invoke(values, error);
        });
    }

    /// <param name="keys">Empty for all.</param>
    public static void GetUserData(string? userID, List<string>? keys, GetDictionaryCallback<string>? callback)
        => GetUserData(userID, keys.ToArrayJson(), callback);

    public static void SetUserData(string? userID, string key, string value, SetCallback? callback = null)
        => Server.SetValue(userID, key, value, callback);

    /// <summary>Stores only the listed keys.</summary>
    public static void SetUserData(string? userID, Dictionary<string, string> keyValues, List<string> keys, SetCallback? callback)
        => Server.SetValues(userID, keyValues, keys, callback);

    public static void SetUserData(string? userID, Dictionary<string, string> keyValues, SetCallback? callback)
        => Server.SetValues(userID, keyValues, callback);

    public static void RemoveUserData(string? userID, List<string> keys, DeleteCallback? callback)
        => Server.DeleteKeys(userID, keys, callback);

    public static void ClearUserData(string? userID, DeleteCallback? callback) => Server.DeleteAllKeys(userID, callback);
}
