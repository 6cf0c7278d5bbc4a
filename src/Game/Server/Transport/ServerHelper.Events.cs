/*
 * Builds the JSON of an analytics event and posts it. The LogEvent overloads join their parameters
 * and end in the one that takes JsonText, which adds the common keys and, if known, the user ID.
 * Events that cannot be sent yet go to RepostEventHelper, which comes back through RepostEvent and
 * AddUserID.
 */
using System;
using System.Collections.Generic;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <content>The game's own analytics events.</content>
public static partial class ServerHelper
{
    public static void LogEvent(string eventName, Dictionary<string, object?> dict) => LogEvent(eventName, JsonHelper.Join(dict));

    /// <summary>The function gives each value's JSON.</summary>
    public static void LogEvent(string eventName, Dictionary<string, object?> dict, Func<object?, object?> jsonFunc)
        => LogEvent(eventName, JsonHelper.Join(dict, jsonFunc));

    /// <summary>Names and their values in turn.</summary>
    public static void LogEvent(string eventName, string name, object? value, params ReadOnlySpan<object?> more)
        => LogEvent(eventName, JsonHelper.Join(name, value, more));

    /// <summary>Posts the event; one that does not get through, or has no user yet, waits in <see cref="RepostEventHelper"/>.</summary>
    public static void LogEvent(string eventName, JsonText parameters)
    {
        ReportFile.Write("server", eventName, parameters);
        // The user ID is left out here, so that AddUserID can put it first, now or after a later
        // login.
        string json = JsonHelper.Join(EventKeys.Platform, PellwrightServer.PlatformNumber, EventKeys.Version, Device.Version,
            EventKeys.EventName, eventName, EventKeys.Params, parameters, EventKeys.LocalTime, TimeHelper.CurrentDateTime.ToString2());
        if (KnownUserID is not { } userID)
        {
            RepostEventHelper.OnPostEventFailed(json, ErrorCode.NoLastUserID);
            return;
        }
        json = AddUserID(json, userID);
        Server.PostEvent(json, error =>
        {
            // An error that is not an HTTP error matches neither branch, and the event is dropped.
            // A queued one already carries its user ID.
            if (error.IsNone())
                RepostEventHelper.OnPostEventSuccess();
            else if (error.IsHttpError())
                RepostEventHelper.OnPostEventFailed(json, error);
        });
    }

    public static void RepostEvent(string json, PostEventCallback? callback) => Server.RepostEvent(json, callback);

    /// <summary>
    /// Drops the closing brace of one object and the opening brace of the other: {"uid":"u1"} and
    /// {"pla":1} give {"uid":"u1","pla":1}. The event must not be an empty object.
    /// </summary>
    internal static string AddUserID(string json, string userID) => $"{JsonHelper.Join(EventKeys.UserID, userID).Text[..^1]},{json[1..]}";

    public static class EventKeys
    {
        /// <summary>
        /// Saved events are recognised by this key. With another one, those already on disk would
        /// count as lacking a user and get a second ID at login.
        /// </summary>
        public const string UserID = "uid";
        public const string Platform = "pla";
        public const string Version = "ver";
        public const string EventName = "eid";
        public const string Params = "pvs";
        public const string LocalTime = "ltm";
    }
}
