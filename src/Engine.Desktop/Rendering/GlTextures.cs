using System;
using System.Buffers;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What the renderer holds of one texture. When nobody refers to the texture any more, neither does the renderer.</summary>
internal sealed class GlTexture(GlTextures owner, uint id)
{
    private bool _isFreed;

    public GlTextures Owner => owner;

    public uint Id => id;

    /// <summary>Of the content; -1 before the first.</summary>
    public int Version { get; set; } = -1;

    ~GlTexture() => Free();

    /// <summary>With the next frame; a game that makes no garbage may wait long for the collector.</summary>
    public void Free()
    {
        if (!_isFreed)
            owner.Unused.Enqueue(id);
        _isFreed = true;
    }
}

/// <summary>Brings textures to the graphics card, and their changes, and frees what is no longer used.</summary>
internal sealed class GlTextures(GL gl)
{
    /// <summary>A picture is unpacked in bands of rows that stay in the processor's cache.</summary>
    private const int BandPixels = 1 << 16;

    /// <summary>Behind a curtain a frame begins no further drawing after so many pixels.</summary>
    private const int PixelsOfAFrame = 1 << 19;

    private readonly ArtAtlas _atlas = new();
    private readonly HashSet<SpriteArt> _due = [];
    private readonly Texture _white = new(1, 1, [uint.MaxValue]) { IsPremultiplied = true };
    private readonly Texture _nothing = new(1, 1, [0]) { IsPremultiplied = true };
    private readonly uint[] _band = new uint[BandPixels];
    private uint _bound;

    /// <summary>How long a frame waits for drawings from outside. After a wait in vain it is no more than a frame's time.</summary>
    private TimeSpan _patience = TimeSpan.FromSeconds(0.5);

    public bool IsComplete => _due.Count == 0;

    /// <summary>Textures to free; filled by the garbage collector's thread.</summary>
    public ConcurrentQueue<uint> Unused { get; } = new();

    /// <summary>Brings up to date all that a frame draws. A change in the middle of it would wait for what is drawn up to there.</summary>
    public void BeginFrame(DrawList list)
    {
        foreach (var art in _atlas.Arrange(list))
            _due.Add(art);
        while (Unused.TryDequeue(out var id))
            gl.DeleteTexture(id);
        _bound = 0;
        UploadDue(list.IsBehindCurtain);
        list.Relocate(ArtAtlas.Find);
        foreach (ref readonly var command in list.Commands)
            Update(command.State.Texture);
    }

    private void UploadDue(bool isThereTime)
    {
        var pixels = 0;
        var start = Stopwatch.GetTimestamp();
        foreach (var art in _due)
        {
            // It may have lost its place while it waited.
            if (art.Place is not null)
            {
                if (isThereTime && (art.IsComing || pixels >= PixelsOfAFrame))
                    continue;
                if (!art.IsReady(_patience - Stopwatch.GetElapsedTime(start)))
                {
                    _patience = TimeSpan.FromSeconds(1 / 60.0);
                    continue;
                }
                Upload(art);
                pixels += art.Texture.Width * art.Texture.Height;
            }
            _due.Remove(art);
        }
    }

    /// <summary>Room for pixels that come later.</summary>
    public GlTexture Create(Texture texture) => Create(texture.Width, texture.Height, texture.Filter, smallerVersions: 0);

    /// <summary>Makes the texture the current one, with its newest content; null stands for plain white.</summary>
    public GlTexture Bind(Texture? texture)
    {
        var held = Update(texture);
        Bind(held);
        return held;
    }

    /// <summary>Brings what has changed in it to the graphics card.</summary>
    private GlTexture Update(Texture? texture)
    {
        texture ??= _white;
        // A drawing that is late is on no sheet yet.
        if (texture.RendererData is SpriteArt)
            texture = _nothing;
        if (texture.RendererData is ArtSheet sheet)
        {
            return sheet.Uploaded ??= Create(sheet.Texture.Width * sheet.Scale / 2, sheet.Texture.Height * sheet.Scale / 2,
                TextureFilter.Smooth, ArtPicture.SmallerVersions);
        }
        if (texture.RendererData is GlyphPage page)
            return Update(page);
        if (texture.RendererData is not GlTexture held || held.Owner != this)
            texture.RendererData = held = Create(texture);
        if (held.Version != texture.Version)
        {
            Bind(held);
            held.Version = texture.Version;
            if (texture.HasPixels)
                Upload(texture);
        }
        return held;
    }

