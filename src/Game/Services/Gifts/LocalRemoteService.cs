using System;
using System.Collections.Generic;
using System.Text.Json;
using Engine;
using Nimbril;

namespace Harrowkin.Remote;

/// <summary>
/// Stands in for the server: what is for everybody comes with the game (assets/config/Gift.json for the key "Gift"), what
/// belongs to a player stays on this device.
/// </summary>
public sealed class LocalRemoteService : IRemoteService
{
    private const string Folder = "RemoteFiles";

    private static readonly JsonSerializerOptions _options = new()
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    public long ServerTimeStamp { get; set; }

    public void ReadFile(string fileName, Action<byte[]> onSuccess, Action<string> onFailure) => Game.Current.Post(() =>
    {
        if (SafeFile.Read(GetPath(fileName), static content => content) is { } content)
            onSuccess(content);
        else
            onFailure(NothingUnder(fileName));
    });

    public void UpdateRemoteFile(string fileName, byte[] content, Action<byte[]> onSuccess, Action<string> onFailure)
        => Game.Current.Post(() =>
        {
            if (SafeFile.Write(GetPath(fileName), content, out var error))
                onSuccess(content);
            else
                onFailure(error);
        });

    /// <summary>Escaped, so that no name leads out of the folder.</summary>
    private static string GetPath(string fileName) => FileHelper.GetPath($"{Folder}/{Uri.EscapeDataString(fileName)}.data");

    public void GetPlayerRemoteData<T>(string dataKey, Action<T> onSuccess, Action onKeyNotExists, Action<string> onFailure)
        => GetPlayerRemoteData(dataKey, text => Parse(text, onSuccess, onFailure), onKeyNotExists, onFailure);

    public void GetPlayerRemoteData(string dataKey, Action<string> onSuccess, Action onKeyNotExists, Action<string> onFailure)
        => Game.Current.Post(() =>
        {
            if (LocalPrefs.HasKey(PlayerKey(dataKey)))
                onSuccess(LocalPrefs.GetString(PlayerKey(dataKey)));
            else
                onKeyNotExists();
        });

    public void SetPlayerRemoteData(IReadOnlyDictionary<string, string> values, Action? onSuccess = null, Action<string>? onFailure = null)
    {
        foreach (var (dataKey, value) in values)
            LocalPrefs.SetString(PlayerKey(dataKey), value);
        Game.Current.Post(() => onSuccess?.Invoke());
    }

    private static string PlayerKey(string dataKey) => $"{dataKey}_{UserData.UserID}";

    public void GetRemoteConfigData<T>(string dataKey, Action<T> onSuccess, Action<string> onFailure)
        => GetRemoteConfigData(dataKey, text => Parse(text, onSuccess, onFailure), onFailure);

    public void GetRemoteConfigData(string dataKey, Action<string> onSuccess, Action<string> onFailure) => Game.Current.Post(() =>
    {
        if (ReadConfig(dataKey) is { } text)
            onSuccess(text);
        else
            onFailure(NothingUnder(dataKey));
    });

    internal static bool HasConfig<T>(string dataKey) => ReadConfig(dataKey) is { } text && TryParse<T>(text, out _, out _);

    private static string? ReadConfig(string dataKey) => Game.Current.Host.Assets.ReadText($"config/{dataKey}.json");

    private static string NothingUnder(string name) => $"There is nothing under \"{name}\".";

    public void GetServerTime() => ServerTimeStamp = (long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public void UserLogin(Action<string> callback) => Game.Current.Post(() => callback(UserData.UserID));

    public T? JsonDeserialize<T>(string json) => JsonSerializer.Deserialize<T>(json, _options);

    public string JsonSerialize<T>(T value) => JsonSerializer.Serialize(value, _options);

    private static void Parse<T>(string text, Action<T> onSuccess, Action<string> onFailure)
    {
        if (TryParse<T>(text, out var data, out var error))
            onSuccess(data);
        else
            onFailure(error);
    }

    private static bool TryParse<T>(string text, out T data, out string error)
    {
        try
        {
            (data, error) = (JsonSerializer.Deserialize<T>(text, _options)!, "The value is null.");
            return data is not null;
        }
        catch (JsonException fault)
        {
            (data, error) = (default!, fault.Message);
            return false;
        }
    }
}
