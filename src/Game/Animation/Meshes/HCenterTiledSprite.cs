using Engine;

namespace Nimbril;

/// <summary>A row of equal sprites of any width, with a whole one in its middle and cut ones at its ends.</summary>
public sealed class HCenterTiledSprite : MeshBehaviour, IWidthComponent
{
    private float _width = 1;

    public Sprite? Sprite { get; private set; }

    public Pivot Pivot { get; private set; }

    public float Width
    {
        get => _width;
        set
        {
            _width = value;
            Construct(value);
        }
    }

    public void Construct(Sprite sprite, float width, Pivot pivot = Pivot.Center)
    {
        (Sprite, Pivot) = (sprite, pivot);
        Width = width;
    }

    public void Construct(float width)
    {
        if (width <= 0 || Sprite is not { } sprite)
        {
            ClearMesh();
            return;
        }
        sprite.GetSize(out var tile, out var height);
        SetTexture(sprite);
        var uv4 = new UV4(sprite);
        var half = (width - tile) / 2;
        if (half <= 0)
        {
            base.Construct(1);
            Pivot.GetVertices(tile, height, out var l, out var t, out var r, out var b);
            AddQuadWithPaddingLeftRight(l, t, r, b, uv4, -half);
        }
        else
        {
            var whole = (int)(half / tile);
            var count = 2 * whole + 3;
            var cut = tile - (half - whole * tile);
            base.Construct(count);
            Pivot.GetVertices(tile * count, height, out var left, out var top, out _, out var bottom);
            for (var i = 0; i < count; i++, left += tile)
                AddCut(left, top, left + tile, bottom, uv4, cutLeft: i == 0 ? cut : 0, cutRight: i == count - 1 ? cut : 0);
        }
        UpdateMesh();
    }
}
