using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Counts the sessions and reports each start. A small file holds the time at which the game was last seen running, so that the
/// next start knows when this session ended even if the game is killed.
/// </summary>
public static class SessionTracker
{
    private static readonly PerGame<Session> _session = new(static () => new Session());

    public static DateTime? StartTime => _session.Value.StartTime;

    public static string Path => FileHelper.GetPath("st.data");

    /// <summary>As early as the clock is there.</summary>
    public static void Init()
    {
        _session.Value.StartTime = TimeHelper.CurrentDateTime;
        _session.Value.LastEndTime = FileHelper.LoadBinary<string>(Path, isAbsolutePath: true).ToStoredDateTime();
    }

    /// <summary>Once, when the player is loaded.</summary>
    public static void Start()
    {
        var session = _session.Value;
        var lastStartTime = GamePrefs.SessionLastStartTime;
        var (lastStartMaxLevel, lastEndMaxLevel) = (GamePrefs.SessionLastStartMaxLevel, GamePrefs.SessionLastEndMaxLevel);
        GamePrefs.SessionCount++;
        GamePrefs.SessionLastStartTime = session.StartTime;
        GamePrefs.SessionLastStartMaxLevel = GamePrefs.SessionLastEndMaxLevel = GamePrefs.MaxLevel;

        if (session.LastEndTime is not null)
            GamePrefs.SessionLastEndTime = session.LastEndTime;
        var lastEndTime = session.LastEndTime ?? GamePrefs.SessionLastEndTime;
        // A session that was killed before its first save still ended after it began.
        if (lastEndTime < lastStartTime)
            lastEndTime = lastStartTime;
        if (lastEndTime != session.LastEndTime)
            Write(lastEndTime);

        AnalyticsManager.LogStartSession(
            GamePrefs.SessionCount, session.StartTime, lastStartTime, lastEndTime, GamePrefs.MaxLevel, lastStartMaxLevel, lastEndMaxLevel);
        (session.Interval, session.Time) = (RemoteConfig.SessionLastTimeInterval, 0);
        Manager.onUpdate += Update;
        Manager.onApplicationPause += Save;
        Manager.onApplicationQuit += Save;
    }

    /// <summary>Writes beside the frames, so that a slow disk holds up no move.</summary>
    public static void Update()
    {
        var session = _session.Value;
        session.Time += Clock.DeltaTime;
        if (session.Time <= session.Interval || session.Saver.IsBusy)
            return;
        (session.LastEndTime, session.Time) = (TimeHelper.CurrentDateTime, 0);
        session.Saver.Begin(Path, GameFile.Write(session.LastEndTime.ToSaveString()), static error =>
        {
            if (error is not null)
                FileHelper.ReportSaveError(Path, error);
        });
    }

    public static void Save()
    {
        _session.Value.Time = 0;
        Write(TimeHelper.CurrentDateTime);
    }

    private static void Write(DateTime? lastEndTime)
    {
        _session.Value.Saver.Finish();
        _session.Value.LastEndTime = lastEndTime;
        FileHelper.SaveBinary(lastEndTime.ToSaveString(), Path, isAbsolutePath: true);
    }

    private sealed class Session
    {
        public DateTime? StartTime { get; set; }

        public DateTime? LastEndTime { get; set; }

        public float Interval { get; set; }

        /// <summary>Since the last save.</summary>
        public float Time { get; set; }

        public FileSaver Saver { get; } = new();
    }
}
