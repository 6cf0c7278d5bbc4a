using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A row of pieces; lengths are in font sizes.</summary>
/// <param name="First">Where its pieces begin in <see cref="TextLines.Order"/>.</param>
/// <param name="Baseline">From the upper edge of the text down.</param>
internal readonly record struct TextLine(int First, int Count, float Width, float Baseline, float Ascent, float Descent);

/// <summary>Breaks a shaped text into lines. Measuring and drawing both read the result.</summary>
internal sealed class TextLines
{
    /// <summary>A last line that is shorter than this part of the longest is too short.</summary>
    private const float LoneEnd = 0.3f;

    private readonly List<TextLine> _lines = [];
    private readonly List<int> _order = [];
    private bool _runsToLeft;

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>Numbers of pieces, line by line from left to right.</summary>
    public List<int> Order => _order;

    public Vector2 Size { get; private set; }

    /// <summary>A word was longer than a whole line.</summary>
    public bool HasCutWord { get; private set; }

    /// <param name="width">In font sizes; without an end for lines that break only where the text says so.</param>
    /// <param name="isTyped">Its lines are filled: earlier ones stay as they are while it grows.</param>
    public void Break(TextShape shape, float width, bool isTyped)
    {
        BreakAt(shape, width);
        if (!isTyped && _lines.Count > 1 && _lines[^1].Width < LoneEnd * Size.X && !HasCutWord
            && shape.Pieces.FindLastIndex(static piece => piece.BeginsParagraph) <= 0)
            ShareEvenly(shape, width);
    }

    /// <summary>A last word alone in its line looks lost, so the lines get narrower, as long as they don't become more.</summary>
    private void ShareEvenly(TextShape shape, float width)
    {
        var (count, tooNarrow, enough) = (_lines.Count, 0f, width);
        for (var end = 0; end < shape.Pieces.Count;)
        {
            var (next, word) = MeasureWord(shape.Pieces, end);
            (end, tooNarrow) = (next, Math.Max(tooNarrow, word));
        }
        while (enough - tooNarrow > 0.2f)
        {
            var middle = (enough + tooNarrow) / 2;
            BreakAt(shape, middle);
            (tooNarrow, enough) = _lines.Count > count ? (middle, enough) : (tooNarrow, middle);
        }
        BreakAt(shape, enough);
    }

    private void BreakAt(TextShape shape, float width)
    {
        _lines.Clear();
        _order.Clear();
        (Size, HasCutWord) = (default, false);
        var pieces = shape.Pieces;
        _runsToLeft = pieces is [{ Level: > 0 }, ..];
        for (var first = 0; first < pieces.Count;)
        {
            var end = FindEnd(shape, first, width);
            var last = end;
            // Spaces at which a line was broken take no room.
            if (end < pieces.Count && !pieces[end].BeginsParagraph)
            {
                while (last > first && pieces[last - 1].IsSpace)
                    last--;
            }
            AddLine(pieces, first, last);
            first = end;
        }
    }

    private int FindEnd(TextShape shape, int first, float width)
    {
        var pieces = shape.Pieces;
        var used = 0f;
        var end = first;
        while (end < pieces.Count && (end == first || !pieces[end].BeginsParagraph))
        {
            var (next, word) = MeasureWord(pieces, end);
            if (!pieces[end].IsSpace && used + word > width + 1e-4f)
                return end > first ? end : Cut(shape, first, width);
            used += word;
            end = next;
        }
        return end;
    }

    /// <summary>What can't be broken, from that piece on.</summary>
    private static (int End, float Width) MeasureWord(List<TextPiece> pieces, int first)
    {
        var (end, width) = (first, 0f);
        do
            width += pieces[end++].Width;
        while (end < pieces.Count && pieces[end] is { IsSpace: false, CanBegin: false });
        return (end, width);
    }

    /// <summary>A word that is longer than the line goes on in the next.</summary>
    private int Cut(TextShape shape, int first, float width)
    {
        HasCutWord = true;
        var pieces = shape.Pieces;
        var end = first;
        for (var used = 0f; used + pieces[end].Width <= width; end++)
            used += pieces[end].Width;
        if (end > first)
            return end;
        shape.Cut(first, width);
        return first + 1;
    }

    private void AddLine(List<TextPiece> pieces, int first, int end)
    {
        var shaper = Game.Current.Host.Text;
        var (width, scale) = (0f, 0f);
        var start = _order.Count;
        var isMixed = false;
        for (var i = first; i < end; i++)
        {
            _order.Add(i);
            width += pieces[i].Width;
            scale = Math.Max(scale, pieces[i].Look.Scale);
            isMixed |= pieces[i].Level > 0;
        }
        if (isMixed)
            TextOrder.Arrange(pieces, CollectionsMarshal.AsSpan(_order)[start..]);
        var (ascent, descent) = (shaper.Ascent * scale, shaper.Descent * scale);
        _lines.Add(new TextLine(start, end - first, width, Size.Y + ascent, ascent, descent));
        Size = new Vector2(Math.Max(Size.X, width), Size.Y + ascent + descent);
    }

    /// <summary>Where the pen starts for a line in a box. Lines that are read from the right begin below each other.</summary>
    public Vector2 PlaceOf(in TextLine line, Anchor alignment, Rect box, float size)
    {
        var place = alignment.Fraction();
        var top = box.YMin + box.Height * place.Y + Size.Y * size * (1 - place.Y);
        var indent = _runsToLeft && place.X == 0 ? (Size.X - line.Width) * size : 0;
        return new Vector2(box.XMin + indent + (box.Width - line.Width * size) * place.X, top - line.Baseline * size);
    }
}
