namespace Nimbril;

public enum CornerType
{
    None = -1,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight,
    Bottom,
}
