using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>A sprite's outer rectangle in its texture, and the four lines that slice it in nine.</summary>
public sealed class UVs
{
    private float _left, _top, _right, _bottom, _x, _y, _z, _w;

    public UVs() { }

    public UVs(Sprite sprite) => Construct(sprite);

    public float Left => _left;

    public float Top => _top;

    public float Right => _right;

    public float Bottom => _bottom;

    /// <summary>Inner left.</summary>
    public float X => _x;

    /// <summary>Inner bottom.</summary>
    public float Y => _y;

    /// <summary>Inner right.</summary>
    public float Z => _z;

    /// <summary>Inner top.</summary>
    public float W => _w;

    /// <summary>The inner lines are measured from the sprite's own edges, so they hold in an atlas too.</summary>
    public void Construct(Sprite sprite) => sprite.GetUVs2(out _left, out _top, out _right, out _bottom, out _x, out _y, out _z, out _w);

    /// <param name="id">Counts row by row from the upper left; any other number gives the whole.</param>
    public void Get3x3UVs(int id, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom)
    {
        var isCell = id is >= 0 and < 9;
        (uvLeft, uvRight) = !isCell ? (Left, Right) : (id % 3) switch { 0 => (Left, X), 1 => (X, Z), _ => (Z, Right) };
        (uvTop, uvBottom) = !isCell ? (Top, Bottom) : (id / 3) switch { 0 => (Top, W), 1 => (W, Y), _ => (Y, Bottom) };
    }

    /// <summary>This many pixels of the sprite from its lower left corner.</summary>
    public void GetLeftBottomUVs(
        Sprite? sprite, float subWidth, float subHeight, out float uvLeft, out float uvTop, out float uvRight, out float uvBottom)
    {
        (uvLeft, uvTop, uvRight, uvBottom) = (0, 0, 0, 0);
        if (sprite is null)
            return;
        var pixel = sprite.Uv.Size / sprite.PixelSize;
        (uvLeft, uvTop, uvRight, uvBottom) = (Left, Bottom + subHeight * pixel.Y, Left + subWidth * pixel.X, Bottom);
    }
}
