using System;
using System.Buffers;
using System.Collections.Generic;
using System.IO;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using System.Threading.Tasks;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Many drawings in one texture. They are drawn when they are first needed, and the pixels are kept in a file for the
/// next start. Drawings are placed in units that are the same at any resolution.
/// </summary>
internal sealed class ArtSheet
{
    /// <summary>Each of half the size of the one before; for drawings that are shown at less than their size.</summary>
    public const int SmallerVersions = 2;

    /// <summary>
    /// Around each drawing its edge is repeated, so that smoothing never mixes in what lies beside it, not even in the
    /// smallest version.
    /// </summary>
    public const int Edge = 1 << SmallerVersions;

    public const string FileEnding = ".pixels";

    private readonly List<Drawing> drawings = [];
    private readonly List<string> faults = [];
    private readonly ShelfPacker packer;
    private readonly string folder;

    /// <param name="size">The largest width and height; as high as what is in it in the end.</param>
    public ArtSheet(int size, string folder)
    {
        (Width, this.folder) = (size, folder);
        packer = new ShelfPacker(size, size);
    }

    /// <summary>A sheet for one large drawing.</summary>
    public ArtSheet(Drawing drawing, string folder)
    {
        (Width, this.folder) = (WithEdge(drawing.Width), folder);
        packer = new ShelfPacker(Width, WithEdge(drawing.Height));
        TryAdd(drawing);
    }

    public IReadOnlyList<Drawing> Drawings => drawings;

    /// <summary>Begins the name of each file that it keeps; another for other drawings.</summary>
    public string Name { get; private set; } = "";

    /// <summary>In units.</summary>
    public int Width { get; }

    public int Height => packer.Top;

    /// <summary>What the renderer holds of it.</summary>
    public GlTexture? Uploaded { get; set; }

    /// <summary>Pixels for a unit, as the renderer should show it next.</summary>
    public int Scale { get; set; } = 1;

    public bool TryAdd(Drawing drawing)
    {
        if (!packer.TryPlace(WithEdge(drawing.Width), WithEdge(drawing.Height), out var x, out var y))
            return false;
        (drawing.X, drawing.Y) = (x + Edge, y + Edge);
        drawings.Add(drawing);
        return true;
    }

    private static int WithEdge(int length) => (length + 3 * Edge - 1) / Edge * Edge;

    /// <summary>Call it when all drawings are in.</summary>
    public Texture Finish()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var drawing in drawings)
            hash.AppendData(Encoding.UTF8.GetBytes($"{drawing.X} {drawing.Y} {drawing.Header.Detail} {drawing.Paint} {drawing.Svg}"));
        Name = Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 12));
        return new Texture(Width, Height, name: "drawings") { IsPremultiplied = true, RendererData = this };
    }

    private string FileOf(int scale) => Path.Combine(folder, $"{Name}-{scale}{FileEnding}");

    /// <summary>Draws it for later, unless that was done at an earlier start.</summary>
    public void Prepare(int scale)
    {
        lock (drawings)
        {
            if (!File.Exists(FileOf(scale)))
                ArrayPool<uint>.Shared.Return(Draw(scale));
        }
    }

    /// <summary>
    /// All pixels, the bottom row first, colours multiplied by alpha; behind them those of the smaller versions. Give the
    /// array back to the shared pool.
    /// </summary>
    public uint[] GetPixels(int scale)
    {
        lock (drawings)
        {
            var pixels = Read(FileOf(scale), Count(scale)) ?? Draw(scale);
            foreach (var fault in faults)
                Log.Error(fault);
            faults.Clear();
            return pixels;
        }
    }

    private int Count(int scale)
    {
        var count = Width * scale * Height * scale;
        return count + count / 4 + count / 16;
    }

    private static uint[]? Read(string file, int count)
    {
        try
        {
            if (!File.Exists(file))
                return null;
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, 0);
            if (stream.Length != count * (long)sizeof(uint))
                return null;
            var pixels = ArrayPool<uint>.Shared.Rent(count);
            stream.ReadExactly(MemoryMarshal.AsBytes(pixels.AsSpan(0, count)));
            return pixels;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private uint[] Draw(int scale)
    {
        var count = Count(scale);
        var pixels = ArrayPool<uint>.Shared.Rent(count);
        pixels.AsSpan(0, count).Clear();
        var found = new List<string>[drawings.Count];
        Parallel.For(0, drawings.Count, i =>
        {
            using var bitmap = drawings[i].Draw(scale, found[i] = []);
            Place(bitmap, pixels, Width * scale, drawings[i].X * scale, drawings[i].Y * scale, Edge * scale);
        });
        int width = Width * scale, height = Height * scale;
        var larger = pixels.AsSpan();
        for (var i = 0; i < SmallerVersions; i++, width /= 2, height /= 2)
        {
            var smaller = larger[(width * height)..];
            Shrink(larger, smaller, width, height);
            larger = smaller;
        }
        faults.Clear();
        foreach (var some in found)
            faults.AddRange(some);
        // What is broken is drawn anew at each start, and so named in each log.
        if (faults.Count == 0)
            Keep(FileOf(scale), pixels.AsSpan(0, count));
        return pixels;
    }

    private static void Place(SKBitmap bitmap, uint[] pixels, int rowLength, int x, int y, int edge)
    {
        var picture = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int width = bitmap.Width, height = bitmap.Height;
        for (var row = -edge; row < height + edge; row++)
        {
            var from = picture.Slice((height - 1 - Math.Clamp(row, 0, height - 1)) * width, width);
            var to = pixels.AsSpan((y + row) * rowLength + x - edge, width + 2 * edge);
            from.CopyTo(to[edge..]);
            to[..edge].Fill(from[0]);
            to[^edge..].Fill(from[^1]);
        }
    }

    /// <summary>Makes one pixel of four.</summary>
    private static void Shrink(ReadOnlySpan<uint> from, Span<uint> to, int width, int height)
    {
        const uint Half = 0x00FF00FF, Round = 0x00020002;
        for (var y = 0; y < height; y += 2)
        {
            ReadOnlySpan<uint> lower = from.Slice(y * width, width), upper = from.Slice((y + 1) * width, width);
            var row = to.Slice(y / 2 * (width / 2), width / 2);
            for (var x = 0; x < row.Length; x++)
            {
                uint a = lower[2 * x], b = lower[2 * x + 1], c = upper[2 * x], d = upper[2 * x + 1];
                var redBlue = ((a & Half) + (b & Half) + (c & Half) + (d & Half) + Round) >> 2 & Half;
                var greenAlpha = ((a >> 8 & Half) + (b >> 8 & Half) + (c >> 8 & Half) + (d >> 8 & Half) + Round) >> 2 & Half;
                row[x] = redBlue | greenAlpha << 8;
            }
        }
    }

    /// <summary>Without a place to keep it the sheet is drawn at each start; that is all.</summary>
    private static void Keep(string file, ReadOnlySpan<uint> pixels)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var temporary = $"{file}.{Environment.ProcessId}";
            using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write))
                stream.Write(MemoryMarshal.AsBytes(pixels));
            File.Move(temporary, file, overwrite: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
        }
    }
}
