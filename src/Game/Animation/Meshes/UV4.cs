/*
 * Holds one texture point per corner, made from a rectangle or a sprite, so that a quad's picture
 * can be flipped or turned by giving the points to other corners.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Texture coordinates of a quad's corners: left bottom, left top, right bottom, right top.</summary>
public readonly record struct UV4(Vector2 UV0, Vector2 UV1, Vector2 UV2, Vector2 UV3)
{
    public UV4(float uvLeft, float uvTop, float uvRight, float uvBottom)
        : this(new Vector2(uvLeft, uvBottom), new Vector2(uvLeft, uvTop), new Vector2(uvRight, uvBottom), new Vector2(uvRight, uvTop))
    {
    }

    public UV4(Sprite sprite)
        : this(sprite.Uv.XMin, sprite.Uv.YMax, sprite.Uv.XMax, sprite.Uv.YMin)
    {
    }

    /// <summary>
    /// Undoes the four-number constructor from three of the corners, which works only while they
    /// form an upright rectangle.
    /// </summary>
    public void GetUVs(out float uvLeft, out float uvTop, out float uvRight, out float uvBottom)
        => (uvLeft, uvTop, uvRight, uvBottom) = (UV0.X, UV1.Y, UV2.X, UV2.Y);
}
