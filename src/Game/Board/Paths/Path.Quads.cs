using System;

namespace Nimbril;

/// <content>How rails and roads are laid along a path: each of its cells gets one piece of the sliced drawing.</content>
public sealed partial class Path
{
    /// <summary>Of the leg whose straight pieces are being laid.</summary>
    public Direction BrowseDirection { get; private set; } = Direction.None;

    /// <summary>Calls back with the top left corner and the kind of each piece, from the start to the end.</summary>
    public void BrowseQuads(float left, float top, float cellSize, Action<float, float, QuadType> callback)
    {
        for (var leg = 0; leg < LegCount; leg++)
        {
            var (row, column) = _points[leg];
            var direction = GetLegDirection(leg);
            var count = GetLegLength(leg);
            if (leg > 0)
            {
                Lay(GetCornerType(GetLegDirection(leg - 1), direction).ToQuadType());
                count--;
            }
            if (leg == LegCount - 1)
                count++;
            BrowseDirection = direction;
            var straight = GetStraight(direction, GetSide(leg));
            while (count-- > 0)
                Lay(straight);

            void Lay(QuadType type)
            {
                callback(left + column * cellSize, top - row * cellSize, type);
                direction.Move(ref row, ref column);
            }
        }
    }

    /// <summary>Where the next leg leads, or where the last one came from: its pieces lean to that side.</summary>
    private Direction GetSide(int leg)
    {
        if (leg < LegCount - 1)
            return GetLegDirection(leg + 1);
        return leg > 0 ? GetLegDirection(leg - 1).Reverse() : GetLegDirection(leg);
    }

    private static QuadType GetStraight(Direction direction, Direction side)
    {
        if (direction.IsHorizontal())
            return side == Direction.Up ? QuadType.Bottom : QuadType.HMiddle;
        return side == Direction.Left ? QuadType.Right : QuadType.VMiddle;
    }

    public static CornerType GetCornerType(Direction prevDirection, Direction direction) => (prevDirection, direction) switch
    {
        (Direction.Left, Direction.Up) or (Direction.Down, Direction.Right) => CornerType.BottomLeft,
        (Direction.Left, Direction.Down) or (Direction.Up, Direction.Right) => CornerType.TopLeft,
        (Direction.Right, Direction.Up) or (Direction.Down, Direction.Left) => CornerType.BottomRight,
        (Direction.Right, Direction.Down) or (Direction.Up, Direction.Left) => CornerType.TopRight,
        _ => CornerType.None,
    };
}
