/*
 * Nine anchor points of a rectangle; an unset value means Center.
 */
namespace Nimbril;

public enum Pivot
{
    Center = 0,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
