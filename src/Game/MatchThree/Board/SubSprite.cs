using Engine;
using Nimbril;

namespace MatchThree;

/// <summary>Shows one of the pictures that stand side by side in a sprite.</summary>
public sealed class SubSprite : MeshBehaviour
{
    public void Construct(Sprite? sprite, int column, int columnCount, float width, float height)
    {
        if (sprite is null)
        {
            ClearMesh();
            return;
        }
        sprite.GetUVs(out float left, out var top, out var right, out var bottom);
        var step = (right - left) / columnCount;
        SetTexture(sprite);
        Construct(1);
        AddQuad(-width / 2, height / 2, width / 2, -height / 2, left + column * step, top, left + (column + 1) * step, bottom);
        UpdateMesh();
    }
}
