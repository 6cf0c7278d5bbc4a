namespace Engine;

/// <summary>What the marks in a text say about a stretch of it.</summary>
internal record struct TextLook(float Scale)
{
    public bool IsBold;
    public bool IsItalic;
    public bool IsUnderlined;
    public Color? Color;
    public TextMaterial? Material;

    /// <summary>A picture that stands for one letter.</summary>
    public Sprite? Sprite;
}

/// <summary>From its start to the next one's.</summary>
internal readonly record struct TextSpan(int Start, TextLook Look);
