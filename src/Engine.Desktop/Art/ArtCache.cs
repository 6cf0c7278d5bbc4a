using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>Draws, and keeps what was drawn for the next start, a file for each picture. Works on any thread.</summary>
/// <param name="freeBytes">Stands in for the disk's answer.</param>
internal sealed class ArtCache(string folder, Func<long>? freeBytes = null)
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
            if (!Directory.Exists(folder) || FreeBytes >= SpaceToGiveWay)
                return;
            foreach (var file in Directory.GetFiles(folder, $"*{Ending}*"))
                File.Delete(file);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // There is nothing more to give.
        }
    }

    /// <summary>A network path has no drive to ask, which is an ArgumentException.</summary>
    private static bool IsDiskFault(Exception fault) => fault is IOException or UnauthorizedAccessException or ArgumentException;

    private static string NameOf(Drawing drawing, int scale) => $"{drawing.Hash:x16}-{scale}{Ending}";

    public ArtPicture Get(Drawing drawing, int scale, out string? fault)
    {
        var file = Path.Combine(folder, NameOf(drawing, scale));
        int width = ArtPicture.WithEdge(drawing.Width) * scale / 2, height = ArtPicture.WithEdge(drawing.Height) * scale / 2;
        fault = null;
        if (Read(file, ArtPicture.CountPixels(width, height)) is { } known)
            return new ArtPicture(width, height, known);
        using var bitmap = drawing.Draw(scale, out fault);
        var picture = ArtPicture.Make(bitmap, width, height, ArtPicture.Edge * scale / 2);
        // What is broken is drawn anew at each start, and so named in each log.
        if (fault is null)
            Keep(file, picture.Pixels);
        return picture;
    }

    /// <summary>Draws what isn't kept yet, and removes the files of drawings that have changed since.</summary>
    public void Prepare(IEnumerable<Drawing> all, int scale)
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (FreeBytes < SpaceToKeep)
                return;
            var old = new HashSet<string>();
            foreach (var file in Directory.EnumerateFiles(folder, $"*-{scale}{Ending}"))
                old.Add(Path.GetFileName(file));
            var missing = new List<Drawing>();
            foreach (var drawing in all)
            {
                if (!old.Remove(NameOf(drawing, scale)))
                    missing.Add(drawing);
            }
            var besideTheGame = new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
            Parallel.ForEach(missing, besideTheGame, drawing => Get(drawing, scale, out _));
            foreach (var file in old)
                File.Delete(Path.Combine(folder, file));
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // Then drawings are made when they are needed.
        }
    }

    private static uint[]? Read(string file, int count)
    {
        try
        {
            if (!File.Exists(file))
                return null;
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            using var content = new DeflateStream(stream, CompressionMode.Decompress);
            var pixels = GC.AllocateUninitializedArray<uint>(count);
            content.ReadExactly(MemoryMarshal.AsBytes(pixels.AsSpan()));
            return pixels;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return null;
        }
    }

    private void Keep(string file, ReadOnlySpan<uint> pixels)
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (FreeBytes < SpaceToKeep)
                return;
            var temporary = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            using (var content = new DeflateStream(stream, CompressionLevel.Fastest))
                content.Write(MemoryMarshal.AsBytes(pixels));
            File.Move(temporary, file, overwrite: true);
        }
        catch (Exception fault) when (IsDiskFault(fault))
        {
            // Without a place to keep it the drawing is made at each start; that is all.
        }
    }
}
