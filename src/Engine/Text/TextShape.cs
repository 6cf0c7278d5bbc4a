/*
 * Turns a text into pieces and glyphs whose lengths are in font sizes, ready to be broken into
 * lines. Shape has TextMarks take out the marks, finds the reading levels of each paragraph, and
 * cuts every span of one look into pieces, which Add shapes and measures. TextLines later calls
 * Cut for a word that is longer than a line; this changes the pieces for good, until the next
 * Shape.
 */
using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A text cut into pieces and shaped, whatever its size and its lines: done once for each new text.</summary>
internal sealed class TextShape
{
    /// <summary>
    /// One reader serves all shapes of a game, so Shape must be done with its lists before another
    /// text is read.
    /// </summary>
    private static readonly PerGame<TextMarks> _marks = new(() => new TextMarks());

    private readonly List<TextPiece> _pieces = [];
    private readonly List<ShapedGlyph> _glyphs = [];
    /// <summary>
    /// Often longer than the text and never cleared as a whole; entries at line breaks have no
    /// meaning.
    /// </summary>
    private byte[] _levels = [];
    private bool _isJapanese;

    public List<TextPiece> Pieces => _pieces;

    /// <summary>
    /// A view of the list's own storage: take it anew after glyphs were added.
    /// </summary>
    public ReadOnlySpan<ShapedGlyph> Glyphs => CollectionsMarshal.AsSpan(_glyphs);

    /// <summary>Without its marks.</summary>
    public int LetterCount { get; private set; }

    public void Shape(string text, float fontSize, bool isBold, bool hasMarks)
    {
        _pieces.Clear();
        _glyphs.Clear();
        var read = _marks.Value;
        read.Read(text, fontSize, hasMarks);
        var letters = CollectionsMarshal.AsSpan(read.Letters);
        LetterCount = letters.Length;
        _isJapanese = letters.ContainsAnyInRange('ぁ', 'ゟ');
        FindLevels(letters);
        var beginsParagraph = true;
        for (var i = 0; i < read.Spans.Count; i++)
        {
            var (start, look) = read.Spans[i];
            var end = i + 1 < read.Spans.Count ? read.Spans[i + 1].Start : letters.Length;
            look.IsBold |= isBold;
            while (start < end)
            {
                if (letters[start] == '\n')
                {
                    // An empty paragraph gets a piece without letters, which gives its line a
                    // height: "a", two breaks and "b" make three pieces. The same is done below
                    // for an empty text or a break at the end, so there is always at least one
                    // piece.
                    if (beginsParagraph)
                        Add(letters, start, 0, look, beginsParagraph);
                    beginsParagraph = true;
                    start++;
                    continue;
                }
                var length = LengthOfPiece(letters, start, end);
                Add(letters, start, length, look, beginsParagraph);
                beginsParagraph = false;
                start += length;
            }
        }
        if (beginsParagraph)
            Add(letters, letters.Length, 0, read.Spans[^1].Look with { IsBold = isBold, Sprite = null }, beginsParagraph);
    }

    private void FindLevels(ReadOnlySpan<char> letters)
    {
        if (_levels.Length < letters.Length)
            _levels = new byte[letters.Length * 2];
        // Each paragraph by itself, since its first letter with a direction decides for all of it.
        for (var start = 0; start < letters.Length;)
        {
            var length = letters[start..].IndexOf('\n') is var end and >= 0 ? end : letters.Length - start;
            TextOrder.FindLevels(letters.Slice(start, length), _levels.AsSpan(start, length));
            start += length + 1;
        }
    }

    private int LengthOfPiece(ReadOnlySpan<char> letters, int start, int end)
    {
        var at = start + 1;
        // A piece ends where spaces and other letters meet, where the level changes or where a
        // line may break; a new look ends it through the span. "ab  cd" gives "ab", both spaces,
        // and "cd".
        while (at < end && letters[at] != '\n' && letters[at] == ' ' == (letters[start] == ' ')
            && _levels[at] == _levels[start] && !TextScript.CanBreak(letters[at - 1], letters[at], _isJapanese))
            at++;
        return at - start;
    }

