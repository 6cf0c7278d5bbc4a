public enum CarDirection
{
    Non = -1,
    Left,
    Up,
    Right,
    Down,
}
