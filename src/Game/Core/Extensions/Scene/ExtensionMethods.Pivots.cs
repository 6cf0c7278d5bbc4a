/*
 * Turns a pivot into the edges of a rectangle around it, with y growing upwards. Two tables hold
 * each pivot's fractions, and the edge methods scale them by the size, so GetTopLeft and
 * GetVertices agree. ToQuadType stands apart and only maps corners.
 */
namespace Nimbril;

// Placing a rectangle of some size so that its pivot lies at 0.
public static partial class ExtensionMethods
{
    /// <summary>As fractions from the left and from the bottom, by <see cref="Pivot"/>.</summary>
    private static readonly float[] _anchorXs = [0.5f, 0, 0.5f, 1, 0, 1, 0, 0.5f, 1];
    /// <summary>
    /// Both tables are indexed by the numeric value of Pivot, so their entries must follow that
    /// enum's order; entry 1 is (0, 1), the top left.
    /// </summary>
    private static readonly float[] _anchorYs = [0.5f, 1, 1, 1, 0.5f, 0.5f, 0, 0, 0];

    public static float GetAnchorX(this Pivot pivot) => _anchorXs[(int)pivot];

    public static float GetAnchorY(this Pivot pivot) => _anchorYs[(int)pivot];

    public static float GetLeft(this Pivot pivot, float width) => -(width * pivot.GetAnchorX());

    public static float GetTop(this Pivot pivot, float height) => height - pivot.GetAnchorY() * height;

    public static void GetTopLeft(this Pivot pivot, float width, float height, out float left, out float top)
        => (left, top) = (pivot.GetLeft(width), pivot.GetTop(height));

    /// <summary>
    /// Entry 0 with width 10 and height 4 gives left -5 and bottom -2; adding the size gives right
    /// 5 and top 2.
    /// </summary>
    public static void GetVertices(this Pivot pivot, float width, float height, out float left, out float top,
        out float right, out float bottom)
    {
        (left, bottom) = (-(width * pivot.GetAnchorX()), -(height * pivot.GetAnchorY()));
        (right, top) = (left + width, bottom + height);
    }

    /// <summary>
    /// A corner not listed gives None, not an exception.
    /// </summary>
    public static QuadType ToQuadType(this CornerType corner) => corner switch
    {
        CornerType.TopLeft => QuadType.TopLeft,
        CornerType.TopRight => QuadType.TopRight,
        CornerType.BottomLeft => QuadType.BottomLeft,
        CornerType.BottomRight => QuadType.BottomRight,
        CornerType.Bottom => QuadType.Bottom,
        _ => QuadType.None,
    };
}
