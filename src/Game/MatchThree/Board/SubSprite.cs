using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Shows a rectangle of a sprite's texture.</summary>
public sealed class SubSprite : MeshBehaviour
{
    /// <summary>Cuts a sprite into a grid of pictures.</summary>
    public static (float Left, float Top, float ColumnStep, float RowStep) GetUVs(Sprite? sprite, int rows, int columns)
    {
        if (sprite is null)
            return default;
        sprite.GetUVs(out float left, out var top, out var right, out var bottom);
        return (left, top, (right - left) / columns, (top - bottom) / rows);
    }

    /// <summary>A negative width or height stands for the one that the rectangle has in the sprite.</summary>
    public void Construct(Sprite? sprite, float left, float top, float right, float bottom, float width = -1, float height = -1)
    {
        if (sprite is null)
        {
            ClearMesh();
            return;
        }
        var whole = GetUVs(sprite, 1, 1);
        width = width < 0 ? (right - left) / whole.ColumnStep * sprite.Size.X : width;
        height = height < 0 ? (top - bottom) / whole.RowStep * sprite.Size.Y : height;
        SetTexture(sprite);
        Construct(1);
        AddQuad(-width / 2, height / 2, width / 2, -height / 2, left, top, right, bottom);
        UpdateMesh();
    }
}
