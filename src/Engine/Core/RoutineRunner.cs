using System;
using System.Collections.Generic;

namespace Engine;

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
