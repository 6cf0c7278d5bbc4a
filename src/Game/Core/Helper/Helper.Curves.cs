using System.Numerics;
using Engine;

namespace Nimbril;

// Flight curves. Lengths count x and y only.
public static partial class Helper
{
    /// <summary>
    /// The point that bends a curve, away from its end (or start). Each part of the offset is a fraction of the span
    /// when it is from -1 to 1, else a distance beyond that.
    /// </summary>
    public static Vector3 GetQuadBezierControlPos(Vector3 startPos, Vector3 endPos, Vector2 offset, bool isFromStart = false)
    {
        var span = endPos - startPos;
        return (isFromStart ? startPos : endPos).Add(GetBend(offset.X, span.X), GetBend(offset.Y, span.Y));
    }

    private static float GetBend(float offset, float span)
    {
        var distance = offset < -1 ? offset + 1 : offset > 1 ? offset - 1 : offset * span;
        return span > 0 ? distance : -distance;
    }

    /// <summary>A quick measure: the way by the control point.</summary>
    public static float GetQuadBezierLength(Vector3 startPos, Vector3 endPos, Vector3 controlPos)
        => GetDistance(startPos, controlPos) + GetDistance(controlPos, endPos);

    /// <summary>Evenly from 0 to 1 in a second.</summary>
    public static Curve DefaultAnimationCurve { get; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>A place between start (0) and end (1) on each axis, moved by an offset.</summary>
    public static Vector3 GetControlPosition(Vector3 start, Vector3 end, Vector2 anchor, Vector2 offset)
        => new(Vector2.Lerp(start.AsVector2(), end.AsVector2(), anchor) + offset, 0);

    public static float GetDistance(Vector3 start, Vector3 end)
        => new Vector2(end.X - start.X, end.Y - start.Y).Length();

    public static Vector3 GetQuadBezierPoint(Vector3 start, Vector3 control, Vector3 end, float t)
    {
        var u = 1 - t;
        return u * u * start + 2 * u * t * control + t * t * end;
    }

    public static Vector3 GetCubicBezierPoint(Vector3 start, Vector3 control1, Vector3 control2, Vector3 end, float t)
    {
        var u = 1 - t;
        return u * u * u * start + 3 * u * u * t * control1 + 3 * u * t * t * control2 + t * t * t * end;
    }

    public static float GetCubicBezierLength(Vector3 startPos, Vector3 control1Pos, Vector3 control2Pos, Vector3 endPos,
        float timeStep = 0.01f)
    {
        var (sum, previous) = (0f, startPos);
        for (var t = timeStep; t < 1; t += timeStep)
            Advance(GetCubicBezierPoint(startPos, control1Pos, control2Pos, endPos, t), ref previous, ref sum);
        return sum + GetDistance(previous, endPos);
    }

    private static void Advance(Vector3 point, ref Vector3 previous, ref float sum)
    {
        sum += GetDistance(previous, point);
        previous = point;
    }
}
