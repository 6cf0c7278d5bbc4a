using System.Numerics;

namespace Nimbril;

/// <summary>Where a part sits on a vehicle in each of its views.</summary>
public sealed record DirectionOffsets(Vector2 Left, Vector2 Up, Vector2 Right, Vector2 Down)
{
    /// <summary>The left view mirrors the right one; from the front and from behind the part is in the middle.</summary>
    public static DirectionOffsets Mirrored(float rightX, float rightY, float upY, float downY)
        => new(new(-rightX, rightY), new(0, upY), new(rightX, rightY), new(0, downY));

    public Vector3 this[Direction direction] => new(direction switch
    {
        Direction.Left => Left,
        Direction.Up => Up,
        Direction.Right => Right,
        Direction.Down => Down,
        _ => Vector2.Zero,
    }, 0);
}
