using System.Collections.Generic;

namespace Engine.Desktop;

/// <summary>A texture of glyphs. Its pixels are with the renderer alone, which gets each new glyph by itself.</summary>
internal sealed class GlyphPage
{
    /// <summary>Holds the letters of several screens.</summary>
    public const int Size = 1024;

    public GlyphPage() => Texture = new Texture(Size, Size, name: "glyphs") { IsPremultiplied = true, RendererData = this };

    public Texture Texture { get; }

    public ShelfPacker Room { get; } = new(Size, Size);

    /// <summary>What the renderer holds of it.</summary>
    public GlTexture? Uploaded { get; set; }

    /// <summary>The glyphs that the renderer lacks, the bottom row first.</summary>
    public Queue<(uint[] Pixels, int X, int Y, int Width, int Height)> News { get; } = new();
}
