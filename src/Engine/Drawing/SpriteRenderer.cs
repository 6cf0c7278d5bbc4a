using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a sprite with its pivot at the object's place.</summary>
public sealed class SpriteRenderer : Renderer, IHasSprite, IHasColor
{
    private readonly List<DrawVertex> shape = new(4);
    private Sprite? sprite;
    private Color shownColor;
    private Vector2? size;
    private SpriteDrawMode drawMode;
    private bool flipX, flipY;
    private Rect area;
    private bool isStale = true;

    public Sprite? Sprite
    {
        get => sprite;
        set => Change(ref sprite, value);
    }

    public Color Color { get; set; } = Color.White;

    /// <summary>Mirrored about the pivot.</summary>
    public bool FlipX
    {
        get => flipX;
        set => Change(ref flipX, value);
    }

    public bool FlipY
    {
        get => flipY;
        set => Change(ref flipY, value);
    }

    public SpriteDrawMode DrawMode
    {
        get => drawMode;
        set => Change(ref drawMode, value);
    }

    /// <summary>What a sliced or tiled sprite fills, in local units; the sprite's own size until it is set.</summary>
    public Vector2 Size
    {
        get => size ?? sprite?.Size ?? Vector2.Zero;
        set => Change(ref size, value);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isStale = true;
    }

    protected internal override Rect Bounds
    {
        get
        {
            if (isStale)
                Rebuild();
            return area.Transform(transform.LocalToWorld);
        }
    }

    private void Rebuild()
    {
        isStale = false;
        shape.Clear();
        area = default;
        if (sprite is null)
            return;
        var full = drawMode == SpriteDrawMode.Simple ? sprite.Size : Size;
        area = new Rect(-full * sprite.Pivot, full);
        SpriteGeometry.Fill(shape, sprite, area, drawMode, 1 / sprite.PixelsPerUnit);
        var mirror = new Vector2(flipX ? -1 : 1, flipY ? -1 : 1);
        foreach (ref var corner in CollectionsMarshal.AsSpan(shape))
            corner.Position *= mirror;
        area = area.Transform(Matrix3x2.CreateScale(mirror));
        shownColor = Color.White;
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        if (isStale)
            Rebuild();
        if (shape.Count == 0)
            return;
        var corners = CollectionsMarshal.AsSpan(shape);
        if (Color * Tint is var wanted && wanted != shownColor)
        {
            shownColor = wanted;
            foreach (ref var corner in corners)
                corner.Color = wanted.Packed;
        }
        if (shownColor.A > 0)
            DrawVertex.Place(corners, list.AddQuads(state with { Texture = sprite!.Texture }, corners.Length / 4), transform.LocalToWorld);
    }
}
