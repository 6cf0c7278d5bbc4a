using System;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A row of equal sprites from the upper right to the lower left, centred on its object.</summary>
public sealed class DiagonalSprite : MeshBehaviour
{
    public Sprite? Sprite { get; set; }

    /// <summary>From one to the next.</summary>
    public Vector2 TileOffset { get; set; } = new(0.94f, 0.48f);

    /// <summary>A negative one means as many as fill the view.</summary>
    public int TileCount { get; set; } = 1;

    public void UpdateSprite()
    {
        if (Sprite is not null)
            Construct(TileOffset, TileCount == 0 ? 1 : TileCount);
    }

    public void Construct(Vector2 tileOffset, int tileCount)
    {
        if (Sprite is not { } sprite)
            return;
        if (tileCount < 0)
            tileCount = (int)MathF.Floor((Context.MainCamera?.GetWidth() ?? 0) / Math.Abs(tileOffset.X)) + 2;
        SetTexture(sprite);
        Construct(tileCount);
        var uv4 = new UV4(sprite);
        var half = sprite.GetSize() / 2;
        var middle = tileOffset * (tileCount - 1) / 2;
        for (var i = 0; i < tileCount; i++, middle -= tileOffset)
            AddQuad(middle.X - half.X, middle.Y + half.Y, middle.X + half.X, middle.Y - half.Y, uv4);
        UpdateMesh();
    }
}
