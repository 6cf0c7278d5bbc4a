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

internal sealed class RoutineRunner
{
    private readonly List<Routine> _routines = [];
    private int _pass;

    public Routine Start(Component owner, IEnumerator<Pause> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.IsDestroyed || !owner.gameObject.ActiveInHierarchy)
        {
            Log.Warning($"{owner}: a routine can't run on an inactive object.");
            routine.Stop();
            return routine;
        }
        _routines.Add(routine);
        Step(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (var i = 0; i < _routines.Count; i++)
        {
            if (ReferenceEquals(_routines[i].Owner, owner))
                _routines[i].Stop();
        }
    }

    /// <summary>Goes on with the routines whose wait is over. Each of the three moments wakes its own kinds.</summary>
    public void Run(PauseKind moment)
    {
        _pass++;
        var count = _routines.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = _routines[i];
            if (!routine.IsDone && routine.Pass != _pass && IsOver(routine, moment))
                Step(routine);
        }
        if (moment == PauseKind.FrameEnd)
            _routines.RemoveAll(static routine => routine.IsDone);
    }

    private static bool IsOver(Routine routine, PauseKind moment)
    {
        var wait = routine.Waiting;
        if (wait.What is PauseKind.FixedStep or PauseKind.FrameEnd || moment is PauseKind.FixedStep or PauseKind.FrameEnd)
            return wait.What == moment;
        switch (wait.What)
        {
            case PauseKind.Seconds:
                return (routine.TimeLeft -= Clock.DeltaTime) <= 0;
            case PauseKind.RealSeconds:
                return (routine.TimeLeft -= Clock.UnscaledDeltaTime) <= 0;
            case PauseKind.Routine:
                return wait.Other!.IsDone;
            case PauseKind.Condition:
                try
                {
                    return wait.Condition!();
                }
                catch (Exception fault)
                {
                    Fail(routine, fault);
                    return false;
                }
            default:
                return true;
        }
    }

    private void Step(Routine routine)
    {
        routine.Pass = _pass;
        try
        {
            if (!routine.Step())
            {
                routine.IsDone = true;
                return;
            }
            routine.Waiting = routine.Steps.Current;
            routine.TimeLeft = routine.Waiting.Time;
        }
        catch (Exception fault)
        {
            Fail(routine, fault);
        }
    }

    private static void Fail(Routine routine, Exception fault)
    {
        routine.IsDone = true;
        Log.Error($"{routine.Owner}: a routine failed: {fault}");
    }
}
