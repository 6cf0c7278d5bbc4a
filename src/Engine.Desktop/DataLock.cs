using System;
using System.IO;

namespace Engine.Desktop;

/// <summary>
/// Keeps a second copy of the game out of a data folder, where each would save over the other's progress. The system releases the
/// lock however the process ends.
/// </summary>
internal sealed class DataLock : IDisposable
{
    private const string Filename = "running.lock";

    private FileStream? _file;

    /// <summary>A folder that can't be written goes without a lock: nothing can be lost there.</summary>
    public DataLock(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            SafeFile.Insist(() => _file = Open(Path.Combine(folder, Filename)));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            IsHeldByAnother = fault.HResult == InUseCode;
        }
    }

    public bool IsHeldByAnother { get; }

    /// <summary>A sharing violation on Windows, EWOULDBLOCK elsewhere.</summary>
    private static int InUseCode => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    /// <summary>For writing, as a network drive locks no other file; for reading where that is refused, as when it is read-only.</summary>
    private static FileStream Open(string path)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception fault) when (fault.HResult != InUseCode)
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
    }

    public void Dispose() => _file?.Dispose();
}
