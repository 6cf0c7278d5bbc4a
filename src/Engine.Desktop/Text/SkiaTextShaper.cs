/*
 * Splits a text into runs that one font can show, has each run shaped, and gets the pictures of
 * the glyphs. A font is known by its index in _faces: 0 is the bold cut, 1 the extra bold, and
 * fallbacks follow. Faces are only ever added, since shaped glyphs carry the index and GetImage
 * looks it up. _found remembers the font chosen for each character and weight, so it is cleared
 * whenever a fallback goes to the front or the language changes.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Texts in the game's own font, of which bold is the extra bold cut; what it lacks comes from the fonts of the system.
/// </summary>
public sealed class SkiaTextShaper : ITextShaper
{
    private readonly List<FontFace> _faces = [];
    private readonly Dictionary<(int Rune, bool Bold), int> _found = [];
    private readonly GlyphAtlas _atlas = new();

    /// <summary>The numbers of the system's fonts that serve the language, the preferred one first.</summary>
    private readonly List<int> _fallbacks = [];

    /// <summary>The numbers of the fonts that came as files.</summary>
    private readonly Dictionary<byte[], int> _files = [];

    private string[]? _language;

    /// <param name="fontFolder">Holds the font's files.</param>
    public SkiaTextShaper(string fontFolder)
    {
        foreach (var cut in (ReadOnlySpan<string>)["Bold", "ExtraBold"])
            _faces.Add(new FontFace(SKTypeface.FromFile(Path.Combine(fontFolder, $"OpenSans-{cut}.ttf")) ?? SKTypeface.Default));
        // At size 1 the metrics are parts of the font size. Skia counts downwards, so the ascent
        // comes negative and is turned round.
        using var font = new SKFont(_faces[0].Typeface, 1);
        (Ascent, Descent) = (-font.Metrics.Ascent, font.Metrics.Descent);
    }

    public float Ascent { get; }

    public float Descent { get; }

    public void Shape(ReadOnlySpan<char> letters, bool bold, bool isRightToLeft, List<ShapedGlyph> result)
    {
        // Glyphs that the list already held stay in front, untouched.
        var first = result.Count;
        for (var start = 0; start < letters.Length;)
        {
            // No font yet: the first character always joins the run, so each round moves on by at
            // least one.
            var (font, end) = (-1, start);
            while (end < letters.Length)
            {
                Rune.DecodeFromUtf16(letters[end..], out var rune, out var length);
                var next = FindFont(rune, bold, font);
                if (font >= 0 && next != font)
                    break;
                (font, end) = (next, end + length);
            }
            var count = result.Count;
            _faces[font].Shape(letters, start, end - start, isRightToLeft, font, result);
            // What comes later stands further left.
            if (isRightToLeft && count > first)
                MoveToFront(result, first, count);
            start = end;
        }
    }

    public void AddFallback(string family)
    {
        if (SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is not { } typeface)
            return;
        _fallbacks.Insert(0, NumberOf(typeface));
        _found.Clear();
    }

    public bool AddFallback(byte[] font)
    {
        // Arrays are compared by reference, so the same array gets its old number, while an equal
        // copy counts as a new font.
        if (!_files.TryGetValue(font, out var number))
        {
            using var data = SKData.CreateCopy(font);
            if (SKTypeface.FromData(data) is not { } typeface)
                return false;
            _faces.Add(new FontFace(typeface));
            _files[font] = number = _faces.Count - 1;
        }
        // The latest comes first: after A and then B, B is asked before A.
        _fallbacks.Insert(0, number);
        _found.Clear();
        return true;
    }

    public void UseLanguage(string code)
    {
        // The faces stay, as earlier texts still use their numbers; only the order of search
        // starts anew.
        _language = [code];
        _fallbacks.Clear();
        _found.Clear();
    }

    /// <summary>
    /// FindFont names a font even when none has the character, so that font has to be asked again.
    /// An empty text can be shown.
    /// </summary>
    public bool CanShow(string text) => text.EnumerateRunes().All(rune => _faces[FindFont(rune, bold: true, before: -1)].Has(rune));

    private static void MoveToFront(List<ShapedGlyph> glyphs, int first, int moved)
    {
        // Swaps two neighbouring parts in place and keeps the order within each: AB|CDE becomes
        // BA|EDC, and reversing it all gives CDEAB.
        glyphs.Reverse(first, moved - first);
        glyphs.Reverse(moved, glyphs.Count - moved);
        glyphs.Reverse(first, glyphs.Count - first);
    }

    public GlyphImage? GetImage(in ShapedGlyph glyph, float pixels, float outline)
        => _atlas.Get(_faces[glyph.Font], glyph, pixels, outline);

    private int FindFont(Rune rune, bool bold, int before)
    {
        // Accents and joiners belong to the sign before them.
        if (before >= 0
            && Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format)
            return before;
        if (!_found.TryGetValue((rune.Value, bold), out var font))
            _found[(rune.Value, bold)] = font = Search(rune, bold);
        return font;
    }

    /// <summary>
    /// Asks the game's own cut, then the fallbacks in order, then the system. If none helps, the
    /// own cut is used and shows its sign for a missing glyph.
    /// </summary>
    private int Search(Rune rune, bool bold)
    {
        var own = bold ? 1 : 0;
        if (_faces[own].Has(rune))
            return own;
        var known = _fallbacks.FindIndex(font => _faces[font].Has(rune));
        if (known >= 0)
            return _fallbacks[known];
        if (SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, _language, rune.Value) is not { } typeface)
            return own;
        // Goes to the end, so that the preferred ones are still asked first and later characters
        // find it without the system.
        _fallbacks.Add(NumberOf(typeface));
        return _fallbacks[^1];
    }

    /// <summary>A font keeps its number for good: texts that were shaped earlier hold on to it.</summary>
    private int NumberOf(SKTypeface typeface)
    {
        // Starts behind the game's two cuts. A match that came from a file is not taken for the
        // system's font of the same family.
        var known = _faces.FindIndex(2, face => face.Typeface.FamilyName == typeface.FamilyName);
        if (known >= 0 && !_files.ContainsValue(known))
            return known;
        _faces.Add(new FontFace(typeface));
        return _faces.Count - 1;
    }
}
