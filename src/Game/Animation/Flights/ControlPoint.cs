using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Bends a way: a place between its start (0) and its end (1) on each axis, moved by an offset.</summary>
public sealed record ControlPoint(FloatRange AnchorX, FloatRange AnchorY, FloatRange OffsetX = default, FloatRange OffsetY = default)
{
    public Vector3 GetPosition(Vector3 start, Vector3 end)
    {
        var dice = Chance.Effects;
        return Helper.GetControlPosition(start, end, new Vector2(AnchorX.Pick(dice), AnchorY.Pick(dice)),
            new Vector2(OffsetX.Pick(dice), OffsetY.Pick(dice)));
    }
}
