namespace Nimbril;

/// <summary>
/// A corner in the outline of a group of cells; the one behind the last is the first. As a quad it is its own piece of
/// the border.
/// </summary>
/// <param name="isOuter">The outline turns the other way here: the cells lie around the corner.</param>
public sealed class BorderNode(float x, float y, CornerType cornerType, bool isOuter) : Quad
{
    public float X => x;

    public float Y => y;

    public CornerType CornerType => cornerType;

    public bool Outer => isOuter;

    /// <summary>The plain corner from which the outline goes on in the same direction.</summary>
    public CornerType CornerTypeWithoutOuter => !isOuter ? cornerType : cornerType switch
    {
        CornerType.TopLeft => CornerType.TopRight,
        CornerType.TopRight => CornerType.BottomRight,
        CornerType.BottomLeft => CornerType.TopLeft,
        CornerType.BottomRight => CornerType.BottomLeft,
        _ => cornerType,
    };

    /// <summary>The neighbour in the outline on the same horizontal line.</summary>
    public BorderNode? HLink { get; set; }

    public BorderNode? VLink { get; private set; }

    /// <summary>Shaded like the darker cells.</summary>
    public bool Dark { get; set; }

    public void LinkHorizontal(BorderNode other) => (HLink, other.HLink) = (other, this);

    public void LinkVertical(BorderNode other) => (VLink, other.VLink) = (other, this);
}