    private GlTexture Update(GlyphPage page)
    {
        if (page.Uploaded is not { } held)
        {
            page.Uploaded = held = Create(page.Texture);
            // Smoothing reads a little beside each glyph.
            Array.Clear(_band);
            for (var row = 0; row < GlyphPage.Size; row += BandPixels / GlyphPage.Size)
                Upload(_band, 0, row, GlyphPage.Size, BandPixels / GlyphPage.Size);
        }
        while (page.News.TryDequeue(out var glyph))
        {
            Bind(held);
            Upload(glyph.Pixels, glyph.X, glyph.Y, glyph.Width, glyph.Height);
        }
        return held;
    }

    private void Upload(SpriteArt art)
    {
        var (sheet, x, y) = art.Place!.Value;
        (x, y) = (x * sheet.Scale / 2, y * sheet.Scale / 2);
        Bind(sheet.Texture);
        using var picture = art.Take(sheet.Scale);
        var pixels = picture.Pixels;
        for (var level = 0; level <= ArtPicture.SmallerVersions; level++)
        {
            int width = picture.Width >> level, height = picture.Height >> level;
            for (int row = 0, rows; row < height; row += rows)
            {
                rows = Math.Min(BandPixels / width, height - row);
                pixels.Unpack(_band.AsSpan(0, width * rows));
                Upload(_band, x >> level, (y >> level) + row, width, rows, level);
            }
        }
    }

    private void Bind(GlTexture held)
    {
        if (_bound == held.Id)
            return;
        _bound = held.Id;
        gl.BindTexture(TextureTarget.Texture2D, _bound);
    }

    private GlTexture Create(int width, int height, TextureFilter filter, int smallerVersions)
    {
        var held = new GlTexture(this, gl.GenTexture());
        Bind(held);
        var near = filter == TextureFilter.Nearest;
        Set(TextureParameterName.TextureMagFilter, (int)(near ? TextureMagFilter.Nearest : TextureMagFilter.Linear));
        Set(TextureParameterName.TextureMinFilter, (int)(near ? TextureMinFilter.Nearest
            : smallerVersions > 0 ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear));
        Set(TextureParameterName.TextureMaxLevel, smallerVersions);
        Set(TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        for (var level = 0; level <= smallerVersions; level++)
            gl.ReserveTexture(width >> level, height >> level, level);
        return held;

        void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    private void Upload(Texture texture)
    {
        if (texture.IsPremultiplied)
        {
            Upload(texture.Pixels, 0, 0, texture.Width, texture.Height);
            return;
        }
        var count = texture.Width * texture.Height;
        var multiplied = ArrayPool<uint>.Shared.Rent(count);
        var pixels = texture.Pixels;
        for (var i = 0; i < count; i++)
            multiplied[i] = Multiply(pixels[i]);
        Upload(multiplied, 0, 0, texture.Width, texture.Height);
        ArrayPool<uint>.Shared.Return(multiplied);
    }

    private static uint Multiply(uint color)
    {
        var alpha = color >> 24;
        return alpha == 255 ? color
            : Part(color & 0xFF) | Part(color >> 8 & 0xFF) << 8 | Part(color >> 16 & 0xFF) << 16 | alpha << 24;

        uint Part(uint part) => (part * alpha + 127) / 255;
    }

    private void Upload(ReadOnlySpan<uint> pixels, int x, int y, int width, int height, int level = 0)
        => gl.TexSubImage2D(TextureTarget.Texture2D, level, x, y, (uint)width, (uint)height, PixelFormat.Rgba,
            PixelType.UnsignedByte, in MemoryMarshal.GetReference(pixels));
}
