using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Pictures of glyphs, white, drawn when they are first needed. When a page is full, all begins anew on the next: a text whose
/// letters lay on several pages would take a draw call for each change.
/// </summary>
internal sealed class GlyphAtlas
{
    private const int LargestGlyph = 256;

    private readonly Dictionary<Key, GlyphImage?> _images = [];
    private readonly SKPaint _paint = new() { Color = SKColors.White, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private GlyphPage _page = new();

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
        return new GlyphImage(_page.Texture, uv,
            new Rect(area.Left / (float)size, -area.Bottom / (float)size, area.Width / (float)size, area.Height / (float)size),
            HasColors: path is not { IsEmpty: false });
    }

    /// <summary>Its place on the current page. It has a clear edge of its own.</summary>
    private Rect Place(SKBitmap bitmap)
    {
        var (width, height) = (bitmap.Width, bitmap.Height);
        if (!_page.Room.TryPlace(width, height, out var x, out var y))
        {
            // Texts keep the page that they show.
            _images.Clear();
            _page = new GlyphPage();
            _page.Room.TryPlace(width, height, out x, out y);
        }
        var from = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var pixels = new uint[width * height];
        for (var row = 0; row < height; row++)
            from.Slice((height - 1 - row) * width, width).CopyTo(pixels.AsSpan(row * width));
        _page.News.Enqueue((pixels, x, y, width, height));
        return new Rect(new Vector2(x, y) / GlyphPage.Size, new Vector2(width, height) / GlyphPage.Size);
    }
}
