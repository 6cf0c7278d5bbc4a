namespace Engine;

/// <summary>Letters that are shaped together: a word, the space after it, or a picture.</summary>
internal record struct TextPiece
{
    /// <summary>Its first letter.</summary>
    public int Start;

    public int Length;

    public int FirstGlyph;

    public int GlyphCount;

    /// <summary>In font sizes, as all lengths of the layout.</summary>
    public float Width;

    public TextLook Look;

    /// <summary>See <see cref="TextOrder"/>.</summary>
    public byte Level;

    public readonly bool RunsToLeft => Level == 1;

    public bool IsSpace;

    /// <summary>The first piece of a paragraph.</summary>
    public bool BeginsParagraph;

    /// <summary>A line may begin with it.</summary>
    public bool CanBegin;
}
