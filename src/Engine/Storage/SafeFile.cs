using System;
using System.Diagnostics.CodeAnalysis;
using System.IO;

namespace Engine;

/// <summary>
/// Files that are whole at any moment: written beside the old one, flushed, then put in its place. The file before is
/// kept as a backup; one that can't be read is set aside, never overwritten.
/// </summary>
public static class SafeFile
{
    public const string BackupEnding = ".backup";
    public const string DamagedEnding = ".damaged";
    internal const string NewEnding = ".new";

    /// <summary>False, with a log line, when the disk refuses; the file is then what it was.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content) => Write(path, content, out _);

    public static bool Write(string path, ReadOnlySpan<byte> content, [NotNullWhen(false)] out string? error)
    {
        error = Replace(path, content);
        if (error is not null)
            Log.Error($"{path} could not be written: {error}");
        return error is null;
    }

    /// <summary>Why the disk refused, or null. It knows no game, so any thread can call it.</summary>
    internal static string? Replace(string path, ReadOnlySpan<byte> content)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            WriteNew(path, content);
            PutInPlace(path);
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault.Message;
        }
    }

    /// <summary>The first half of a write: the new file, beside the old one.</summary>
    internal static void WriteNew(string path, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(path + NewEnding, FileMode.Create, FileAccess.Write);
        file.Write(content);
        file.Flush(flushToDisk: true);
    }

    /// <summary>The second half.</summary>
    internal static void PutInPlace(string path)
    {
        if (File.Exists(path))
            File.Replace(path + NewEnding, path, path + BackupEnding);
        else
            File.Move(path + NewEnding, path);
    }

    /// <summary>Deletes the file with its backup. False when there was none, or, with a log line, when the disk refuses.</summary>
    public static bool Delete(string path)
    {
        if (!File.Exists(path) && !File.Exists(path + BackupEnding))
            return false;
        try
        {
            // The backup first: cut off in between, it must not come back in the file's place.
            File.Delete(path + BackupEnding);
            File.Delete(path);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be deleted: {fault.Message}");
            return false;
        }
    }

    /// <summary>Whether a file of this name is no file of its own, but kept for another one's safety.</summary>
    public static bool IsByproduct(string name)
        => name.EndsWith(BackupEnding) || name.EndsWith(DamagedEnding) || name.EndsWith(NewEnding);

    /// <summary>
    /// The parsed file, or the parsed backup when the file is missing or damaged; none when there is neither.
    /// <paramref name="parse"/> answers null, or throws, for content that it can't use.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> parse) where T : class
        => TryRead(path, parse) ?? TryRead(path + BackupEnding, parse);

    private static T? TryRead<T>(string path, Func<byte[], T?> parse) where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            if (parse(File.ReadAllBytes(path)) is { } result)
                return result;
            Log.Error($"{path} is damaged.");
        }
        catch (Exception fault)
        {
            Log.Error($"{path} can't be read: {fault.Message}");
        }
        SetAside(path);
        return null;
    }

    private static void SetAside(string path)
    {
        try
        {
            File.Move(path, path + DamagedEnding, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be set aside: {fault.Message}");
        }
    }
}
