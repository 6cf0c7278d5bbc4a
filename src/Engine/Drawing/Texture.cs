using System;

namespace Engine;

public enum TextureFilter
{
    Smooth,
    Nearest,
}

/// <summary>
/// A grid of pixels, the bottom row first. Its pixels may live in memory, where they can be read and written, or only
/// with the renderer (then <see cref="HasPixels"/> is false). Coordinates in it have v = 0 at the bottom.
/// </summary>
public sealed class Texture
{
    private uint[]? _pixels;

    public Texture(int width, int height, uint[]? pixels = null, string name = "")
    {
        if (pixels is not null && pixels.Length != width * height)
            throw new ArgumentException("The pixels don't fill the texture.", nameof(pixels));
        (Width, Height, _pixels, Name) = (width, height, pixels, name);
    }

    public string Name { get; set; }

    public int Width { get; }

    public int Height { get; }

    public TextureFilter Filter { get; set; }

    /// <summary>True when the colours are already multiplied by alpha, as the vector art is.</summary>
    public bool IsPremultiplied { get; init; }

    public bool HasPixels => _pixels is not null;

    /// <summary>Packed colours (see <see cref="Color.Packed"/>); after writing to them call <see cref="Apply"/>.</summary>
    public Span<uint> Pixels => _pixels ??= new uint[Width * Height];

    /// <summary>Grows with every <see cref="Apply"/>; the renderer compares it with what it holds.</summary>
    public int Version { get; private set; }

    /// <summary>Makes the changed pixels visible from the next drawing on.</summary>
    public void Apply() => Version++;

    /// <summary>The renderer's own handle of it, and its place to keep it.</summary>
    public object? RendererData { get; set; }
}
