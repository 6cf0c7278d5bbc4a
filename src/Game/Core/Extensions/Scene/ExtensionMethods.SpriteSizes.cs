/*
 * Reads a sprite's size and borders and works out the scale that stretches it to a wanted size.
 * Sizes are taken as they are, while borders are stored in pixels and divided by PixelsPerUnit.
 * The combined border methods build on the single ones, and FitInCamera takes its scale from the
 * GetScale overloads.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

// Sizes, extents and nine-slice borders of sprites, in world units.
public static partial class ExtensionMethods
{
    public static float GetWidth(this Sprite sprite) => sprite.Size.X;

    public static float GetHeight(this Sprite sprite) => sprite.Size.Y;

    public static Vector2 GetSize(this Sprite sprite) => sprite.Size;

    public static void GetSize(this Sprite sprite, out float width, out float height)
        => (width, height) = (sprite.Size.X, sprite.Size.Y);

    /// <summary>
    /// A border of 16 pixels at 100 pixels per unit gives 0.16.
    /// </summary>
    public static float GetBorderLeft(this Sprite sprite) => sprite.Border.Left / sprite.PixelsPerUnit;

    public static float GetBorderRight(this Sprite sprite) => sprite.Border.Right / sprite.PixelsPerUnit;

    public static float GetBorderTop(this Sprite sprite) => sprite.Border.Top / sprite.PixelsPerUnit;

    public static float GetBorderBottom(this Sprite sprite) => sprite.Border.Bottom / sprite.PixelsPerUnit;

    /// <summary>
    /// Adds the pixels first and divides once: 10 and 20 at 100 pixels per unit give 0.3.
    /// </summary>
    public static float GetBorderTopBottom(this Sprite sprite) => (sprite.Border.Bottom + sprite.Border.Top) / sprite.PixelsPerUnit;

    public static void GetHorizontalBorders(this Sprite sprite, out float borderLeft, out float borderRight)
        => (borderLeft, borderRight) = (sprite.GetBorderLeft(), sprite.GetBorderRight());

    /// <summary>
    /// The array overload passes its elements 0 to 3 in this parameter order, so changing the order
    /// here would silently swap its values.
    /// </summary>
    public static void GetBorders(this Sprite sprite, out float borderLeft, out float borderTop,
        out float borderRight, out float borderBottom)
        => (borderLeft, borderTop, borderRight, borderBottom)
            = (sprite.GetBorderLeft(), sprite.GetBorderTop(), sprite.GetBorderRight(), sprite.GetBorderBottom());

    /// <summary>Left, top, right, bottom.</summary>
    public static void GetBorders(this Sprite sprite, float[] borders)
        => sprite.GetBorders(out borders[0], out borders[1], out borders[2], out borders[3]);

    // Fitting. A renderer without a sprite has no size and keeps its scale.

    public static Vector3 GetScale(this Sprite sprite, float targetWidth, float targetHeight)
        => new(targetWidth / sprite.Size.X, targetHeight / sprite.Size.Y, 1);

    /// <summary>
    /// Without a sprite the conditional call gives null, which becomes a scale of 1 on each axis.
    /// </summary>
    public static Vector3 GetScale(this SpriteRenderer renderer, float targetWidth, float targetHeight)
        => renderer.Sprite?.GetScale(targetWidth, targetHeight) ?? Vector3.One;

    /// <summary>Stretches the sprite over the view.</summary>
    public static void FitInCamera(this SpriteRenderer renderer, Camera camera)
    {
        // The check is needed although GetScale copes with a missing sprite: its fallback of 1
        // would overwrite the present scale. OrthographicSize is half the view's height, so 5
        // means a height of 10, and a sprite 4 high gets a y scale of 2.5. Width and height are
        // fitted separately, so proportions may change.
        if (renderer.Sprite is not null)
            renderer.transform.LocalScale = renderer.GetScale(camera.GetWidth(), camera.OrthographicSize * 2);
    }
}
