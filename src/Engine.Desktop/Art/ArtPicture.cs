using System;
using System.IO;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// A drawing's pixels as a sheet takes them: the bottom row first, colours multiplied by alpha, the edge repeated around
/// it, and behind them two smaller versions, each of half the size, for a drawing that is shown at less than its own.
/// They are held as <see cref="PixelRuns"/>, and not left to the garbage collector, which would keep many megabytes for long.
/// </summary>
internal sealed unsafe class ArtPicture : IDisposable
{
    public const int SmallerVersions = 2;

    /// <summary>So wide that smoothing never mixes in what lies beside it, not even in the smallest version.</summary>
    public const int Edge = 1 << SmallerVersions;

    private void* _words;
    private int _length;

    private ArtPicture(int width, int height, int length)
    {
        (Width, Height, _length) = (width, height, length);
        _words = NativeMemory.Alloc((nuint)length, sizeof(uint));
    }

    public int Width { get; }

    public int Height { get; }

    public PixelRuns Pixels => new(Words);

    private Span<uint> Words => _words is null ? throw new ObjectDisposedException(null) : new(_words, _length);

    /// <summary>What a drawing needs on a sheet: a multiple of 8, so that every version at every scale has whole pixels.</summary>
    public static int WithEdge(int length) => (length + 2 * Edge + 7) / 8 * 8;

    private static int CountPixels(int width, int height)
    {
        var count = width * height;
        return count + count / 4 + count / 16;
    }

    public static ArtPicture Pack(SKBitmap bitmap, int width, int height, int edge)
    {
        var picture = new ArtPicture(width, height, PixelRuns.Overhead + CountPixels(width, height));
        Fill(picture.Words[PixelRuns.Overhead..], bitmap, width, height, edge);
        picture._length = PixelRuns.Pack(picture.Words);
        picture._words = NativeMemory.Realloc(picture._words, (nuint)picture._length * sizeof(uint));
        return picture;
    }

    /// <summary>From the rest of the stream; null when that is not a whole picture of this size.</summary>
    public static ArtPicture? Read(Stream stream, int width, int height)
    {
        var count = CountPixels(width, height);
        var picture = new ArtPicture(width, height,
            (int)Math.Min((stream.Length - stream.Position) / sizeof(uint), PixelRuns.Overhead + count));
        var isWhole = false;
        try
        {
            stream.ReadExactly(MemoryMarshal.AsBytes(picture.Words));
            isWhole = PixelRuns.Count(picture.Words) == count;
            return isWhole ? picture : null;
        }
        finally
        {
            if (!isWhole)
                picture.Dispose();
        }
    }

    public void Write(Stream stream) => stream.Write(MemoryMarshal.AsBytes(Words));

    private static void Fill(Span<uint> pixels, SKBitmap bitmap, int width, int height, int edge)
    {
        var picture = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < height; row++)
        {
            var from = picture.Slice((bitmap.Height - 1 - Math.Clamp(row - edge, 0, bitmap.Height - 1)) * bitmap.Width, bitmap.Width);
            var to = pixels.Slice(row * width, width);
            to[..edge].Fill(from[0]);
            from.CopyTo(to[edge..]);
            to[(edge + from.Length)..].Fill(from[^1]);
        }
        var larger = pixels;
        for (int i = 0, wide = width, tall = height; i < SmallerVersions; i++, wide /= 2, tall /= 2)
        {
            var smaller = larger[(wide * tall)..];
            Shrink(larger, smaller, wide, tall);
            larger = smaller;
        }
    }

    /// <summary>The drawing alone, the top row first.</summary>
    public SKBitmap ToBitmap(int width, int height, int edge)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var pixels = new uint[Width * Height];
        Pixels.Unpack(pixels);
        for (var row = 0; row < height; row++)
            pixels.AsSpan((edge + row) * Width + edge, width).CopyTo(rows[((height - 1 - row) * width)..]);
        return bitmap;
    }

    public void Dispose()
    {
        NativeMemory.Free(_words);
        _words = null;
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
}
