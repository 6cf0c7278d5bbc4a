using System.Collections.Generic;
using System.Text.Json;
using Nimbril;

namespace Pellwright.Server;

/// <content>The texts that the server keeps for each user.</content>
public sealed partial class PellwrightServer
{
    private static JsonText AllKeys => new(ExtensionMethods.EmptyArray);

    public void GetValue(string? userID, string? key, GetCallback<string>? callback)
        => GetValue(ForKey(GetURL(PathType.GetValue), userID, key), callback);

    public void GetValue(string url, string? userID, string? key, GetCallback<string>? callback)
        => GetValue(ForKey(url + GetPath(PathType.GetValue), userID, key), callback);

    private void GetValue(Request request, GetCallback<string>? callback)
        => Send(request, (text, error) => callback?.Invoke(text is null ? null : ReadPlainValue(text), AllowMissingKey(error)));

    public void GetBool(string? userID, string? key, GetCallback<bool>? callback, bool defaultValue = false)
        => GetValue(userID, key, (text, error) => callback?.Invoke(text.ToBool(defaultValue), error));

    public void GetString(string? userID, string? key, GetCallback<string>? callback, string defaultValue = "")
        => Send(ForKey(GetURL(PathType.GetValue), userID, key),
            (text, error) => callback?.Invoke(error.IsNone() ? text : defaultValue, AllowMissingKey(error)));

    private static ErrorCode AllowMissingKey(ErrorCode error) => error == ErrorCode.KeyNotFound ? ErrorCode.None : error;

    public void GetValues(string? userID, string? keys, GetDictionaryCallback<string>? callback)
        => GetMap(ForKeys(GetURL(PathType.GetValues), userID, AsList(keys)).Needs(keys, ErrorCode.KeysRequired), callback);

    public void GetValues(string? userID, List<string>? keys, GetDictionaryCallback<string>? callback)
        => GetMap(ForKeys(GetURL(PathType.GetValues), userID, JsonHelper.Join(keys)).Needs(keys, ErrorCode.KeysRequired), callback);

    public void GetValues(string? userID, GetDictionaryCallback<string>? callback) => GetValues(userID, callback, DefaultTimeout);

    /// <summary>All of them. That there are none is no error, though a server may call it one.</summary>
    /// <param name="timeout">In seconds; 0 for none.</param>
    public void GetValues(string? userID, GetDictionaryCallback<string>? callback, int timeout)
        => GetMap(ForKeys(GetURL(PathType.GetValues), userID, AllKeys) with { Timeout = timeout }, (values, error) =>
        {
            var hasNone = error is ErrorCode.KeyNotFound or ErrorCode.ValueNotFound;
            callback?.Invoke(hasNone ? [] : values, hasNone ? ErrorCode.None : error);
        });

    public void GetValuesFromURL(string url, string? userID, GetDictionaryCallback<string>? callback)
        => GetMap(ForKeys(url + GetPath(PathType.GetValues), userID, AllKeys), callback);

    /// <summary>A server may write a map without members as an empty list, or as null.</summary>
    private void GetMap(Request request, GetDictionaryCallback<string>? callback)
        => SendGetRequest(request, static text => text is "[]" or "null" ? [] : text.ToJsonNode().ToDictionary(),
            (values, error) => callback?.Invoke(values, error));

    public void GetValues(List<string>? userIDs, string? key, GetDictionaryCallback<string>? callback)
        => GetValuesByKey(userIDs.IsNullOrEmpty() ? null : userIDs.ToArrayJson(), key, callback);

    public void GetValuesByKey(string? userIDs, string? key, GetDictionaryCallback<string>? callback)
    {
        var request = To(PathType.GetValuesByUserIDs, JsonHelper.Join(ParamKeys.UserIDs, AsList(userIDs), ParamKeys.Key, key))
            .Needs(userIDs, ErrorCode.UserIDsRequired).Needs(key, ErrorCode.KeyRequired);
        SendGetRequest(request, Read, (values, error) => callback?.Invoke(values, error));

        Dictionary<string, string> Read(string text)
        {
            var values = new Dictionary<string, string>();
            text.SplitJsons(item => values[item.GetString(ParamKeys.ID)] = item.GetString(key!));
            return values;
        }
    }

