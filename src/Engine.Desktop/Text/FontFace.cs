using System;
using System.Collections.Generic;
using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Desktop;

/// <summary>One font: its glyphs for a run of text, and their shapes.</summary>
internal sealed class FontFace
{
    /// <summary>Units of the font size in which distances come.</summary>
    private const int Scale = 1 << 14;

    private readonly Font _font;
    private readonly Buffer _buffer = new();

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var data = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(data, index);
        _font = new Font(face);
        _font.SetScale(Scale, Scale);
    }

    public SKTypeface Typeface { get; }

    public bool Has(Rune rune) => _font.TryGetNominalGlyph(rune.Value, out _);

    /// <summary>Appends the glyphs of a part of the text from left to right.</summary>
    public void Shape(ReadOnlySpan<char> text, int start, int length, bool isRightToLeft, int number, List<ShapedGlyph> result)
    {
        _buffer.ClearContents();
        // All of the text is given, as letters take the form that their neighbours ask for.
        _buffer.AddUtf16(text, start, length);
        _buffer.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        _buffer.GuessSegmentProperties();
        _font.Shape(_buffer);
        var glyphs = _buffer.GetGlyphInfoSpan();
        var places = _buffer.GetGlyphPositionSpan();
        for (var i = 0; i < glyphs.Length; i++)
        {
            var place = places[i];
            result.Add(new ShapedGlyph(number, (ushort)glyphs[i].Codepoint, (int)glyphs[i].Cluster,
                place.XAdvance / (float)Scale, new Vector2(place.XOffset, place.YOffset) / Scale));
        }
    }
}
