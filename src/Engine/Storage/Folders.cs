using System;
using System.IO;

namespace Engine;

/// <summary>Where the game may write, by the rules of each system; or all below one folder.</summary>
public sealed record Folders(string Data, string Settings, string Cache, string Logs)
{
    public static Folders ForUser(string product)
    {
        if (OperatingSystem.IsWindows() || OperatingSystem.IsMacOS())
        {
            var folders = Below(Path.Combine(Of(Environment.SpecialFolder.LocalApplicationData), product));
            // Backups of a Mac leave out what lies among its caches.
            return OperatingSystem.IsMacOS()
                ? folders with { Cache = Path.Combine(Of(Environment.SpecialFolder.UserProfile), "Library/Caches", product) }
                : folders;
        }
        var home = Of(Environment.SpecialFolder.UserProfile);
        var name = product.Replace(' ', '-').ToLowerInvariant();
        return new Folders(
            Linux("XDG_DATA_HOME", ".local/share"), Linux("XDG_CONFIG_HOME", ".config"),
            Linux("XDG_CACHE_HOME", ".cache"), Path.Combine(Linux("XDG_STATE_HOME", ".local/state"), "logs"));

        // Even one that has yet to be made.
        static string Of(Environment.SpecialFolder folder)
            => Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify);

        string Linux(string variable, string otherwise)
            => Path.Combine(Environment.GetEnvironmentVariable(variable) is { Length: > 0 } set
                ? set
                : Path.Combine(home, otherwise), name);
    }

    public static Folders Below(string folder)
        => new(folder, Path.Combine(folder, "settings"), Path.Combine(folder, "cache"), Path.Combine(folder, "logs"));

    /// <summary>Makes those that are missing, and lets no other user of the computer into them. Windows does that by itself.</summary>
    public void Create()
    {
        if (OperatingSystem.IsWindows())
            return;
        foreach (var folder in new[] { Data, Settings, Cache, Logs })
        {
            try
            {
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // Whoever writes there will tell.
            }
        }
    }

    /// <summary>A new folder of its own, made only when something is written.</summary>
    public static Folders Temporary()
        => Below(Path.Combine(Path.GetTempPath(), $"jolly-junction-{Environment.UserName}", Path.GetRandomFileName()));

    /// <summary>Removes a temporary folder. What is still in use stays, for the system to clear away.</summary>
    public static void TryDelete(string? folder)
    {
        try
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
        }
    }
}