    public void GetValues(List<string>? userIDs, string key1, string key2, GetDictionaryCallback<Dictionary<string, string>>? callback)
        => GetValues(userIDs, [key1, key2], callback);

    /// <summary>By user id, then by key. When some keys could not be read, the others come with the last error.</summary>
    public void GetValues(List<string>? userIDs, List<string>? keys, GetDictionaryCallback<Dictionary<string, string>>? callback)
    {
        if (userIDs.IsNullOrEmpty() || keys.IsNullOrEmpty())
        {
            callback?.Invoke(null, userIDs.IsNullOrEmpty() ? ErrorCode.UserIDsRequired : ErrorCode.KeysRequired);
            return;
        }
        var users = new Dictionary<string, Dictionary<string, string>>();
        var (waiting, result) = (keys.Count, ErrorCode.None);
        keys.ForEach(key => GetValues(userIDs, key, (values, error) =>
        {
            result = error.IsNone() ? result : error;
            foreach (var (userID, value) in values ?? [])
            {
                users.TryAdd(userID, []);
                users[userID][key] = value;
            }
            if (--waiting == 0)
                callback?.Invoke(users, result);
        }));
    }

    public void SetValue(string? userID, string? key, string? value, SetCallback? callback)
        => SetValueAt(GetURL(PathType.SetValue), userID, key, value, callback);

    public void SetValue(string url, string? userID, string? key, string? value, SetCallback? callback)
        => SetValueAt(url + GetPath(PathType.SetValue), userID, key, value, callback);

    private void SetValueAt(string url, string? userID, string? key, string? value, SetCallback? callback)
        => Set(new Request(url, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.Key, key, ParamKeys.Value, value))
            .NeedsUser(userID).Needs(key, ErrorCode.KeyRequired), callback);

    public void SetValues(string? userID, Dictionary<string, string>? keyValues, List<string>? keys, SetCallback? callback)
        => Set(ForValues(userID, JsonHelper.Join(keyValues ?? [], keys ?? []))
            .Needs(keyValues, ErrorCode.KeyValuesRequired).Needs(keys, ErrorCode.KeysRequired), callback);

    public void SetValues(string? userID, Dictionary<string, string>? keyValues, SetCallback? callback)
        => Set(ForValues(userID, ToJson(keyValues)).Needs(keyValues, ErrorCode.KeyValuesRequired), callback);

    private void Set(Request request, SetCallback? callback) => SendPostRequest(request, error => callback?.Invoke(error));

    public void DeleteKey(string? userID, string? key, DeleteCallback? callback)
        => SendPostRequest(ForKey(GetURL(PathType.DeleteKey), userID, key), error => callback?.Invoke(error));

    public void DeleteKeys(string? userID, List<string>? keys, DeleteCallback? callback)
        => SendPostRequest(ForKeys(GetURL(PathType.DeleteKeys), userID, JsonHelper.Join(keys)).Needs(keys, ErrorCode.KeysRequired),
            error => callback?.Invoke(error));

    public void DeleteAllKeys(string? userID, DeleteCallback? callback)
        => SendPostRequest(ForUser(PathType.DeleteAllKeys, userID), error => callback?.Invoke(error));

    private static Request ForKey(string url, string? userID, string? key)
        => new Request(url, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.Key, key))
            .NeedsUser(userID).Needs(key, ErrorCode.KeyRequired);

    private static Request ForKeys(string url, string? userID, JsonText keys)
        => new Request(url, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.Keys, keys)).NeedsUser(userID);

    private Request ForValues(string? userID, JsonText keyValues)
        => To(PathType.SetValues, JsonHelper.Join(ParamKeys.UserID, userID, ParamKeys.KeyValues, keyValues)).NeedsUser(userID);

    private static JsonText ToJson(Dictionary<string, string>? keyValues) => JsonHelper.Join(keyValues ?? []);

    /// <summary>Only a whole JSON list goes into the body as it is: anything else could add members to it.</summary>
    private static JsonText AsList(string? text)
        => text.TryParseJson(out var node) && node.ValueKind == JsonValueKind.Array ? new JsonText(text) : JsonHelper.GetJson(text);
}
