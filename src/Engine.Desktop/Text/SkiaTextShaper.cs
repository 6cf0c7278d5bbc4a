using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Text;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Texts in the game's own font, of which bold is the extra bold cut; what it lacks comes from the fonts of the system.
/// </summary>
public sealed class SkiaTextShaper : ITextShaper
{
    private readonly List<FontFace> faces = [];
    private readonly Dictionary<(int Rune, bool Bold), int> found = [];
    private readonly TextRuns runs = new();
    private readonly GlyphAtlas atlas = new();
    private readonly Func<Rune, bool, int, int> findFont;

    /// <param name="fontFolder">Holds the font's files.</param>
    public SkiaTextShaper(string fontFolder)
    {
        foreach (var cut in (ReadOnlySpan<string>)["Bold", "ExtraBold"])
            faces.Add(new FontFace(SKTypeface.FromFile(Path.Combine(fontFolder, $"OpenSans-{cut}.ttf")) ?? SKTypeface.Default));
        using var font = new SKFont(faces[0].Typeface, 1);
        (Ascent, Descent) = (-font.Metrics.Ascent, font.Metrics.Descent);
        findFont = FindFont;
    }

    public float Ascent { get; }

    public float Descent { get; }

    public void Shape(ReadOnlySpan<char> text, bool bold, List<ShapedGlyph> result)
    {
        foreach (var run in runs.Cut(text, bold, findFont))
            faces[run.Font].Shape(text, run.Start, run.Length, isRightToLeft: run.Level % 2 == 1, run.Font, result);
    }

    public GlyphImage? GetImage(in ShapedGlyph glyph, float pixels, float outline) => atlas.Get(faces[glyph.Font], glyph, pixels, outline);

    private int FindFont(Rune rune, bool bold, int before)
    {
        // Accents and joiners belong to the sign before them.
        if (before >= 0 && Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format)
            return before;
        if (!found.TryGetValue((rune.Value, bold), out var font))
            found[(rune.Value, bold)] = font = Search(rune, bold);
        return font;
    }

    private int Search(Rune rune, bool bold)
    {
        var own = bold ? 1 : 0;
        if (faces[own].Has(rune))
            return own;
        var known = faces.FindIndex(2, face => face.Has(rune));
        if (known >= 0)
            return known;
        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, rune.Value) is not { } typeface)
            return own;
        faces.Add(new FontFace(typeface));
        return faces.Count - 1;
    }
}
