using System;

namespace Nimbril;

/// <summary>How long the game has been played, in whole seconds and without its pauses. Start-up makes it.</summary>
public sealed class TimerCounter : Singleton<TimerCounter>
{
    private DateTime _startTime;
    private DateTime _resumeTime;
    private double _pausedSeconds;
    private DateTime? _pauseMoment;

    public static long TimeFromStart => Active ? (long)Math.Max(0, SecondsSince(Instance._startTime) - Instance._pausedSeconds) : 0;

    /// <summary>In all sessions together.</summary>
    public static long TimeFromFirstOpen => LocalPrefs.TimeFromInstall + (Active ? Instance.UnsavedSeconds : 0);

    /// <summary>A pause has saved all there was.</summary>
    private long UnsavedSeconds => _pauseMoment is null ? (long)SecondsSince(_resumeTime) : 0;

    protected override void OnAwake() => _startTime = _resumeTime = TimeHelper.CurrentDateTime;

    protected override void OnAppPaused(bool paused)
    {
        if (paused)
        {
            Pause();
        }
        else if (_pauseMoment is { } moment)
        {
            _pausedSeconds += SecondsSince(moment);
            (_resumeTime, _pauseMoment) = (TimeHelper.CurrentDateTime, null);
        }
    }

    protected override void OnAppQuit() => Pause();

    private void Pause()
    {
        if (_pauseMoment is not null)
            return;
        LocalPrefs.EndTimestamp = UnsavedSeconds;
        LocalPrefs.TimeFromInstall = TimeFromFirstOpen;
        _pauseMoment = TimeHelper.CurrentDateTime;
    }

    /// <summary>0 when the clock was put back.</summary>
    private static double SecondsSince(DateTime time) => Math.Max(0, (TimeHelper.CurrentDateTime - time).TotalSeconds);
}
