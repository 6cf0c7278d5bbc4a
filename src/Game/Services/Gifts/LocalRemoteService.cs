using System;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using Nimbril;

namespace Harrowkin.Remote;

/// <summary>
/// Stands in for the server: what is for everybody comes with the game (assets/config/Gift.json for the key "Gift"), what
/// belongs to a player stays on this device.
/// </summary>
public sealed class LocalRemoteService : IRemoteService
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Converters = { new JsonStringEnumConverter() },
    };

    public void GetRemoteConfigData<T>(string dataKey, Action<T> onSuccess, Action<string> onFailure)
        => Game.Current.Post(() =>
        {
            if (TryRead<T>(dataKey, out var data, out var error))
                onSuccess(data);
            else
                onFailure(error);
        });

    internal static bool TryRead<T>(string dataKey, out T data, out string error)
    {
        (data, error) = (default!, $"There is nothing under \"{dataKey}\".");
        try
        {
            if (Game.Current.Host.Assets.ReadText($"config/{dataKey}.json") is { } text)
                data = JsonSerializer.Deserialize<T>(text, _options)!;
        }
        catch (JsonException fault)
        {
            error = fault.Message;
        }
        return data is not null;
    }

    public void GetPlayerRemoteData(string dataKey, Action<string> onSuccess, Action onKeyNotExists, Action<string> onFailure)
        => Game.Current.Post(() =>
        {
            if (LocalPrefs.HasKey(PlayerKey(dataKey)))
                onSuccess(LocalPrefs.GetString(PlayerKey(dataKey)));
            else
                onKeyNotExists();
        });

    public void SetPlayerRemoteData(string dataKey, string value) => LocalPrefs.SetString(PlayerKey(dataKey), value);

    private static string PlayerKey(string dataKey) => $"{dataKey}_{UserData.UserID}";
}
