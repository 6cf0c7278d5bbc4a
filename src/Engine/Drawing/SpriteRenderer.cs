using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a sprite with its pivot at the object's place.</summary>
public sealed class SpriteRenderer : Renderer, IHasSprite, IHasColor
{
    private readonly List<DrawVertex> _shape = new(4);
    private Sprite? _sprite;
    private Color _shownColor;
    private Vector2? _size;
    private SpriteDrawMode _drawMode;
    private bool _flipX, _flipY;
    private Rect _area;
    private bool _isStale = true;

    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    public Color Color { get; set; } = Color.White;

    /// <summary>Mirrored about the pivot.</summary>
    public bool FlipX
    {
        get => _flipX;
        set => Change(ref _flipX, value);
    }

    public bool FlipY
    {
        get => _flipY;
        set => Change(ref _flipY, value);
    }

    public SpriteDrawMode DrawMode
    {
        get => _drawMode;
        set => Change(ref _drawMode, value);
    }

    /// <summary>What a sliced or tiled sprite fills, in local units; the sprite's own size until it is set.</summary>
    public Vector2 Size
    {
        get => _size ?? _sprite?.Size ?? Vector2.Zero;
        set => Change(ref _size, value);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }

    protected internal override Rect Bounds
    {
        get
        {
            if (_isStale)
                Rebuild();
            return _area.Transform(transform.LocalToWorld);
        }
    }

    private void Rebuild()
    {
        _isStale = false;
        _shape.Clear();
        _area = default;
        if (_sprite is null)
            return;
        var full = _drawMode == SpriteDrawMode.Simple ? _sprite.Size : Size;
        _area = new Rect(-full * _sprite.Pivot, full);
        SpriteGeometry.Fill(_shape, _sprite, _area, _drawMode, 1 / _sprite.PixelsPerUnit);
        var mirror = new Vector2(_flipX ? -1 : 1, _flipY ? -1 : 1);
        foreach (ref var corner in CollectionsMarshal.AsSpan(_shape))
            corner.Position *= mirror;
        _area = _area.Transform(Matrix3x2.CreateScale(mirror));
        _shownColor = Color.White;
    }

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        if (_isStale)
            Rebuild();
        if (_shape.Count == 0)
            return;
        var corners = CollectionsMarshal.AsSpan(_shape);
        if (Color * Tint is var wanted && wanted != _shownColor)
        {
            _shownColor = wanted;
            foreach (ref var corner in corners)
                corner.Color = wanted.Packed;
        }
        if (_shownColor.A > 0)
            DrawVertex.Place(corners, list.AddQuads(state with { Texture = _sprite!.Texture }, corners.Length / 4), transform.LocalToWorld);
    }
}
