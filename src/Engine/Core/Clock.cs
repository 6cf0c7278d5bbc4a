using System;

namespace Engine;

/// <summary>The times of the running game, in seconds. Nothing else may tell the time.</summary>
public static class Clock
{
    public const float FixedDeltaTime = 0.02f;

    /// <summary>A longer frame than this counts as this long, so that nothing jumps after a pause.</summary>
    public const float LongestFrame = 0.1f;

    private static GameClock Current => Game.Current.Clock;

    /// <summary>Length of this frame in scaled time; in a fixed step, the length of the step.</summary>
    public static float DeltaTime => Current.DeltaTime;

    public static float UnscaledDeltaTime => Current.UnscaledDeltaTime;

    /// <summary>Scaled time since the start, as of the beginning of this frame.</summary>
    public static float Time => (float)Current.Time;

    /// <summary>Real seconds since the start: running on while the game is paused, and within a frame.</summary>
    public static double RealTime => Current.RealTime();

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float TimeScale
    {
        get => Current.TimeScale;
        set => Current.TimeScale = Math.Max(0, value);
    }

    public static int FrameCount => Current.FrameCount;

    /// <summary>The device's date and time.</summary>
    public static DateTime Now => Current.WallClock().ToLocalTime();

    public static DateTime UtcNow => Current.WallClock();
}

internal sealed class GameClock
{
    private double _fixedRest;

    public float DeltaTime { get; private set; }

    public float UnscaledDeltaTime { get; private set; }

    public double Time { get; private set; }

    public float TimeScale { get; set; } = 1;

    public int FrameCount { get; private set; }

    public required Func<double> RealTime { get; init; }

    public required Func<DateTime> WallClock { get; init; }

    public void BeginFrame(double seconds)
    {
        FrameCount++;
        UnscaledDeltaTime = (float)Math.Clamp(seconds, 0, Clock.LongestFrame);
        DeltaTime = UnscaledDeltaTime * TimeScale;
        Time += DeltaTime;
        _fixedRest += DeltaTime;
    }

    /// <summary>True as often as a fixed step is due; meanwhile the frame time is the step's.</summary>
    public bool TakeFixedStep(float frameTime)
    {
        // A tenth of a microsecond of slack: ten frames of 0.1 s hold fifty steps, whatever the rounding.
        if (_fixedRest + 1e-7 < Clock.FixedDeltaTime)
        {
            DeltaTime = frameTime;
            return false;
        }
        _fixedRest -= Clock.FixedDeltaTime;
        DeltaTime = Clock.FixedDeltaTime;
        return true;
    }
}
