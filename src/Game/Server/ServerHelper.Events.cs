using System;
using System.Collections.Generic;
using Nimbril;

namespace Pellwright.Server;

/// <content>The game's own analytics events.</content>
public static partial class ServerHelper
{
    public static void LogEvent(string eventName, Dictionary<string, object?> dict) => LogEvent(eventName, JsonHelper.Join(dict));

    /// <summary>The function gives each value's JSON.</summary>
    public static void LogEvent(string eventName, Dictionary<string, object?> dict, Func<object?, object?> jsonFunc)
        => LogEvent(eventName, JsonHelper.Join(dict, jsonFunc));

    public static void LogEvent(string eventName, JsonText parameters) => ReportFile.Write("server", eventName, parameters);
}
