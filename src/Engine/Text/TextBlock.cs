using System;
using System.Numerics;

namespace Engine;

/// <summary>A text with all its settings, its lines and its triangles, for whoever shows it.</summary>
internal sealed class TextBlock
{
    private readonly TextShape _shape = new();
    private readonly TextLines _lines = new();
    private (string Text, float FontSize, bool IsBold, bool HasMarks) _shaped = ("", -1, false, false);
    private (float Size, float Width)? _broken;

    public string Text = "";
    public float FontSize = 28;
    public float MinFontSize = 10;
    public bool IsBold;
    public bool HasMarks = true;
    public bool Wraps = true;
    public bool AutoSize;

    /// <summary>The box is no limit: the text neither wraps nor shrinks.</summary>
    public bool IsFree;

    public Anchor Alignment = Anchor.Center;
    public Color Color = Color.White;
    public Color? BottomColor;
    public TextMaterial? Material;
    public int VisibleLetters = int.MaxValue;

    public int LetterCount
    {
        get
        {
            Shape();
            return _shape.LetterCount;
        }
    }

    /// <summary>The size that the lines take when they may be this wide.</summary>
    public Vector2 Measure(float width)
    {
        if (Text.Length == 0)
            return default;
        Break(FontSize, width);
        return _lines.Size * FontSize;
    }

    /// <summary>Makes the lines for a box; the answer is the font size that fits.</summary>
    public float Arrange(Vector2 box)
    {
        Break(FontSize, box.X);
        if (!AutoSize || IsFree || Fits(FontSize, box))
            return FontSize;
        var (fitting, tooLarge) = (Math.Min(MinFontSize, FontSize), FontSize);
        while (tooLarge - fitting > 0.5f)
        {
            var size = (fitting + tooLarge) / 2;
            (fitting, tooLarge) = Fits(size, box) ? (size, tooLarge) : (fitting, size);
        }
        Break(fitting, box.X);
        return fitting;
    }

    public TextFit GetFit(Rect box)
    {
        var fontSize = Arrange(box.Size);
        var size = _lines.Size * fontSize;
        var corner = box.Position + (box.Size - size) * Alignment.Fraction();
        return new TextFit(new Rect(corner, size), fontSize, IsFree || Fits(fontSize, box.Size));
    }

    private bool Fits(float size, Vector2 box)
    {
        Break(size, box.X);
        return !_lines.HasCutWord && _lines.Size.X * size <= box.X + 0.01f && _lines.Size.Y * size <= box.Y + 0.01f;
    }

    private void Break(float size, float width)
    {
        Shape();
        width = Wraps && !IsFree ? width : float.PositiveInfinity;
        if (_broken == (size, width))
            return;
        _broken = (size, width);
        _lines.Break(_shape, width / Math.Max(0.01f, size), isTyped: !HasMarks);
    }

    private void Shape()
    {
        var wanted = (Text, FontSize, IsBold, HasMarks);
        if (_shaped == wanted)
            return;
        (_shaped, _broken) = (wanted, null);
        _shape.Shape(Text, FontSize, IsBold, HasMarks);
    }

    /// <param name="box">Where the text stands, with the size for which it was arranged.</param>
    public void Fill(GraphicMesh mesh, Rect box, in TextGrid grid, Material? shading)
    {
        if (Text.Length > 0)
            new TextPainter(this, mesh, Arrange(box.Size), grid, shading).Draw(_shape, _lines, box);
    }

    /// <summary>Where a caret before that letter stands: its middle and its height.</summary>
    public (Vector2 Place, float Height) PlaceOf(int letter, Rect box)
    {
        var size = Arrange(box.Size);
        var (result, last) = ((box.Center, size), -1);
        foreach (ref readonly var line in _lines.Lines)
        {
            var pen = _lines.PlaceOf(line, Alignment, box, size);
            for (var i = line.First; i < line.First + line.Count; i++)
            {
                var piece = _shape.Pieces[_lines.Order[i]];
                // Pieces come from left to right, which needn't be the order of reading.
                if (piece.Start <= letter && piece.Start >= last)
                    (result, last) = ((new Vector2(pen.X + WidthBefore(piece, letter) * size, pen.Y + 0.36f * size), size), piece.Start);
                pen.X += piece.Width * size;
            }
        }
        return result;
    }

    private float WidthBefore(in TextPiece piece, int letter)
    {
        var width = 0f;
        var isReversed = piece.RunsToLeft;
        foreach (ref readonly var glyph in _shape.Glyphs.Slice(piece.FirstGlyph, piece.GlyphCount))
            width += glyph.Start < letter != isReversed ? glyph.Advance * piece.Look.Scale : 0;
        return width;
    }

    /// <summary>The letter before which a caret is nearest to a point.</summary>
    public int LetterAt(Vector2 point, Rect box)
    {
        var (best, distance) = (0, float.PositiveInfinity);
        for (var letter = 0; letter <= LetterCount; letter++)
        {
            var place = PlaceOf(letter, box).Place;
            // Lines first: what lies beside a line belongs to it.
            var away = Math.Abs(place.X - point.X) + Math.Abs(place.Y - point.Y) * 1000;
            if (away < distance)
                (best, distance) = (letter, away);
        }
        return best;
    }
}
