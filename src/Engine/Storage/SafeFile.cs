using System;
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

    /// <summary>False, with a log line, when the disk refuses; the file is then what it was.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        var temporary = path + ".new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            if (File.Exists(path))
                File.Replace(temporary, path, path + BackupEnding);
            else
                File.Move(temporary, path);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be written: {fault.Message}");
            return false;
        }
    }

    /// <summary>
    /// The parsed file, or the parsed backup when the file is missing or damaged; none when there is neither.
    /// <paramref name="parse"/> answers null, or throws, for content that it can't use.
    /// </summary>
    public static T? Read<T>(string path, Func<byte[], T?> parse) where T : class
        => TryRead(path, parse) ?? TryRead(path + BackupEnding, parse);

    private static T? TryRead<T>(string path, Func<byte[], T?> parse) where T : class
    {
        try
        {
            if (!File.Exists(path))
                return null;
            var content = File.ReadAllBytes(path);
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
            File.Move(path, path + DamagedEnding, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} could not be read: {fault.Message}");
        }
        return null;
    }
}
