using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Runtime;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>
/// Lets the runtime note which code a run needs, and make that code ready on another core in the next run. The runtime
/// passes over what it noted for another version.
/// </summary>
public sealed class WarmUp
{
    private const string Ending = ".profile";

    /// <summary>Then the runtime writes down what it has noted, and notes no more.</summary>
    private static readonly TimeSpan _timeOfNotes = TimeSpan.FromSeconds(12);

    private readonly HashSet<string> _noted = [];
    private long _begin = Stopwatch.GetTimestamp();

    private WarmUp() { }

    /// <summary>
    /// Once, and as early as can be: the code is made ready while the window opens. None when the notes of a start that failed
    /// can't be deleted.
    /// </summary>
    public static WarmUp? Begin(Folders folders)
    {
        try
        {
            // The notes may be to blame.
            if (new WindowSettings(folders).HasLastStartFailed)
            {
                foreach (var notes in Directory.EnumerateFiles(folders.Cache, "*" + Ending))
                    File.Delete(notes);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
        ProfileOptimization.SetProfileRoot(folders.Cache);
        ProfileOptimization.StartProfile("start" + Ending);
        return new WarmUp();
    }

    /// <summary>
    /// Later scenes have notes of their own, of their first time in a run: after that nearly all of their code is ready. To change
    /// over to other notes takes two frames, so another thread does it.
    /// </summary>
    internal void BeginScene(string name)
    {
        if (!_noted.Add(name) || Stopwatch.GetElapsedTime(_begin) < _timeOfNotes)
            return;
        _begin = Stopwatch.GetTimestamp();
        Task.Run(() => ProfileOptimization.StartProfile(name + Ending));
    }
}
