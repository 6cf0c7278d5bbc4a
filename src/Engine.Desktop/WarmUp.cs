using System;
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

    private long _begin = Stopwatch.GetTimestamp();

    private WarmUp() { }

    /// <summary>Once, and as early as can be: the code is made ready while the window opens. None without a folder for the notes.</summary>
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

    /// <summary>Later scenes have notes of their own. To change over to them takes two frames, so another thread does it.</summary>
    internal void BeginScene(string name)
    {
        if (Stopwatch.GetElapsedTime(_begin) < _timeOfNotes)
            return;
        _begin = Stopwatch.GetTimestamp();
        Task.Run(() => ProfileOptimization.StartProfile(name + Ending));
    }
}
