using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.IO;
using System.Linq;
using Engine;

namespace Nimbril;

/// <summary>
/// The game's files. A path lies below the folder of the player's data unless the call says that it is absolute.
/// </summary>
public static partial class FileHelper
{
    private static string DataFolder => Game.Current.Host.Folders.Data;

    public static string GetPath(string filename) => $"{DataFolder}/{filename}";

    public static string GetAbsolutePath(string path) => GetPath(path);

    private static string Resolve(string path, bool isAbsolute) => isAbsolute ? path : GetPath(path);

    /// <summary>Whether a name from outside may be part of a path: letters, digits, "-" and "_" can't lead anywhere else.</summary>
    public static bool IsPlainName([NotNullWhen(true)] string? name)
        => !string.IsNullOrEmpty(name) && name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_');

    /// <summary>
    /// Stores a text (or a list of saved games) as a file; the one before stays until this one is whole. False when that
    /// fails, also for a missing folder that is not to be made.
    /// </summary>
    public static bool SaveBinary<T>(
        T data, string path, bool isAbsolutePath = false, bool createDirectoryIfNotExists = false) where T : class
    {
        path = Resolve(path, isAbsolutePath);
        var folder = System.IO.Path.GetDirectoryName(path)!;
        string? error;
        if (createDirectoryIfNotExists || Directory.Exists(folder) || folder == System.IO.Path.GetFullPath(DataFolder))
        {
            if (SafeFile.Write(path, GameFile.Write(data), out error))
                return true;
        }
        else
        {
            error = $"There is no folder {folder}";
        }
        ReportSaveError(path, error);
        return false;
    }

    internal static void ReportSaveError(string path, string error)
    {
        if (RemoteConfig.LogSaveError)
            AnalyticsManager.LogEvent(EventAnalyticConfigs.SaveError, $"{System.IO.Path.GetFileName(path)}_{error.RemoveDoubleQuote()}");
    }

    /// <summary>Null for a file that is missing, damaged beyond its backup, or of another kind.</summary>
    public static T? LoadBinary<T>(string path, bool isAbsolutePath = false) where T : class
        => SafeFile.Read(Resolve(path, isAbsolutePath), content => GameFile.Read(content) as T);

    /// <summary>A built-in text, as a stored object (".bytes") or as a plain text file.</summary>
    public static T? LoadResourcesBinary<T>(string filename) where T : class
    {
        try
        {
            if (Game.Current.Host.Assets.Read(filename + ".bytes") is { } content)
                return GameFile.Read(content) as T;
        }
        catch (Exception fault) when (fault is IOException or ArgumentException or FormatException)
        {
            Log.Error($"The resource {filename} is damaged: {fault.Message}");
            return null;
        }
        return typeof(T) == typeof(string) ? Resources.Find<T>(filename) : null;
    }

    /// <summary>Nothing happens when there is no such file.</summary>
    public static void ReadFile(string path, Action<TextReader> callback, bool absolutePath = false)
    {
        path = Resolve(path, absolutePath);
        if (!File.Exists(path))
            return;
        using var reader = new StreamReader(path);
        callback(reader);
    }

    public static List<string> ReadLines(string path, bool absolutePath = false)
    {
        var lines = new List<string>();
        ReadLines(path, lines.Add, absolutePath);
        return lines;
    }

    public static void ReadLines(string path, Action<string> callback, bool absolutePath = false)
        => ReadFile(path, reader =>
        {
            while (reader.ReadLine() is { } line)
                callback(line);
        }, absolutePath);

    public static bool ExistsFolder(string path, bool absolutePath = false)
        => Directory.Exists(Resolve(path, absolutePath));

    public static void CreateFolder(string path, bool absolutePath = false)
        => Directory.CreateDirectory(Resolve(path, absolutePath));

    /// <summary>False when there was none. The file's backup goes with it.</summary>
    public static bool DeleteFile(string path, bool absolutePath = false)
        => SafeFile.Delete(Resolve(path, absolutePath));

    public static void DeleteBinary(string path, string filename) => DeleteFile($"{path}/{filename}.bytes");

    /// <inheritdoc cref="SafeFolder.Delete"/>
    public static bool DeleteDirectory(string path, bool absolutePath = false)
        => SafeFolder.Delete(Resolve(path, absolutePath));

    /// <summary>The names of the files that somebody saved there; null for a missing folder.</summary>
    public static List<string>? GetFilenames(string path, bool absolutePath = false)
    {
        path = Resolve(path, absolutePath);
        if (!Directory.Exists(path))
            return null;
        return [.. Directory.EnumerateFiles(path).Select(file => System.IO.Path.GetFileName(file)).Where(IsSaved)];

        static bool IsSaved(string name)
            => !name.EndsWith(".DS_Store") && !name.EndsWith(".meta") && !SafeFile.IsByproduct(name);
    }

    public static List<string>? GetFolderNames(string path, bool absolutePath = false)
    {
        path = Resolve(path, absolutePath);
        return !Directory.Exists(path) ? null
            : [.. Directory.EnumerateDirectories(path).Select(folder => System.IO.Path.GetFileName(folder))];
    }
}
