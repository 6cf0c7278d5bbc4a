namespace Nimbril;

/// <summary>The parts of a sliced sprite; the two aliases name the straight pieces of paths.</summary>
public enum QuadType
{
    None = -1,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
    HMiddle = Top,
    VMiddle = Left,
}
