using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;

namespace Engine;

/// <summary>
/// Files of one folder that belong together: whenever the game is killed, all of them are new afterwards, or none.
/// </summary>
public static class SafeFolder
{
    /// <summary>Names the new files as soon as all of them are whole, and is gone when they are in place.</summary>
    private const string ListName = "ready" + SafeFile.NewEnding;

    /// <summary>Why the disk refused, or null.</summary>
    public static string? Write(string folder, IReadOnlyList<NamedContent> files)
    {
        var error = SafeFile.GetProtection(folder) ?? Replace(folder, files);
        if (error is not null)
            SafeFile.ReportRefusal(folder, error);
        return error;
    }

    /// <summary>Why the disk refused, or null. It knows no game, so any thread can call it.</summary>
    internal static string? Replace(string folder, IReadOnlyList<NamedContent> files)
    {
        var list = Path.Combine(folder, ListName);
        try
        {
            Directory.CreateDirectory(folder);
            // The disk may have refused halfway the last time.
            PutRestInPlace(folder);
            foreach (var file in files)
                SafeFile.WriteNew(Path.Combine(folder, file.Name), file.Content);
            if (files.Count > 1)
            {
                SafeFile.WriteNew(list, Encoding.UTF8.GetBytes(string.Join('\n', files.Select(file => file.Name))));
                SafeFile.PutInPlace(list);
            }
            foreach (var file in files)
                SafeFile.PutInPlace(Path.Combine(folder, file.Name));
            SafeFile.Insist(() => File.Delete(list));
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return fault.Message;
        }
    }

    /// <summary>Puts the rest in place when a write was cut off between two files. Call it before you read them.</summary>
    public static void Finish(string folder)
    {
        try
        {
            PutRestInPlace(folder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{folder} could not be finished: {fault.Message}");
        }
    }

    /// <summary>
    /// Deletes the folder with all that is in it. False when there was none, or, with a log line, when the disk refuses: then only what
    /// can't be deleted remains.
    /// </summary>
    public static bool Delete(string folder)
    {
        if (!Directory.Exists(folder))
            return false;
        try
        {
            SafeFile.Insist(() =>
            {
                foreach (var entry in Directory.EnumerateFileSystemEntries(folder, "*", SearchOption.AllDirectories).Prepend(folder))
                    SafeFile.MakeWritable(entry);
                Directory.Delete(folder, recursive: true);
            });
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{folder} could not be deleted: {fault.Message}");
            return false;
        }
    }

    private static void PutRestInPlace(string folder)
    {
        var list = Path.Combine(folder, ListName);
        if (!File.Exists(list))
            return;
        // A list that somebody else has made may lead out of the folder.
        foreach (var name in File.ReadAllLines(list).Where(static name => name == Path.GetFileName(name)))
        {
            var path = Path.Combine(folder, name);
            if (File.Exists(path + SafeFile.NewEnding))
                SafeFile.PutInPlace(path);
        }
        SafeFile.Insist(() => File.Delete(list));
    }
}

public sealed record NamedContent(string Name, byte[] Content);
