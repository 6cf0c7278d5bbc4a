using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>What a routine waits for: <c>yield return Pause.Seconds(0.5f);</c></summary>
public readonly struct Pause
{
    internal PauseKind What { get; private init; }

    internal float Time { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    internal Routine? Other { get; private init; }

    public static Pause NextFrame => default;

    /// <summary>Until the frame has been drawn.</summary>
    public static Pause FrameEnd => new() { What = PauseKind.FrameEnd };

    /// <summary>Until the end of the next fixed step.</summary>
    public static Pause FixedStep => new() { What = PauseKind.FixedStep };

    /// <summary>Scaled game time.</summary>
    public static Pause Seconds(float seconds) => new() { What = PauseKind.Seconds, Time = seconds };

    public static Pause RealSeconds(float seconds) => new() { What = PauseKind.RealSeconds, Time = seconds };

    /// <summary>Asked once a frame, for the first time in the next one.</summary>
    public static Pause Until(Func<bool> condition) => new() { What = PauseKind.Condition, Condition = condition };

    /// <summary>Until the other routine has ended, in whatever way.</summary>
    public static Pause For(Routine routine) => new() { What = PauseKind.Routine, Other = routine };
}

internal enum PauseKind { NextFrame, Seconds, RealSeconds, Condition, FixedStep, FrameEnd, Routine }

/// <summary>Steps spread over frames. It ends by itself, by <see cref="Stop"/>, with a fault, or with its object.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator<Pause> steps) => (Owner, Steps) = (owner, steps);

    internal Component Owner { get; }

    internal IEnumerator<Pause> Steps { get; }

    internal Pause Waiting { get; set; }

    internal float TimeLeft { get; set; }

    /// <summary>A wait begun in the running pass is first looked at in the next.</summary>
    internal int Pass { get; set; }

    public bool IsDone { get; internal set; }

    private bool IsStepping { get; set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        // One that stops itself, as by hiding its object, still needs its variables up to its next wait.
        if (!IsStepping)
            Steps.Dispose();
    }

    /// <summary>Runs up to the next wait. False at the end.</summary>
    internal bool Step()
    {
        IsStepping = true;
        try
        {
            return Steps.MoveNext();
        }
        finally
        {
            IsStepping = false;
            if (IsDone)
                Steps.Dispose();
        }
    }
}
