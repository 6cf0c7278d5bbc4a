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
/// <c>"plusDays": -3</c> beside the first moves that date. <c>{ "byDate": { "15/10": "a", "06/11": "" } }</c> is, in every year, the
/// value of the last day that has come.
/// </summary>
public sealed class LocalRemoteConfig : IRemoteConfigService
{
    public const string Filename = "remote.json";

    private const int LongestPeriod = 36500;

    /// <summary>A Monday, from which the periods are counted.</summary>
    internal static DateTime FirstDay => new(2024, 1, 1);

    private readonly Dictionary<string, string> _fetched = [];
    private Dictionary<string, string> _active = [];
    private IReadOnlyDictionary<string, object> _defaults = new Dictionary<string, object>();

    public void SetDefaults(IReadOnlyDictionary<string, object> defaults) => _defaults = defaults;

    /// <summary>Fails when the game's own file is broken. A broken one in the data folder is only logged and ignored.</summary>
    public void Fetch(Action<bool> onFetched) => onFetched(TryRead());

    public void Activate(Action onActivated)
    {
        _active = new Dictionary<string, string>(_fetched);
        onActivated();
    }

    public bool GetBool(string key) => GetString(key).ToLowerInvariant() is "1" or "true" or "yes" or "on";

    public long GetLong(string key) => GetString(key).ToLong();

    public string GetString(string key)
        => _active.GetValueOrDefault(key) ?? (_defaults.TryGetValue(key, out var value) ? JsonHelper.PlainText(value) : "");

    private bool TryRead()
    {
        _fetched.Clear();
        if (!TryAdd("config/" + Filename, Game.Current.Host.Assets.ReadText))
            return false;
        TryAdd(FileHelper.GetPath(Filename), static path => File.Exists(path) ? File.ReadAllText(path) : null);
        return true;
    }

    /// <summary>Adds the values of the file: none if it is broken, else all but those that can't be read.</summary>
    private bool TryAdd(string path, Func<string, string?> read)
    {
        try
        {
            using var document = JsonDocument.Parse(read(path) ?? "{}", new() { CommentHandling = JsonCommentHandling.Skip });
            if (document.RootElement.ValueKind != JsonValueKind.Object)
                throw new JsonException("It is no object of names and values.");
            foreach (var (name, text) in document.RootElement.EnumerateObject().Select(item => (item.Name, ToText(item.Value))).ToList())
            {
                if (RemoteConfig.CanRead(name, text))
                    _fetched[name] = text;
                else
                    Log.Error($"\"{name}\" in {path} is ignored: there is no such value, or it can't be \"{text}\".");
            }
            return true;
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} is ignored: {fault.Message}");
            return false;
        }
    }

    private static string ToText(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.True => "1",
        JsonValueKind.False => "0",
        JsonValueKind.Null => "",
        JsonValueKind.Array => string.Join(',', value.EnumerateArray().Select(ToText)),
        JsonValueKind.Object => value.EnumerateObject().ToList() switch
        {
            [{ Name: "byDate" } calendar] => ByDate(calendar.Value),
            [var period] => Moving(period, plusDays: 0),
            [{ Name: "endOfDays" } period, { Name: "plusDays" } shift] => Moving(period, ToDays(shift, -LongestPeriod)),
            _ => throw new JsonException($"{value} is no value."),
        },
        _ => value.GetRawText(),
    };

    private static string ByDate(JsonElement calendar)
    {
        var values = calendar.EnumerateObject().Select(static item => (From: ToDayOfYear(item.Name), Text: ToText(item.Value))).ToList();
        if (values.Count == 0)
            throw new JsonException("\"byDate\" names no day.");
        var today = (TimeHelper.Today.Month, TimeHelper.Today.Day);
        // Before the year's first day the last one of the year before still holds.
        return values.MaxBy(value => (value.From.CompareTo(today) <= 0, value.From)).Text;
    }

    /// <summary>Read in a leap year, which has all days.</summary>
    private static (int Month, int Day) ToDayOfYear(string text)
        => DateOnly.TryParseExact(text + "/2024", "dd/MM/yyyy", out var day)
            ? (day.Month, day.Day)
            : throw new JsonException($"\"{text}\" is no day and month.");

    private static int ToDays(JsonProperty number, int least)
        => number.Value.ValueKind == JsonValueKind.Number && number.Value.TryGetInt32(out var days)
            && days >= least && days <= LongestPeriod
            ? days
            : throw new JsonException($"{number} is no number of days.");

    private static string Moving(JsonProperty period, int plusDays)
    {
        var days = ToDays(period, 1);
        var count = (TimeHelper.Today - FirstDay).Days / days + 1;
        return period.Name switch
        {
            "countOfDays" => JsonHelper.Serialize(count),
            "endOfDays" => FirstDay.AddDays(count * days + plusDays).ToStringDDMMYYYY(),
            _ => throw new JsonException($"\"{period.Name}\" is no kind of value"),
        };
    }
}
