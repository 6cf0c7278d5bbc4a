using System;
using System.Collections.Generic;

namespace Engine.Desktop;

/// <summary>
/// Many small pictures packed into one texture, the bottom row first, colours multiplied by alpha. Pictures lie in
/// shelves; the renderer takes only the rows that changed.
/// </summary>
internal sealed class PixelSheet
{
    /// <summary>Each of half the size of the one before.</summary>
    public const int SmallerVersions = 2;

    private readonly int gap;
    private readonly List<Shelf> shelves = [];
    private int top;
    private int changedFrom = int.MaxValue, changedTo;

    /// <param name="size">Width and height.</param>
    /// <param name="gap">
    /// Free pixels around each picture. The innermost repeat its edge, so that smoothing never mixes in what is beside it.
    /// </param>
    /// <param name="isShrinkable">Keeps smaller versions, for pictures that are also shown at less than their size.</param>
    public PixelSheet(string name, int size, int gap, bool isShrinkable)
    {
        (Size, this.gap, IsShrinkable) = (size, gap, isShrinkable);
        Pixels = new uint[size * size];
        Texture = new Texture(size, size, name: name) { IsPremultiplied = true, RendererData = this };
    }

    public Texture Texture { get; }

    public bool IsShrinkable { get; }

    /// <summary>Width and height of the pixels; may be a multiple of the texture's, which keeps its size for the game.</summary>
    public int Size { get; private set; }

    public uint[] Pixels { get; private set; }

    /// <summary>The renderer's handle.</summary>
    public GlTexture? Uploaded { get; set; }

    /// <summary>Finds room; false when the sheet is full.</summary>
    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        int needed = width + 2 * gap, tall = height + 2 * gap;
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            // A much taller shelf is kept for pictures that need it, as long as there is room for a new one.
            var fits = shelf.Height >= tall && Size - shelf.Used >= needed && (shelf.Height <= tall * 5 / 4 || top + tall > Size);
            if (fits && (best is null || shelf.Height < best.Height))
                best = shelf;
        }
        if (best is null)
        {
            if (needed > Size || top + tall > Size)
                return false;
            shelves.Add(best = new Shelf(top, tall));
            top += tall;
        }
        (x, y) = (best.Used + gap, best.Bottom + gap);
        best.Used += needed;
        return true;
    }

    /// <summary>Puts a picture in its place and repeats its edge once around it.</summary>
    public void Write(int x, int y, int width, int height, ReadOnlySpan<uint> picture)
    {
        Write(Pixels, Size, x, y, width, height, picture);
        changedFrom = Math.Min(changedFrom, y - 1);
        changedTo = Math.Max(changedTo, y + height + 1);
    }

    public static void Write(uint[] pixels, int size, int x, int y, int width, int height, ReadOnlySpan<uint> picture)
    {
        for (var row = -1; row <= height; row++)
        {
            var from = picture.Slice(Math.Clamp(row, 0, height - 1) * width, width);
            var to = pixels.AsSpan((y + row) * size + x - 1, width + 2);
            from.CopyTo(to[1..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }
    }

    /// <summary>The same pictures in the same places, drawn larger.</summary>
    public void Replace(uint[] pixels, int size)
    {
        (Pixels, Size) = (pixels, size);
        Uploaded = null;
    }

    /// <summary>The rows that changed since the last call.</summary>
    public bool TakeChanges(out int firstRow, out int count)
    {
        (firstRow, count) = (changedFrom, changedTo - changedFrom);
        (changedFrom, changedTo) = (int.MaxValue, 0);
        return count > 0;
    }

    private sealed class Shelf(int bottom, int height)
    {
        public int Bottom => bottom;

        public int Height => height;

        public int Used { get; set; }
    }
}
