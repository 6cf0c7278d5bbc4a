using System;
using System.IO;
using System.Linq;

namespace Engine;

/// <summary>
/// Fetches bundles and keeps them on the disk, one file for each name and version. The work is done beside the frames; every
/// answer comes in a later frame, and is null, with a log line, for what can't be read.
/// </summary>
public static class BundleCache
{
    private static readonly TimeSpan _downloadTimeOut = TimeSpan.FromMinutes(2);

    private static string Folder => Path.Combine(Game.Current.Host.Folders.Cache, "bundles");

    /// <summary>Null without a log line when that version isn't kept.</summary>
    public static void Read(string name, int version, Action<AssetBundle?> onRead)
    {
        var file = FileOf(name, version);
        Open(name, () => File.Exists(file) ? File.ReadAllBytes(file) : null, onRead);
    }

    /// <param name="onLoaded">Gets the zip too, to <see cref="Keep"/> it if the bundle is good.</param>
    public static void Download(string name, string address, Action<AssetBundle?, byte[]> onLoaded)
        => Web.Send(new WebRequest(address) { TimeOut = _downloadTimeOut, MaxReplyBytes = AssetBundle.MaxBytes }, reply =>
        {
            if (!reply.IsSuccess)
                Log.Warning($"The bundle {name} could not be fetched: {reply.Error}");
            Open(name, () => reply.IsSuccess ? reply.Body : null, bundle => onLoaded(bundle, reply.Body));
        });

    /// <summary>Tells whether it is on the disk.</summary>
    public static void Keep(string name, int version, byte[] zip, Action<bool> onKept)
        => new FileSaver().Begin(FileOf(name, version), zip, error => onKept(error is null));

    /// <summary>Removes every version of a bundle, or all but one.</summary>
    public static void Clear(string name, int? keptVersion = null) => TryClear(() =>
    {
        var kept = keptVersion is { } version ? FileOf(name, version) : null;
        foreach (var file in Directory.GetFiles(FolderOf(name)).Where(file => file != kept))
            File.Delete(file);
    });

    public static void ClearAll() => TryClear(static () => Directory.Delete(Folder, recursive: true));

    private static string FolderOf(string name)
        => name.Length > 0 && name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-')
            ? Path.Combine(Folder, name)
            : throw new ArgumentException($"\"{name}\" is no name for a bundle.", nameof(name));

    private static string FileOf(string name, int version) => Path.Combine(FolderOf(name), $"{version}.zip");

    private static void Open(string name, Func<byte[]?> read, Action<AssetBundle?> onOpened)
    {
        var game = Game.Current;
        game.Host.RunAside(() =>
        {
            try
            {
                var bundle = read() is { } zip ? AssetBundle.Open(zip) : null;
                game.Post(() => onOpened(bundle));
            }
            catch (Exception fault)
            {
                game.Post(() =>
                {
                    Log.Warning($"The bundle {name} is broken: {fault.Message}");
                    onOpened(null);
                });
            }
        });
    }

    private static void TryClear(Action clear)
    {
        try
        {
            clear();
        }
        catch (DirectoryNotFoundException)
        {
            // Nothing was kept.
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old bundles could not be removed: {fault.Message}");
        }
    }
}
