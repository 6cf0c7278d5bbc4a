using System.Numerics;
using Engine;

namespace Nimbril;

// Texture coordinates of sprites: the outer rectangle (left, top, right, bottom), and the inner lines where the nine-slice
// borders end (x left, y bottom, z right, w top). All are 0 for a sprite without a texture.
public static partial class ExtensionMethods
{
    public static void GetUVs(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom)
    {
        var uv = sprite.Uv;
        (uvLeft, uvTop, uvRight, uvBottom) = (uv.XMin, uv.YMax, uv.XMax, uv.YMin);
    }

    /// <summary>The corners: left bottom, left top, right bottom, right top.</summary>
    public static void GetUVs(this Sprite sprite, out Vector2 uv0, out Vector2 uv1, out Vector2 uv2, out Vector2 uv3)
    {
        sprite.GetUVs(out var left, out var top, out var right, out float bottom);
        (uv0, uv1, uv2, uv3) = (new(left, bottom), new(left, top), new(right, bottom), new(right, top));
    }

    public static void GetUVs(this Sprite sprite, float[] uvs) => sprite.GetUVs(out uvs[0], out uvs[1], out uvs[2], out uvs[3]);

    public static SizeUVs GetSizeUVs(this Sprite sprite)
    {
        var result = new SizeUVs { Width = sprite.Size.X, Height = sprite.Size.Y };
        sprite.GetUVs(result.UVs);
        return result;
    }

    /// <summary>The borders as fractions of the whole texture; a drawing may have more texels than design pixels.</summary>
    private static (float Left, float Bottom, float Right, float Top) GetBorderUVs(Sprite sprite)
    {
        var pixel = sprite.Uv.Size / Vector2.Max(sprite.PixelSize, new Vector2(float.Epsilon));
        var border = sprite.Border;
        return (border.Left * pixel.X, border.Bottom * pixel.Y, border.Right * pixel.X, border.Top * pixel.Y);
    }

    public static void GetUVs2(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        sprite.GetUVs(out uvLeft, out uvTop, out uvRight, out uvBottom);
        var (left, bottom, right, top) = GetBorderUVs(sprite);
        (uvX, uvY, uvZ, uvW) = (uvLeft + left, uvBottom + bottom, uvRight - right, uvTop - top);
    }

    /// <summary>Here the inner lines are measured from the edges of the texture, not of the sprite.</summary>
    public static void GetUVs(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        sprite.GetUVs(out uvLeft, out uvTop, out uvRight, out uvBottom);
        var (left, bottom, right, top) = GetBorderUVs(sprite);
        (uvX, uvY, uvZ, uvW) = sprite.Texture is null ? default : (left, bottom, 1 - right, 1 - top);
    }

    public static void GetHorizontalUVs2(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvZ)
        => sprite.GetUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out uvX, out _, out uvZ, out _);

    public static void GetUVLTRBXZ(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvX, out float uvZ)
        => sprite.GetHorizontalUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out uvX, out uvZ);

    public static void GetUVLTRBYW(this Sprite sprite, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom,
        out float uvY, out float uvW)
        => sprite.GetUVs2(out uvLeft, out uvTop, out uvRight, out uvBottom, out _, out uvY, out _, out uvW);

    /// <summary>Left, top, right, bottom, x, y, z, w: see <see cref="UVs"/>.</summary>
    public static float[] GetUVs8(this Sprite sprite)
    {
        var uvs = new float[8];
        sprite.GetUVs8(uvs);
        return uvs;
    }

    public static void GetUVs8(this Sprite sprite, float[] uvs)
        => sprite.GetUVs2(out uvs[0], out uvs[1], out uvs[2], out uvs[3], out uvs[4], out uvs[5], out uvs[6], out uvs[7]);

    /// <summary>The borders in pixels and the inner lines. False, and all 0, for a sprite without borders or texture.</summary>
    public static bool GetBorderAndUVs(this Sprite? sprite, out float borderLeft, out float borderTop,
        out float borderRight, out float borderBottom,
        out float uvX, out float uvY, out float uvZ, out float uvW)
    {
        borderLeft = borderTop = borderRight = borderBottom = uvX = uvY = uvZ = uvW = 0;
        if (sprite?.Texture is null || sprite.Border.IsEmpty)
            return false;
        (borderLeft, borderBottom, borderRight, borderTop) = sprite.Border;
        sprite.GetUVs2(out _, out _, out _, out _, out uvX, out uvY, out uvZ, out uvW);
        return true;
    }
}
