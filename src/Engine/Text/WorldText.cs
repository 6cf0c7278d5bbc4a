using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>
/// A text among the things of the world: no canvas, no rectangle, its own place in the order of drawing. It stands
/// about its object's position and takes the same marks as <see cref="UiText"/>.
/// </summary>
public sealed class WorldText : Renderer, IHasColor
{
    private const float UnitsPerPixel = 1 / Sprite.DefaultPixelsPerUnit;

    private readonly TextBlock block = new();
    private readonly GraphicMesh mesh = new();
    private (float Scale, Color Color, Material? Shading) shown;
    private Color color = Color.White;
    private float width;

    public string Text
    {
        get => block.Text;
        set => Change(ref block.Text, value ?? "");
    }

    /// <summary>In pixels of the design, a hundred to a unit.</summary>
    public float FontSize
    {
        get => block.FontSize;
        set => Change(ref block.FontSize, value);
    }

    public bool IsBold
    {
        get => block.IsBold;
        set => Change(ref block.IsBold, value);
    }

    public Color Color
    {
        get => color;
        set => color = value;
    }

    /// <summary>The part of the text that stands at the object's position.</summary>
    public Anchor Alignment
    {
        get => block.Alignment;
        set => Change(ref block.Alignment, value);
    }

    /// <summary>Outline, shadow and tint.</summary>
    public TextMaterial? TextMaterial
    {
        get => block.Material;
        set => Change(ref block.Material, value);
    }

    /// <summary>In world units; longer lines are wrapped. 0 never wraps.</summary>
    public float Width
    {
        get => width;
        set => Change(ref width, value);
    }

    /// <summary>The room that it takes, in world units.</summary>
    public Vector2 Size => block.Measure(BoxWidth) * UnitsPerPixel;

    private float BoxWidth => width > 0 ? width / UnitsPerPixel : float.PositiveInfinity;

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        shown = default;
    }

    protected internal override Rect Bounds
    {
        get
        {
            // Outlines and shadows reach beyond the letters.
            var margin = new Vector2(block.FontSize * UnitsPerPixel);
            var size = Size;
            return new Rect(-size * block.Alignment.Fraction() - margin, size + margin * 2).Transform(transform.LocalToWorld);
        }
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        var toWorld = Matrix3x2.CreateScale(UnitsPerPixel) * transform.LocalToWorld;
        var wanted = (TextGrid.ScaleFor(toWorld), color * Tint, Shading);
        if (shown != wanted)
        {
            (shown, block.Color) = (wanted, wanted.Item2);
            mesh.Clear();
            var size = block.Measure(BoxWidth);
            block.Fill(mesh, new Rect(-size * block.Alignment.Fraction(), size), new TextGrid(wanted.Item1), Shading);
        }
        mesh.Draw(list, state, toWorld, 1, null);
    }
}