    private void Add(ReadOnlySpan<char> letters, int start, int length, in TextLook look, bool beginsParagraph)
    {
        var own = letters.Slice(start, length);
        var piece = new TextPiece
        {
            Start = start,
            Length = length,
            FirstGlyph = _glyphs.Count,
            Look = look,
            BeginsParagraph = beginsParagraph
        };
        piece.Level = length > 0 ? _levels[start] : (byte)0;
        if (look.Sprite is { } sprite)
        {
            // Keeps the picture's proportions: 40 by 20 pixels become 2.4 wide. It gets no glyphs.
            piece.Width = PictureHeight * look.Scale * sprite.PixelSize.X / Math.Max(1, sprite.PixelSize.Y);
        }
        else
        {
            Game.Current.Host.Text.Shape(own, look.IsBold, piece.RunsToLeft, _glyphs);
            piece.GlyphCount = _glyphs.Count - piece.FirstGlyph;
            // The shaper counts from the start of the piece; from here on glyphs count in the
            // whole text, as VisibleLetters and Cut need it.
            foreach (ref var glyph in CollectionsMarshal.AsSpan(_glyphs)[piece.FirstGlyph..])
                glyph = glyph with { Start = glyph.Start + start };
            piece.Width = WidthOf(piece);
        }
        piece.IsSpace = length > 0 && own[0] == ' ';
        // A word whose look changes in the middle becomes two pieces; the second can't begin a
        // line, which holds them together. There is a letter before it, because the first piece of
        // a text begins a paragraph.
        piece.CanBegin = beginsParagraph
            || (!piece.IsSpace && length > 0
                && (letters[start - 1] == ' ' || TextScript.CanBreak(letters[start - 1], own[0], _isJapanese)));
        _pieces.Add(piece);
    }

    /// <summary>Of a picture among the letters, in font sizes.</summary>
    public const float PictureHeight = 1.2f;

    private float WidthOf(in TextPiece piece)
    {
        var width = 0f;
        foreach (ref readonly var glyph in Glyphs.Slice(piece.FirstGlyph, piece.GlyphCount))
            width += glyph.Advance;
        return width * piece.Look.Scale;
    }

    /// <summary>Cuts a piece that fits in no line, after the letters that do, or after the first.</summary>
    public void Cut(int index, float width)
    {
        var piece = _pieces[index];
        var isReversed = piece.RunsToLeft;
        var own = Glyphs.Slice(piece.FirstGlyph, piece.GlyphCount);
        var kept = 0;
        // With three glyphs of 0.6 and a width of 1.3, the third brings 1.8 and two are kept. The
        // first stays even if it is too wide, or breaking would never get on.
        for (var used = 0f; kept < own.Length; kept++)
        {
            used += own[isReversed ? own.Length - 1 - kept : kept].Advance * piece.Look.Scale;
            if (used > width && kept > 0)
                break;
        }
        // A picture or a single glyph can't be cut and sticks out of its line.
        if (kept >= own.Length)
            return;
        var rest = piece with { GlyphCount = own.Length - kept, BeginsParagraph = false, CanBegin = false };
        piece.GlyphCount = kept;
        // Glyphs stand from left to right, so in a piece that runs to the left the first letters
        // are at the end: of glyphs 10 to 14 with two kept, the piece has 13 and 14, the rest 10
        // to 12.
        if (isReversed)
            piece.FirstGlyph += rest.GlyphCount;
        else
            rest.FirstGlyph += kept;
        rest.Start = Glyphs[isReversed ? rest.FirstGlyph + rest.GlyphCount - 1 : rest.FirstGlyph].Start;
        (piece.Length, rest.Length) = (rest.Start - piece.Start, piece.Start + piece.Length - rest.Start);
        (piece.Width, rest.Width) = (WidthOf(piece), WidthOf(rest));
        _pieces[index] = piece;
        // Only later pieces change their numbers, so lines that are already made stay valid.
        _pieces.Insert(index + 1, rest);
    }
}
