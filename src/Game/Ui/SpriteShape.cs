namespace Pellwright;

public enum SpriteShape
{
    Non = -1,
    Rect,
    Circle,
    Level,
    Star,
}
