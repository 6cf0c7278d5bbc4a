using System.Numerics;

namespace Nimbril;

/// <summary>
/// Short forms that the whole game calls, a file for each concern. Texts store a direction, a colour or a kind as its
/// value + 1, so that 0 means None.
/// </summary>
public static partial class ExtensionMethods
{
    public static int ToId(this Direction direction) => (int)direction + 1;

    public static Direction IdToDirection(this int id) => (Direction)(id - 1);

    public static bool IsHorizontal(this Direction direction) => direction is Direction.Left or Direction.Right;

    public static bool IsVertical(this Direction direction) => direction is Direction.Up or Direction.Down;

    public static Direction Reverse(this Direction direction) => Turn(direction, 2);

    /// <summary>A quarter turn to the left; the directions count clockwise.</summary>
    public static Direction GetLeft(this Direction direction) => Turn(direction, 3);

    public static Direction GetRight(this Direction direction) => Turn(direction, 1);

    private static Direction Turn(Direction direction, int quarters)
        => direction is >= Direction.Left and <= Direction.Down ? (Direction)(((int)direction + quarters) % 4) : direction;

    public static Vector3 GetDeltaPosition(this Direction direction, float delta) => direction switch
    {
        Direction.Left => new Vector3(-delta, 0, 0),
        Direction.Up => new Vector3(0, delta, 0),
        Direction.Right => new Vector3(delta, 0, 0),
        Direction.Down => new Vector3(0, -delta, 0),
        _ => Vector3.Zero,
    };

    /// <summary>The angle, in degrees, of a sprite that faces right by itself.</summary>
    public static float GetRotation(this Direction direction) => direction switch
    {
        Direction.Left => Constants.RotateLeft,
        Direction.Up => Constants.RotateUp,
        Direction.Down => Constants.RotateDown,
        _ => Constants.RotateRight,
    };

    public static void Move(this Direction direction, ref int row, ref int column)
    {
        switch (direction)
        {
            case Direction.Left: column--; break;
            case Direction.Right: column++; break;
            case Direction.Up: row--; break;
            case Direction.Down: row++; break;
        }
    }
}
