using System;
using System.IO;
using System.Runtime;

namespace Engine.Desktop;

/// <summary>
/// Lets the runtime note which code a start needs, and make that code ready on another core at the next one. The runtime
/// passes over what it noted for another version.
/// </summary>
public static class WarmUp
{
    private const string Notes = "start.profile";

    /// <summary>As early as can be: the code is made ready while the window opens.</summary>
    public static void Begin(Folders folders)
    {
        try
        {
            // The notes may be to blame. Ask before WindowOpener begins this start: that leaves the same mark.
            if (new WindowSettings(folders).HasLastStartFailed)
                File.Delete(Path.Combine(folders.Cache, Notes));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return;
        }
        ProfileOptimization.SetProfileRoot(folders.Cache);
        ProfileOptimization.StartProfile(Notes);
    }
}
