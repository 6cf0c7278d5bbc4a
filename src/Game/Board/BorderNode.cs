namespace Nimbril;

/// <summary>A corner in the outline of a group of cells; the one behind the last is the first.</summary>
/// <param name="isOuter">The outline turns the other way here: the cells lie around the corner.</param>
public sealed class BorderNode(float x, float y, CornerType cornerType, bool isOuter)
{
    public float X => x;

    public float Y => y;

    public CornerType CornerType => cornerType;

    public bool Outer => isOuter;
}
