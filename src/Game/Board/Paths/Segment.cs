using System;
using System.Numerics;

namespace Nimbril;

/// <summary>One leg of a path on the running board: trains, trams, race cars and buses drive from one to the next.</summary>
public sealed class Segment(BaseCell startCell, BaseCell endCell, Direction direction, float length)
{
    public Segment(BaseCell startCell, BaseCell endCell)
        : this(startCell, endCell, startCell.GetDirectionTo(endCell), GetLength(endCell.Position - startCell.Position))
    {
    }

    public BaseCell StartCell => startCell;

    public BaseCell EndCell => endCell;

    public Direction Direction => direction;

    /// <summary>In world units.</summary>
    public float Length => length;

    /// <summary>Null at the end of the path.</summary>
    public Segment? Next { get; set; }

    public Vector3 GetPosition(float delta) => startCell.Position + direction.GetDeltaPosition(delta);

    /// <summary>Whether the cell lies on it, and not at its end.</summary>
    public bool LeadsOnFrom(BaseCell cell)
        => cell.GetDirectionTo(endCell) == direction && cell.GetDistance(endCell) <= startCell.GetDistance(endCell);

    /// <summary>A leg is straight, so one of the two is 0.</summary>
    private static float GetLength(Vector3 way) => Math.Abs(way.X) + Math.Abs(way.Y);
}
