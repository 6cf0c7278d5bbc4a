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

    /// <summary>Left, top, right, bottom, x, y, z, w: see <see cref="UVs"/>.</summary>
    public static float[] GetUVs8(this Sprite sprite)
    {
        var uvs = new float[8];
        sprite.GetUVs8(uvs);
        return uvs;
    }

    public static void GetUVs8(this Sprite sprite, float[] uvs)
        => sprite.GetUVs2(out uvs[0], out uvs[1], out uvs[2], out uvs[3], out uvs[4], out uvs[5], out uvs[6], out uvs[7]);
}
