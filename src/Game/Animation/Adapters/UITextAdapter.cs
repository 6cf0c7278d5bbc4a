/*
 * Maps the text properties onto a UiText, which holds the values. Unlike TextMeshAdapter it also
 * passes on resizing, wrapping, the top margin and the search for line breaks.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

public sealed class UITextAdapter(UiText text) : TextAdapter
{
    public override GameObject GameObject => text.gameObject;

    public override string Text
    {
        get => text.Text;
        set => text.Text = value;
    }

    /// <summary>
    /// Measured anew at each read, for the present text at the present width of its rect, so set
    /// both before reading.
    /// </summary>
    public override Vector2 TextSize => text.GetPreferredSize(text.Text, text.Rect.Width);

    public override Anchor Anchor
    {
        get => text.Alignment;
        set => text.Alignment = value;
    }

    public override float FontSize
    {
        get => text.FontSize;
        // Whole sizes only; a half goes to the even number, so 20.5 is passed on as 20.
        set => text.FontSize = MathF.Round(value);
    }

    public override bool ResizeEnabled
    {
        get => text.AutoSize;
        set => text.AutoSize = value;
    }

    public override bool WrappingEnabled
    {
        get => text.Wraps;
        set => text.Wraps = value;
    }

    public override Color Color
    {
        get => text.Color;
        set => text.Color = value;
    }

    public override float MarginTop
    {
        get => text.Margin.Top;
        // The margin is replaced as a whole, with its other sides carried over.
        set => text.Margin = text.Margin with { Top = value };
    }

    public override string GetTextWithLineEnding(string words, float contentWidth) => text.GetTextWithLineEnding(words, contentWidth);
}
