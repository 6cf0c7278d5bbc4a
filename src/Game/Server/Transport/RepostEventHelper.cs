/*
 * Holds events that failed to post in one list, oldest first. Init loads the saved lines and
 * subscribes Update, which each frame sees to the delayed save and then sends the head of the list
 * once its pause has run out. The callback in Repost removes that event or lengthens the pause.
 * OnPostEventFailed adds events, and OnLoginSuccess completes those logged before a user was
 * known.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril;

namespace Pellwright.Server;

/// <summary>Keeps the events that did not reach the server, also over a restart, and sends them one by one with growing pauses.</summary>
public static class RepostEventHelper
{
    public const string Filename = "RepostEvents.data";

    /// <summary>Beyond it the oldest event goes.</summary>
    public const int MaxEvents = 1000;

    private const float RepostDelayStep = 3;
    private const float RepostMaxDelay = 15;
    private const float RepostTimeoutDelayStep = 10;
    private const float RepostTimeoutMaxDelay = 60;
    private const float SaveDelay = 10;

    private static readonly PerGame<State> _state = new(static () => new State());

    private static State My => _state.Value;

    /// <summary>Until then events only gather in memory.</summary>
    public static void Init()
    {
        foreach (var line in (FileHelper.LoadBinary<string>(Filename) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
            Append(line);
        Manager.onUpdate += Update;
        Manager.onApplicationPause += Save;
        Manager.onApplicationQuit += Save;
        InternetChecker.onConnectionChanged += OnConnectionChanged;
    }

    public static void OnLoginSuccess(string userID)
    {
        foreach (var data in My.Events.Where(static data => data.MissingUserID))
        {
            data.Json = ServerHelper.AddUserID(data.Json, userID);
            My.IsDirty = true;
        }
    }

    /// <summary>The server can be reached: the pauses are over.</summary>
    public static void OnPostEventSuccess() => (My.RepostDelay, My.RepostDelayTime) = (0, 0);

    public static void OnPostEventFailed(string json, ErrorCode errorCode)
    {
        // While the list is empty no pause counts down, so one left from earlier would hold this
        // event back.
        if (My.Events.Count == 0)
            (My.RepostDelay, My.RepostDelayTime) = (0, 0);
        // Swaps the closing brace for one more member: {"pla":1} with code 7 becomes
        // {"pla":1,"err":7}. The JSON must already have a member, or the comma would break it.
        Append($"{json[..^1]},\"err\":{(int)errorCode}}}");
        My.IsDirty = true;
    }

    private static void Append(string json)
    {
        if (My.Events.Count == MaxEvents)
            My.Events.RemoveAt(0);
        My.Events.Add(new EventData { Json = json });
    }

    public static void OnConnectionChanged()
    {
        if (InternetChecker.HasConnection)
            ForceRepost();
    }

    /// <summary>Tries in the next frame. Should that fail, the pauses go on growing from where they were.</summary>
    public static void ForceRepost() => My.RepostDelayTime = 0;

    public static void Update()
    {
        var my = My;
        // The delay runs only while there is something to save and no write is under way, so
        // changes made close together share one write.
        if (my.IsDirty && !my.Saver.IsBusy && (my.SaveDelayTime -= Clock.DeltaTime) < 0)
        {
            (my.IsDirty, my.SaveDelayTime) = (false, SaveDelay);
            // IsDirty is cleared before the write begins, so a change made meanwhile sets it
            // again, and |= keeps that mark when the write succeeds.
            my.Saver.Begin(FileHelper.GetPath(Filename), GameFile.Write(Serialize()), static error => My.IsDirty |= error is not null);
        }
        if (my.IsReposting || my.Events.Count == 0 || (my.RepostDelayTime -= Clock.DeltaTime) >= 0)
            return;
        // An event without a user ID also holds back those behind it until a login fills it in.
        if (my.Events[0].MissingUserID)
            my.RepostDelayTime = my.RepostDelay;
        else
            Repost(my.Events[0]);
    }

    private static void Repost(EventData data)
    {
        My.IsReposting = true;
        ServerHelper.RepostEvent(data.Json, error =>
        {
            if (IsFinal(error))
            {
                // Removed by reference, not by index, because Append may have dropped the head
                // while the request ran.
                My.Events.Remove(data);
                (My.IsDirty, My.RepostDelay) = (true, 0);
            }
            else
            {
                // Plain failures give pauses of 3, 6, 9, 12 and then 15 seconds, timeouts 10, 20
                // and so on up to 60. A plain failure after a pause of 40 gives min(43, 15) = 15.
                My.RepostDelay = error.IsTimeout()
                    ? Math.Min(My.RepostDelay + RepostTimeoutDelayStep, RepostTimeoutMaxDelay)
                    : Math.Min(My.RepostDelay + RepostDelayStep, RepostMaxDelay);
            }
            (My.IsReposting, My.RepostDelayTime) = (false, My.RepostDelay);
        });
    }

    /// <summary>Taken, or refused for what it is: to send it again would only hold up the others.</summary>
    private static bool IsFinal(ErrorCode error)
        => !error.IsHttpError() || error is ErrorCode.BadRequest or ErrorCode.RequestEntityTooLarge or ErrorCode.UnprocessableEntity;

    public static void Save()
    {
        // Has to be read before Finish: the write under way may hold an older list or fail, so the
        // list is written once more below.
        My.IsDirty |= My.Saver.IsBusy;
        My.Saver.Finish();
        if (My.IsDirty && FileHelper.SaveBinary(Serialize(), Filename))
            (My.IsDirty, My.SaveDelayTime) = (false, SaveDelay);
    }

    /// <summary>
    /// Init splits at the line breaks again, so no event's JSON may contain a raw one.
    /// </summary>
    public static string Serialize() => string.Join('\n', My.Events.Select(static data => data.Json));

    private sealed class EventData
    {
        public required string Json { get; set; }

        /// <summary>
        /// Looks only at the first key, which is why AddUserID must put the ID in front.
        /// </summary>
        public bool MissingUserID => !Json.StartsWith($"{{\"{ServerHelper.EventKeys.UserID}\"", StringComparison.Ordinal);
    }

    private sealed class State
    {
        public readonly List<EventData> Events = [];
        public readonly FileSaver Saver = new();

        /// <summary>The pause after the last try.</summary>
        public float RepostDelay;

        /// <summary>What is left of it.</summary>
        public float RepostDelayTime;

        public float SaveDelayTime = SaveDelay;
        public bool IsReposting;
        public bool IsDirty;
    }
}
