using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Linq;
using System.Threading;

namespace Engine;

/// <summary>
/// Files that are whole at any moment: written beside the old one, flushed, then put in its place. The file before is
/// kept as a backup; a damaged one is set aside. One that the system doesn't let us read may be sound, so it is left
/// alone: nothing is written over it until it has been read.
/// </summary>
public static class SafeFile
{
    public const string BackupEnding = ".backup";
    public const string DamagedEnding = ".damaged";
    internal const string NewEnding = ".new";

    private const int Tries = 5;
    private const int MillisecondsBetweenTries = 50;

    private static readonly PerGame<HashSet<string>> _unreadable = new(static () => []);

    /// <summary>Whether this file, or one below this folder, could not be read and is therefore protected from writing.</summary>
    public static bool IsUnreadable(string path)
    {
        if (!Game.IsRunning || _unreadable.Value.Count == 0)
            return false;
        var full = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));
        return _unreadable.Value.Any(file => file == full || file.StartsWith(full + Path.DirectorySeparatorChar, StringComparison.Ordinal));
    }

    /// <summary>Why nothing may be written there, or null.</summary>
    internal static string? GetProtection(string path) => IsUnreadable(path) ? "What is there could not be read, so it is kept." : null;

    /// <summary>False, with a log line, when the disk refuses; the file is then what it was.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content) => Write(path, content, out _);

    public static bool Write(string path, ReadOnlySpan<byte> content, [NotNullWhen(false)] out string? error)
    {
        error = GetProtection(path) ?? Replace(path, content);
        if (error is not null)
            ReportRefusal(path, error);
        return error is null;
    }

    internal static void ReportRefusal(string path, string error)
    {
        Log.Error($"{path} could not be written: {error}");
        Game.Current.Host.MakeRoom();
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
    internal static void PutInPlace(string path) => Insist(() =>
    {
        MakeWritable(path);
        MakeWritable(path + BackupEnding);
        if (File.Exists(path))
            File.Replace(path + NewEnding, path, path + BackupEnding);
        else
            File.Move(path + NewEnding, path);
    });

    /// <summary>Windows neither replaces nor deletes what is marked read-only, as copies from a disc or a backup are.</summary>
    internal static void MakeWritable(string path)
    {
        if (OperatingSystem.IsWindows() && Path.Exists(path))
            File.SetAttributes(path, File.GetAttributes(path) & ~FileAttributes.ReadOnly);
    }

    /// <summary>Deletes the file with its backup. False when there was none, or, with a log line, when the disk refuses.</summary>
    public static bool Delete(string path)
    {
        if (IsUnreadable(path) || (!File.Exists(path) && !File.Exists(path + BackupEnding)))
            return false;
        try
        {
            Insist(() =>
            {
                // The backup first: cut off in between, it must not come back in the file's place.
                foreach (var file in new[] { path + BackupEnding, path })
                {
                    MakeWritable(file);
                    File.Delete(file);
                }
            });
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
    /// The parsed file, or the parsed backup when the file is missing, damaged or unreadable; null when there is neither.
    /// <paramref name="parse"/> returns null, or throws, for content that it can't use.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> parse) where T : class
    {
        var isUnreadable = false;
        var result = ReadOne(path) ?? ReadOne(path + BackupEnding);
        if (isUnreadable)
            _unreadable.Value.Add(Path.GetFullPath(path));
        else if (IsUnreadable(path))
            _unreadable.Value.Remove(Path.GetFullPath(path));
        return result;

        T? ReadOne(string file)
        {
            if (!File.Exists(file))
                return null;
            if (ReadBytes(file) is not { } content)
            {
                isUnreadable = true;
                return null;
            }
            var parsed = Parse(file, content, parse);
            if (parsed is null && !isUnreadable)
                SetAside(file);
            return parsed;
        }
    }

    private static byte[]? ReadBytes(string path)
    {
        byte[]? content = null;
        try
        {
            Insist(() => content = File.ReadAllBytes(path));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {fault.Message}");
        }
        return content;
    }

    /// <summary>Virus scanners and backup programs hold a file for a moment, so it is tried several times.</summary>
    public static void Insist(Action access)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                access();
                return;
            }
            catch (Exception fault) when (tries < Tries && fault is IOException or UnauthorizedAccessException)
            {
#pragma warning disable RS0030 // A late frame is better than a game without its saved values.
                Thread.Sleep(MillisecondsBetweenTries);
#pragma warning restore RS0030
            }
        }
    }

    private static T? Parse<T>(string path, byte[] content, Func<byte[], T?> parse) where T : class
    {
        try
        {
            if (parse(content) is { } result)
                return result;
            Log.Error($"{path} is damaged.");
        }
        catch (Exception fault)
        {
            Log.Error($"{path} is damaged: {fault.Message}");
        }
        return null;
    }

    private static void SetAside(string path)
    {
        var aside = path + DamagedEnding;
        for (var number = 2; File.Exists(aside); number++)
            aside = $"{path}.{number}{DamagedEnding}";
        try
        {
            File.Move(path, aside);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be set aside: {fault.Message}");
        }
    }
}
