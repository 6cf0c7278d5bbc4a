using System;
using System.IO;
using System.Runtime;

namespace Engine.Desktop;

/// <summary>
/// Lets the runtime note which code a run needs, and make that code ready on another core at the next start, while the
/// window opens. The runtime passes over what it noted for another version.
/// </summary>
public static class WarmUp
{
    private const string Notes = "start.profile";

    /// <summary>Once, and as early as can be.</summary>
    public static void Begin(Folders folders)
    {
        try
        {
            // The notes may be to blame.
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
