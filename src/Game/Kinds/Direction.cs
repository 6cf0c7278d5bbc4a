namespace Nimbril;

/// <summary>Rows count downwards, so Up leads to a lower row.</summary>
public enum Direction
{
    None = -1,
    Left,
    Up,
    Right,
    Down,
}
