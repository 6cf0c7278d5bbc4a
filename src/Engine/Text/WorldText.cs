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

    private readonly TextBlock _block = new();
    private readonly GraphicMesh _mesh = new();
    private (float Scale, Color Color, Material? Shading) _shown;
    private Color _color = Color.White;
    private float _width;

    public string Text
    {
        get => _block.Text;
        set => Change(ref _block.Text, value ?? "");
    }

    /// <summary>In pixels of the design, a hundred to a unit.</summary>
    public float FontSize
    {
        get => _block.FontSize;
        set => Change(ref _block.FontSize, value);
    }

    public bool IsBold
    {
        get => _block.IsBold;
        set => Change(ref _block.IsBold, value);
    }

    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    /// <summary>The part of the text that stands at the object's position.</summary>
    public Anchor Alignment
    {
        get => _block.Alignment;
        set => Change(ref _block.Alignment, value);
    }

    /// <summary>Outline, shadow and tint.</summary>
    public TextMaterial? TextMaterial
    {
        get => _block.Material;
        set => Change(ref _block.Material, value);
    }

    /// <summary>In world units; longer lines are wrapped. 0 never wraps.</summary>
    public float Width
    {
        get => _width;
        set => Change(ref _width, value);
    }

    /// <summary>The room that it takes, in world units.</summary>
    public Vector2 Size => _block.Measure(BoxWidth) * UnitsPerPixel;

    private float BoxWidth => _width > 0 ? _width / UnitsPerPixel : float.PositiveInfinity;

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _shown = default;
    }

    protected internal override Rect Bounds
    {
        get
        {
            // Outlines and shadows reach beyond the letters.
            var margin = new Vector2(_block.FontSize * UnitsPerPixel);
            var size = Size;
            return new Rect(-size * _block.Alignment.Fraction() - margin, size + margin * 2).Transform(transform.LocalToWorld);
        }
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        var toWorld = Matrix3x2.CreateScale(UnitsPerPixel) * transform.LocalToWorld;
        var wanted = (TextGrid.ScaleFor(toWorld), _color * Tint, Shading);
        if (_shown != wanted)
        {
            (_shown, _block.Color) = (wanted, wanted.Item2);
            _mesh.Clear();
            var size = _block.Measure(BoxWidth);
            _block.Fill(_mesh, new Rect(-size * _block.Alignment.Fraction(), size), new TextGrid(wanted.Item1), Shading);
        }
        _mesh.Draw(list, state, toWorld, 1, null);
    }
}
