using System;
using Engine;

namespace Nimbril;

/// <summary>Columns of dashes side by side; the last dash of each is cut to the height.</summary>
public sealed class HRepeatDashSprite : MeshBehaviour
{
    public Sprite? Sprite { get; private set; }

    public float Height { get; private set; } = 1;

    public int Repeat { get; private set; } = 1;

    public float Distance { get; private set; } = 1;

    public float Gap { get; private set; } = 0.1f;

    public Pivot Pivot { get; private set; }

    /// <summary>For the next building.</summary>
    public void SetHeightOnly(float height) => Height = height;

    public void Construct(Sprite sprite, float height, int repeat, float distance, float gap, Pivot pivot = Pivot.Center)
    {
        (Sprite, Height, Repeat, Distance, Gap, Pivot) = (sprite, height, repeat, distance, gap, pivot);
        Construct2(repeat);
    }

    /// <summary>The same with another number of columns.</summary>
    public void Construct2(int repeat)
    {
        if (Sprite is not { } sprite)
            return;
        repeat = Math.Max(repeat, 1);
        sprite.GetSize(out var width, out var dash);
        var count = (int)MathF.Ceiling(Height / (dash + Gap));
        SetTexture(sprite);
        Construct(repeat * count);
        var uv4 = new UV4(sprite);
        Pivot.GetTopLeft((repeat - 1) * Distance + width, Height, out var left, out var top);
        for (var column = 0; column < repeat; column++, left += Distance)
        {
            for (var i = 0; i < count; i++)
            {
                var y = top - i * (dash + Gap);
                var tooLow = top - Height - (y - dash);
                AddQuadWithPaddingBottom(left, y, left + width, y - dash, uv4, Math.Max(tooLow, 0));
            }
        }
        UpdateMesh();
    }
}
