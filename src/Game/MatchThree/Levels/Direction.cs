namespace MatchThree;

/// <summary>Level files hold these numbers, which differ from those of the main game. Row 0 is at the top.</summary>
public enum Direction
{
    None = -1,
    Up,
    Down,
    Left,
    Right,
}
