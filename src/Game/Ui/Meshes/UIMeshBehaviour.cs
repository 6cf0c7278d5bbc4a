using System;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

public enum UVTransformType
{
    None,
    RotateLeft,
    RotateRight,
    FlipHorizontal,
    FlipVertical,
    FlipAll,
}

/// <summary>A part of the interface that draws itself of quads and triangles. Rectangles are left, top, right, bottom.</summary>
public abstract class UIMeshBehaviour : Graphic, IHasSprite, IContentSize
{
    private Sprite? _sprite;
    private Sprite? _overrideSprite;

    public virtual Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    /// <summary>Stands in for the sprite while it is set.</summary>
    public virtual Sprite? OverrideSprite
    {
        get => _overrideSprite;
        set => Change(ref _overrideSprite, value);
    }

    public virtual Sprite? ActiveSprite => OverrideSprite ?? Sprite;

    /// <summary>Null draws plain colour.</summary>
    public Texture? MainTexture => ActiveSprite?.Texture ?? Material?.Texture;

    /// <summary>Pixels of the sprite for one of the design.</summary>
    public float PixelsPerUnit => (ActiveSprite?.PixelsPerUnit ?? Sprite.DefaultPixelsPerUnit) / Sprite.DefaultPixelsPerUnit;

    public virtual float PreferredWidth => (ActiveSprite?.PixelSize.X ?? 0) / PixelsPerUnit;

    public virtual float PreferredHeight => (ActiveSprite?.PixelSize.Y ?? 0) / PixelsPerUnit;

    /// <summary>For kinds that size themselves by a distance.</summary>
    public virtual void ResolutionToNativeSize(float distance) { }

    /// <summary>A sprite has changed.</summary>
    protected virtual void GeneratedUVs() { }

    /// <summary>Adds the quads and triangles; called again whenever the sprite, the colour or the size has changed.</summary>
    protected abstract void OnPopulateMesh(GraphicMesh vh);

    protected sealed override void Fill(GraphicMesh mesh)
    {
        mesh.Use(MainTexture, Material);
        OnPopulateMesh(mesh);
    }

    protected void GetAABB(out float left, out float top, out float right, out float bottom)
        => (left, top, right, bottom) = (Rect.XMin, Rect.YMax, Rect.XMax, Rect.YMin);

    protected static void GetBorders(Sprite? sprite, out float left, out float top, out float right, out float bottom)
        => (left, bottom, right, top) = sprite?.Border ?? default;

    /// <summary>The whole texture without a sprite.</summary>
    protected static void GetUVs(Sprite? sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom)
        => GetUVs(sprite, out uvLeft, out uvTop, out uvRight, out uvBottom, out _, out _, out _, out _);

    protected static void GetUVs(Sprite? sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        (uvLeft, uvTop, uvRight, uvBottom, uvX, uvY, uvZ, uvW) = (0, 1, 1, 0, 0, 0, 1, 1);
        sprite?.GetUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out uvX, out uvY, out uvZ, out uvW);
    }

    protected void AddQuad(GraphicMesh vh, float left, float top, float right, float bottom,
        float uvLeft, float uvTop, float uvRight, float uvBottom, UVTransformType transformType = UVTransformType.None)
        => AddQuad(vh, left, top, right, bottom, new UV4(uvLeft, uvTop, uvRight, uvBottom), transformType);

    protected void AddQuad(
        GraphicMesh vh, float left, float top, float right, float bottom, UV4 uvs, UVTransformType transformType = UVTransformType.None)
    {
        var (a, b, c, d) = uvs;
        (a, b, c, d) = transformType switch
        {
            UVTransformType.FlipHorizontal => (c, d, a, b),
            UVTransformType.FlipVertical => (b, a, d, c),
            UVTransformType.FlipAll => (d, c, b, a),
            UVTransformType.RotateLeft => (b, d, a, c),
            UVTransformType.RotateRight => (c, a, d, b),
            _ => (a, b, c, d),
        };
        var s = vh.VertexCount;
        vh.AddVertex(new Vector2(left, bottom), a, Tint);
        vh.AddVertex(new Vector2(left, top), b, Tint);
        vh.AddVertex(new Vector2(right, bottom), c, Tint);
        vh.AddVertex(new Vector2(right, top), d, Tint);
        // The cut follows the texture's own diagonal, however that is turned.
        var (from, second, to, fourth) = transformType switch
        {
            UVTransformType.RotateLeft => (1, 3, 2, 0),
            UVTransformType.RotateRight => (2, 0, 1, 3),
            _ => (0, 1, 3, 2),
        };
        vh.AddTriangle(s + from, s + second, s + to);
        vh.AddTriangle(s + from, s + to, s + fourth);
    }

    /// <summary>Width and height are those of the picture: a turned one is as wide as that is high.</summary>
    protected void AddQuadFromCenter(
        GraphicMesh vh, float x, float y, float width, float height, UV4 uvs, UVTransformType transformType = UVTransformType.None)
    {
        if (transformType is UVTransformType.RotateLeft or UVTransformType.RotateRight)
            (width, height) = (height, width);
        AddQuad(vh, x - width / 2, y + height / 2, x + width / 2, y - height / 2, uvs, transformType);
    }

    /// <summary>The half of the rectangle that has its right angle in the named corner.</summary>
    protected void AddTriangle(GraphicMesh vh, float left, float top, float right, float bottom, UV4 uvs, TriangleType triangleType)
    {
        ReadOnlySpan<int> corners = triangleType switch
        {
            TriangleType.TopLeft => [0, 1, 3],
            TriangleType.TopRight => [2, 1, 3],
            TriangleType.BottomLeft => [2, 0, 1],
            TriangleType.BottomRight => [0, 3, 2],
            _ => throw new ArgumentOutOfRangeException(nameof(triangleType)),
        };
        ReadOnlySpan<Vector2> cornerUVs = [uvs.UV0, uvs.UV1, uvs.UV2, uvs.UV3];
        var s = vh.VertexCount;
        foreach (var corner in corners)
            vh.AddVertex(new Vector2(corner < 2 ? left : right, corner % 2 == 0 ? bottom : top), cornerUVs[corner], Tint);
        vh.AddTriangle(s, s + 1, s + 2);
    }

    /// <summary>Four vertices in the graphic's colour, from up to four places.</summary>
    protected DrawVertex[] SetVbo(Vector2[] vertices, Vector2[] uvs)
    {
        var vbo = new DrawVertex[4];
        for (var i = 0; i < vertices.Length; i++)
            vbo[i] = new DrawVertex(vertices[i], uvs[i], Tint.Packed);
        return vbo;
    }

    private void Change(ref Sprite? sprite, Sprite? value)
    {
        if (!Utilities.TrySet(ref sprite, value))
            return;
        GeneratedUVs();
        SetLayoutDirty();
    }

    public enum TriangleType
    {
        TopLeft,
        TopRight,
        BottomLeft,
        BottomRight,
    }
}
