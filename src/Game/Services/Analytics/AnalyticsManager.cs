using System;
using System.Collections.Generic;
using Pellwright.Server;

namespace Nimbril;

/// <summary>
/// Reports what happens in the game, with one call for each event. An event goes to the analytics service, the attribution
/// service and the game server, each behind its own switch.
/// </summary>
public static partial class AnalyticsManager
{
    public static bool PellwrightLogEventEnabled => RemoteConfig.PellwrightLogEventEnabled;

    public static bool AnalyticsServiceLogEventEnabled => true;

    public static bool AttributionLogEventEnabled => false;

    /// <summary>The same dictionary for all events, emptied at each request: send it before you ask for it again.</summary>
    public static Dictionary<string, object?> SharedDict => Shares.DictStringObject;

    /// <summary>Begins an event for the game server. Null while that is switched off, so that "?." skips all the rest.</summary>
    private static Dictionary<string, object?>? ServerEvent => PellwrightLogEventEnabled ? SharedDict : null;

    /// <summary>The caller has tested the switch.</summary>
    public static void LogEvent(string eventName, Dictionary<string, object?> dict) => ServerHelper.LogEvent(eventName, dict);

    /// <inheritdoc cref="LogEvent(string, Dictionary{string, object?})"/>
    public static void LogEvent(string eventName, Dictionary<string, object?> dict, Func<object?, object?> jsonFunc)
        => ServerHelper.LogEvent(eventName, dict, jsonFunc);

    /// <summary>Adds a value whatever it is, where <c>AddParam</c> leaves out zeros and empty texts.</summary>
    private static Dictionary<string, object?> Always(this Dictionary<string, object?> dict, string key, object? value)
    {
        dict.Add(key, value is Enum member ? Convert.ToInt32(member) : value);
        return dict;
    }

    private static void Send(this Dictionary<string, object?> dict, string eventName) => LogEvent(eventName, dict);

    /// <summary>Every value goes as a JSON string.</summary>
    private static void SendQuoted(this Dictionary<string, object?> dict, string eventName)
        => LogEvent(eventName, dict, static value => JsonHelper.GetJson(JsonHelper.PlainText(value)));

    private static void LogToService(string eventName)
    {
        if (AnalyticsServiceLogEventEnabled)
            AnalyticsServiceManager.LogEvent(eventName);
    }

    /// <summary>The values with "|" between them; a flag is 1 or 0.</summary>
    internal static string Piped(params object?[] values)
        => string.Join('|', Array.ConvertAll(values, static value => JsonHelper.PlainText(value is bool flag ? flag.ToInt() : value)));

    /// <summary>An event of free form.</summary>
    public static void LogEvent(string title, string? value) => LogCustom("Custom", title, value);

    public static void LogEvent2(string title, string? value) => LogCustom("Custom2", title, value);

    private static void LogCustom(string eventName, string title, string? value)
        => ServerEvent?.Always(Keys.Title, title).AddParam(Keys.Value, value).SendQuoted(eventName);
}
