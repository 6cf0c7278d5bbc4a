using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

public enum ImageType
{
    /// <summary>The whole sprite, stretched to the rectangle.</summary>
    Simple,

    /// <summary>Corners and edges keep their size. A sprite with a border at two opposite sides only keeps its proportions there.</summary>
    Sliced,

    /// <summary>The same, with the middle repeated instead of stretched.</summary>
    Tiled,

    /// <summary>Cut off where <see cref="Image.FillAmount"/> says.</summary>
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,

    /// <summary>Clockwise about the middle, from the top.</summary>
    Radial,
}

/// <summary>Shows a sprite, or a plain colour without one.</summary>
public class Image : Graphic, IHasSprite, IContentSize
{
    private static readonly PerGame<List<DrawVertex>> _quads = new(() => []);

    private Sprite? _sprite;
    private Sprite? _overrideSprite;
    private ImageType _type;
    private FillMethod _fillMethod;
    private float _fillAmount = 1;
    private bool _isFilledFromEnd;
    private bool _preservesAspect;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (ReferenceEquals(_sprite, value))
                return;
            _sprite = value;
            SetLayoutDirty();
        }
    }

    /// <summary>Stands in for the sprite while it is set: the look of a pressed button.</summary>
    public Sprite? OverrideSprite
    {
        get => _overrideSprite;
        set
        {
            if (ReferenceEquals(_overrideSprite, value))
                return;
            _overrideSprite = value;
            SetDirty();
        }
    }

    public ImageType Type
    {
        get => _type;
        set
        {
            _type = value;
            SetDirty();
        }
    }

    public FillMethod FillMethod
    {
        get => _fillMethod;
        set
        {
            _fillMethod = value;
            SetDirty();
        }
    }

    /// <summary>How much of a filled image is seen, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_fillAmount == value)
                return;
            _fillAmount = value;
            SetDirty();
        }
    }

    /// <summary>Fills from the right, from the top or counter-clockwise instead.</summary>
    public bool IsFilledFromEnd
    {
        get => _isFilledFromEnd;
        set
        {
            _isFilledFromEnd = value;
            SetDirty();
        }
    }

    /// <summary>Keeps the sprite's proportions in the middle of the rectangle; for simple and filled images.</summary>
    public bool PreservesAspect
    {
        get => _preservesAspect;
        set
        {
            _preservesAspect = value;
            SetDirty();
        }
    }

    public float PreferredWidth => NaturalSize.X;

    public float PreferredHeight => NaturalSize.Y;

    private Vector2 NaturalSize => _sprite is null ? default : _sprite.PixelSize * (Sprite.DefaultPixelsPerUnit / _sprite.PixelsPerUnit);

    /// <summary>Makes the rectangle as large as the drawing.</summary>
    public void SetNativeSize()
    {
        if (_sprite is not null && gameObject.Rect is { } rect)
            rect.Size = NaturalSize;
    }

    protected override void Fill(GraphicMesh mesh)
    {
        var shown = _overrideSprite ?? _sprite;
        var color = Tint;
        if (color.A <= 0 || (_type == ImageType.Filled && _fillAmount <= 0))
            return;
        mesh.Use(shown?.Texture ?? Material?.Texture, Material);
        var place = Rect;
        var uv = shown?.Uv ?? new Rect(0, 0, 1, 1);
        if (_preservesAspect && shown is not null && _type is ImageType.Simple or ImageType.Filled)
            place = Inside(place, shown.PixelSize);
        if (_type == ImageType.Filled && _fillMethod == FillMethod.Radial)
            AddPie(mesh, place, uv, color);
        else if (_type == ImageType.Filled)
            mesh.AddQuad(Part(place), Part(uv), color);
        else if (shown is null || _type == ImageType.Simple || (_type == ImageType.Sliced && shown.Border.IsEmpty))
            mesh.AddQuad(place, uv, color);
        else
            AddPieces(mesh, shown, place, color);
    }

    private void AddPieces(GraphicMesh mesh, Sprite shown, Rect place, Color color)
    {
        var pixel = Sprite.DefaultPixelsPerUnit / shown.PixelsPerUnit;
        // A bar or a button stretches along one side only: across it the whole drawing is scaled.
        if (shown.Border is { Top: <= 0, Bottom: <= 0, IsEmpty: false })
            pixel = place.Height / shown.PixelSize.Y;
        else if (shown.Border is { Left: <= 0, Right: <= 0, IsEmpty: false })
            pixel = place.Width / shown.PixelSize.X;
        var pieces = _quads.Value;
        pieces.Clear();
        SpriteGeometry.Fill(pieces, shown, place, _type == ImageType.Tiled ? SpriteDrawMode.Tiled : SpriteDrawMode.Sliced, pixel);
        for (var i = 0; i < pieces.Count; i += 4)
            mesh.AddQuad(Between(pieces[i].Position, pieces[i + 3].Position), Between(pieces[i].Uv, pieces[i + 3].Uv), color);
    }

    /// <summary>A piece of the rectangle from the top on, clockwise or the other way.</summary>
    private void AddPie(GraphicMesh mesh, Rect place, Rect uv, Color color)
    {
        mesh.AddVertex(place.Center, uv.Center, color);
        AddRim(0);
        // The rim is straight between the corners, which lie at the odd eighths.
        for (var eighth = 1; eighth < 8 && eighth / 8f < _fillAmount; eighth += 2)
            AddRim(eighth / 8f);
        AddRim(_fillAmount);
        for (var i = 1; i + 1 < mesh.VertexCount; i++)
            mesh.AddTriangle(0, i, i + 1);

        void AddRim(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var rim = new Vector2(_isFilledFromEnd ? -sin : sin, cos) / Math.Max(Math.Abs(sin), Math.Abs(cos)) / 2;
            mesh.AddVertex(place.Center + rim * place.Size, uv.Center + rim * uv.Size, color);
        }
    }

    private Rect Part(Rect whole)
    {
        var size = whole.Size * (_fillMethod == FillMethod.Horizontal ? new Vector2(_fillAmount, 1) : new Vector2(1, _fillAmount));
        return new Rect(_isFilledFromEnd ? whole.Position + whole.Size - size : whole.Position, size);
    }

    private static Rect Between(Vector2 low, Vector2 high) => new(low, high - low);

    private static Rect Inside(Rect place, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return place;
        var fitted = size * Math.Min(place.Width / size.X, place.Height / size.Y);
        return new Rect(place.Center - fitted / 2, fitted);
    }
}
