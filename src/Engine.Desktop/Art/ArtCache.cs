using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Engine.Desktop;

/// <summary>
/// Draws, and keeps what was drawn for the next start, a file for each name. It begins with the drawing's hash, so a drawing
/// that has changed replaces its old picture. Works on any thread.
/// </summary>
/// <param name="freeBytes">Stands in for the disk's answer.</param>
/// <param name="maxBytes">All drawings of the game, for a small window and for a large one, take 620 MB.</param>
internal sealed class ArtCache(string folder, Func<long>? freeBytes = null, long maxBytes = 1 << 30)
{
    private const string Ending = ".pixels";

    /// <summary>With less free space nothing more is kept: saved games need it.</summary>
    private const long SpaceToKeep = 256 << 20;

    /// <summary>With less, what was kept is deleted.</summary>
    private const long SpaceToGiveWay = 16 << 20;

    private long FreeBytes => freeBytes?.Invoke() ?? new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace;

    /// <summary>Empties the cache when the disk is nearly full.</summary>
    public void GiveWay()
    {
        try
        {
            if (Directory.Exists(folder) && FreeBytes < SpaceToGiveWay)
                Shrink(0);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // There is nothing more to give.
        }
    }

    /// <summary>Keeps at most so many bytes, those that were drawn last.</summary>
    private void Shrink(long bytes)
    {
        foreach (var file in new DirectoryInfo(folder).GetFiles($"*{Ending}*").OrderByDescending(static file => file.LastWriteTimeUtc))
        {
            if ((bytes -= file.Length) < 0)
                file.Delete();
        }
    }

    /// <summary>A network path has no drive to ask, which is an ArgumentException.</summary>
    private static bool IsDiskFault(Exception fault) => fault is IOException or UnauthorizedAccessException or ArgumentException;

    private string FileOf(Drawing drawing, int scale) => Path.Combine(folder, $"{drawing.NameHash:x16}-{scale}{Ending}");

    /// <summary>The caller disposes of the picture.</summary>
    public ArtPicture Get(Drawing drawing, int scale, out string? fault, bool isUrgent = true)
    {
        var (width, height) = (ArtPicture.WithEdge(drawing.Width) * scale / 2, ArtPicture.WithEdge(drawing.Height) * scale / 2);
        fault = null;
        if (Read(drawing, scale, width, height) is { } kept)
            return kept;
        using var bitmap = drawing.Draw(scale, out fault, isUrgent);
        var picture = ArtPicture.Pack(bitmap, width, height, ArtPicture.Edge * scale / 2);
        // What is broken is drawn anew at each start, and so named in each log.
        if (fault is null)
            Keep(drawing, scale, picture);
        return picture;
    }

    /// <summary>Draws what isn't kept yet.</summary>
    public void Prepare(IEnumerable<Drawing> drawings, int scale)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var hasGrown = false;
            foreach (var drawing in drawings)
            {
                using var kept = Open(drawing, scale);
                if (kept is not null || FreeBytes < SpaceToKeep)
                    continue;
                Get(drawing, scale, out _, isUrgent: false).Dispose();
                hasGrown = true;
            }
            if (hasGrown)
                Shrink(maxBytes);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // Then drawings are made when they are needed.
        }
    }

    /// <summary>At the first pixel; null when the drawing isn't kept as it looks now.</summary>
    private FileStream? Open(Drawing drawing, int scale)
    {
        var file = FileOf(drawing, scale);
        if (!File.Exists(file))
            return null;
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        Span<byte> hash = stackalloc byte[sizeof(ulong)];
        if (stream.Read(hash) == hash.Length && BitConverter.ToUInt64(hash) == drawing.Hash)
            return stream;
        stream.Dispose();
        return null;
    }

    private ArtPicture? Read(Drawing drawing, int scale, int width, int height)
    {
        try
        {
            using var stream = Open(drawing, scale);
            return stream is null ? null : ArtPicture.Read(stream, width, height);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            return null;
        }
    }

    private void Keep(Drawing drawing, int scale, ArtPicture picture)
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (FreeBytes < SpaceToKeep)
                return;
            var file = FileOf(drawing, scale);
            var temporary = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            {
                stream.Write(BitConverter.GetBytes(drawing.Hash));
                picture.Write(stream);
            }
            File.Move(temporary, file, overwrite: true);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // Without a place to keep it the drawing is made at each start; that is all.
        }
    }
}
