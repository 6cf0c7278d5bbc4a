using System;
using System.Collections.Generic;
using Engine;

namespace MatchThree;

public static class Extension
{
    /// <summary>Calls after this many seconds of game time, unless the object is hidden or goes to its pool before.</summary>
    public static void Invoke(this Component owner, Action action, float delay) => owner.StartRoutine(InvokeRoutine(action, delay));

    private static IEnumerator<Pause> InvokeRoutine(Action action, float delay)
    {
        yield return Pause.Seconds(delay);
        action();
    }
}
