using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Bends a way: a place between its start (0) and its end (1) on each axis, moved by an offset.</summary>
public sealed record ControlPoint(FloatRange AnchorX, FloatRange AnchorY, FloatRange OffsetX = default, FloatRange OffsetY = default)
{
    public Vector3 GetPosition(Vector3 start, Vector3 end)
    {
        var dice = Chance.Effects;
        return new Vector3(
            start.X + (end.X - start.X) * AnchorX.Pick(dice) + OffsetX.Pick(dice),
            start.Y + (end.Y - start.Y) * AnchorY.Pick(dice) + OffsetY.Pick(dice),
            0);
    }
}
