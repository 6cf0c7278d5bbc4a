/*
 * Maps the text properties onto a WorldText, which holds the values. Font sizes are rounded on the
 * way in, and resizing and wrapping always read as false.
 */
using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A text of the world neither wraps nor shrinks by this adapter.</summary>
public sealed class TextMeshAdapter(WorldText textMesh) : TextAdapter
{
    public override GameObject GameObject => textMesh.gameObject;

    public override string Text
    {
        get => textMesh.Text;
        set => textMesh.Text = value;
    }

    public override Vector2 TextSize => textMesh.Size;

    public override Anchor Anchor
    {
        get => textMesh.Alignment;
        set => textMesh.Alignment = value;
    }

    public override float FontSize
    {
        get => textMesh.FontSize;
        // MathF.Round takes halves to the even number: 12.5 becomes 12, and 13.5 becomes 14.
        set => textMesh.FontSize = MathF.Round(value);
    }

    public override bool ResizeEnabled
    {
        get => false;
        // Ignored without an exception, so a CompositeTextAdapter can set it on mixed parts.
        set { }
    }

    public override bool WrappingEnabled
    {
        get => false;
        set { }
    }

    public override Color Color
    {
        get => textMesh.Color;
        set => textMesh.Color = value;
    }
}
