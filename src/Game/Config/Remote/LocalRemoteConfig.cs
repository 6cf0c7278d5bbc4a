using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Engine;

namespace Nimbril;

/// <summary>
/// Stands in for the service: reads the values from the file that comes with the game and, over them, from a file of
/// the same name in the data folder. Besides plain values a file may hold dates and numbers that move with the calendar:
/// <c>{ "endOfDays": 14 }</c> is the last day of the running fortnight, <c>{ "countOfDays": 14 }</c> its number.
/// </summary>
public sealed class LocalRemoteConfig : IRemoteConfigService
{
    public const string Filename = "remote.json";

    /// <summary>A Monday, from which the periods are counted.</summary>
    private static readonly DateTime _firstDay = new(2024, 1, 1);

    private readonly Game _game = Game.Current;
    private readonly Dictionary<string, string> _fetched = [];
    private Dictionary<string, string> _active = [];
    private IReadOnlyDictionary<string, object> _defaults = new Dictionary<string, object>();

    public void SetDefaults(IReadOnlyDictionary<string, object> defaults) => _defaults = defaults;

    /// <summary>Fails when a file can't be read, as a service does that answers nonsense.</summary>
    public void Fetch(Action<bool> onFetched) => _game.Post(() => onFetched(TryRead()));

    public void Activate(Action<bool> onActivated)
    {
        _active = new Dictionary<string, string>(_fetched);
        _game.Post(() => onActivated(true));
    }

    public bool GetBool(string key) => GetString(key).ToLowerInvariant() is "1" or "true" or "yes" or "on";

    public long GetLong(string key) => GetString(key).ToLong();

    public string GetString(string key)
        => _active.GetValueOrDefault(key) ?? (_defaults.TryGetValue(key, out var value) ? JsonHelper.PlainText(value) : "");

    private bool TryRead()
    {
        _fetched.Clear();
        try
        {
            Add(_game.Host.Assets.ReadText("config/" + Filename));
            var path = FileHelper.GetPath(Filename);
            if (File.Exists(path))
                Add(File.ReadAllText(path));
            return true;
        }
        catch (Exception fault) when (fault is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The remote values can't be read: {fault.Message}");
            return false;
        }
    }

    private void Add(string? json)
    {
        if (json is null)
            return;
        using var document = JsonDocument.Parse(json, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
        foreach (var item in document.RootElement.EnumerateObject())
            _fetched[item.Name] = ToText(item.Value);
    }

    private static string ToText(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.True => "1",
        JsonValueKind.False => "0",
        JsonValueKind.Array => string.Join(',', value.EnumerateArray().Select(ToText)),
        JsonValueKind.Object => Moving(value.EnumerateObject().First()),
        _ => value.GetRawText(),
    };

    private static string Moving(JsonProperty period)
    {
        var days = period.Value.GetInt32();
        var count = (TimeHelper.Today - _firstDay).Days / days + 1;
        return period.Name switch
        {
            "countOfDays" => JsonHelper.Serialize(count),
            "endOfDays" => _firstDay.AddDays(count * days).ToStringDDMMYYYY(),
            _ => throw new JsonException($"\"{period.Name}\" is no kind of value"),
        };
    }
}
