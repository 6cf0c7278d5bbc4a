using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Pictures of glyphs, white, drawn when they are first needed.</summary>
internal sealed class GlyphAtlas
{
    /// <summary>Small, as the graphics card gets the whole page again with every new glyph.</summary>
    private const int PageSize = 512;

    /// <summary>A window that is slowly made larger asks for every size; then it is time to start anew.</summary>
    private const int MostPages = 48;

    private const int LargestGlyph = 256;

    private readonly Dictionary<Key, GlyphImage?> _images = [];
    private readonly SKPaint _paint = new() { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private Texture _page = null!;
    private ShelfPacker _room = new(0, 0);
    private int _pages;

    private readonly record struct Key(int Font, ushort Glyph, int Size, int Outline);

    public GlyphImage? Get(FontFace face, in ShapedGlyph glyph, float pixels, float outline)
    {
        var size = Math.Clamp((int)MathF.Round(pixels), 1, LargestGlyph);
        var key = new Key(glyph.Font, glyph.Glyph, size, (int)MathF.Round(outline * 1000));
        if (!_images.TryGetValue(key, out var image))
            _images[key] = image = Draw(face, glyph.Glyph, size, outline * size);
        return image;
    }

    private GlyphImage? Draw(FontFace face, ushort glyph, int size, float line)
    {
        using var font = new SKFont(face.Typeface, size) { Subpixel = true, Hinting = SKFontHinting.None };
        using var path = font.GetGlyphPath(glyph);
        // Coloured signs have a picture in place of a path.
        var bounds = path?.Bounds ?? SKRect.Empty;
        if (bounds.IsEmpty)
            font.MeasureText([glyph], out bounds);
        if (bounds.IsEmpty)
            return null;
        bounds.Inflate(line / 2 + 1, line / 2 + 1);
        var area = SKRectI.Ceiling(bounds, outwards: true);

        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(-area.Left, -area.Top);
        (_paint.Style, _paint.StrokeWidth) = (line > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, line);
        if (path is { IsEmpty: false })
        {
            canvas.DrawPath(path, _paint);
        }
        else
        {
            using var sign = SKTextBlob.Create(MemoryMarshal.AsBytes([glyph]), SKTextEncoding.GlyphId, font);
            canvas.DrawText(sign, 0, 0, _paint);
        }
        var uv = Place(bitmap);
        return new GlyphImage(_page, uv,
            new Rect(area.Left / (float)size, -area.Bottom / (float)size, area.Width / (float)size, area.Height / (float)size));
    }

    /// <summary>Its place on the current page. It has a clear edge of its own.</summary>
    private Rect Place(SKBitmap bitmap)
    {
        if (!_room.TryPlace(bitmap.Width, bitmap.Height, out var x, out var y))
        {
            if (++_pages > MostPages)
            {
                // Texts keep the pages that they still show.
                _images.Clear();
                _pages = 1;
            }
            _page = new Texture(PageSize, PageSize, name: "glyphs") { IsPremultiplied = true };
            _room = new ShelfPacker(PageSize, PageSize);
            _room.TryPlace(bitmap.Width, bitmap.Height, out x, out y);
        }
        var from = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < bitmap.Height; row++)
            from.Slice((bitmap.Height - 1 - row) * bitmap.Width, bitmap.Width).CopyTo(_page.Pixels[((y + row) * PageSize + x)..]);
        _page.Apply();
        return new Rect(x / (float)PageSize, y / (float)PageSize, bitmap.Width / (float)PageSize, bitmap.Height / (float)PageSize);
    }
}
