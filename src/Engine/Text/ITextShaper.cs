using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>One drawn sign, in fractions of the font size.</summary>
/// <param name="Font">The shaper's number for the font, as fall-back fonts may take part.</param>
/// <param name="Glyph">The font's number for the sign.</param>
/// <param name="Start">The first character that it stands for.</param>
/// <param name="Advance">How far the pen moves.</param>
public readonly record struct ShapedGlyph(int Font, ushort Glyph, int Start, float Advance, Vector2 Offset);

/// <summary>A glyph's picture in an atlas.</summary>
/// <param name="Bounds">Its place relative to the pen, in fractions of the font size, y up.</param>
/// <param name="HasColors">Of its own, whatever the text's are.</param>
public readonly record struct GlyphImage(Texture Texture, Rect Uv, Rect Bounds, bool HasColors = false);

/// <summary>Turns characters into glyphs and, where one can see, glyphs into pictures.</summary>
public interface ITextShaper
{
    /// <summary>From the baseline up, in fractions of the font size.</summary>
    float Ascent { get; }

    /// <summary>From the baseline down, as a positive fraction.</summary>
    float Descent { get; }

    /// <summary>
    /// Appends the glyphs of a word or a part of one, whose letters all run the same way, in their order from left to
    /// right. The same letters give the same glyphs.
    /// </summary>
    void Shape(ReadOnlySpan<char> letters, bool bold, bool isRightToLeft, List<ShapedGlyph> result);

    /// <summary>
    /// The picture of a glyph at a size in pixels: its filled form, or, with a width (a fraction of the size), its
    /// outline with round joins. Null for what has no ink.
    /// </summary>
    GlyphImage? GetImage(in ShapedGlyph glyph, float pixels, float outline);

    /// <summary>Prefers this font of the system, in texts to come, for signs that the game's own font lacks.</summary>
    void AddFallback(string family) { }

    /// <summary>The same for the content of a font file. False when it can't be used.</summary>
    bool AddFallback(byte[] font) => false;

    /// <summary>Chooses the fonts of the system anew for a language such as "ja": Chinese and Japanese draw one sign differently.</summary>
    void UseLanguage(string code) { }

    /// <summary>Some font has each of the signs.</summary>
    bool CanShow(string text) => true;
}

/// <summary>
/// Lays out texts without a font, the same way on every machine. Letters are boxes; the place in the texture tells which.
/// </summary>
internal sealed class PlainTextShaper : ITextShaper
{
    private const string Narrow = "iljI.,:;'|!()[] ftr";
    private const string Wide = "mwMW@%";

    private readonly Texture _texture = new(1, 1, name: "letters");

    public float Ascent => 1.07f;

    public float Descent => 0.29f;

    public string MissingSigns { get; set; } = "";

    /// <summary>Any file has all signs.</summary>
    public bool AddFallback(byte[] font)
    {
        MissingSigns = "";
        return true;
    }

    public bool CanShow(string text) => !text.AsSpan().ContainsAny(MissingSigns);

    public void Shape(ReadOnlySpan<char> letters, bool bold, bool isRightToLeft, List<ShapedGlyph> result)
    {
        var first = result.Count;
        for (var i = 0; i < letters.Length; i++)
        {
            if (!char.IsLowSurrogate(letters[i]))
                result.Add(new ShapedGlyph(0, letters[i], i, WidthOf(letters[i]), default));
        }
        if (isRightToLeft)
            result.Reverse(first, result.Count - first);
    }

    public GlyphImage? GetImage(in ShapedGlyph glyph, float pixels, float outline)
    {
        if (glyph.Glyph == ' ')
            return null;
        var size = new Vector2(WidthOf((char)glyph.Glyph), 0.7f) + new Vector2(outline);
        return new GlyphImage(_texture, new Rect(glyph.Glyph, 0, 1, 1), new Rect(new Vector2(-outline / 2), size));
    }

    private static float WidthOf(char letter)
        => Narrow.Contains(letter) ? 0.3f : Wide.Contains(letter) ? 0.9f : letter >= 0x2E80 ? 1f : 0.6f;
}
