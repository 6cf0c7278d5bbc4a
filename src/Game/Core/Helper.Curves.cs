using System;
using System.Numerics;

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

    public static float GetDistance(Vector3 start, Vector3 end)
        => new Vector2(end.X - start.X, end.Y - start.Y).Length();

    /// <summary>A quick measure: the way by the control point.</summary>
    public static float GetQuadBezierLength(Vector3 startPos, Vector3 endPos, Vector3 controlPos)
        => GetDistance(startPos, controlPos) + GetDistance(controlPos, endPos);

    /// <summary>Measured in steps, each a fraction of the curve: 0.01 is fine.</summary>
    public static float GetQuadBezierLength(Vector3 startPos, Vector3 controlPos, Vector3 endPos, float timeStep)
        => GetCurveLength(startPos, endPos, timeStep, (startPos, controlPos, endPos), static (points, t) =>
        {
            var u = 1 - t;
            return u * u * points.startPos + 2 * u * t * points.controlPos + t * t * points.endPos;
        });

    public static float GetCubicBezierLength(Vector3 startPos, Vector3 control1Pos, Vector3 control2Pos, Vector3 endPos,
        float timeStep = 0.01f)
        => GetCurveLength(startPos, endPos, timeStep, (startPos, control1Pos, control2Pos, endPos), static (points, t) =>
        {
            var u = 1 - t;
            return u * u * u * points.startPos + 3 * u * u * t * points.control1Pos
                + 3 * u * t * t * points.control2Pos + t * t * t * points.endPos;
        });

    private static float GetCurveLength<TPoints>(Vector3 start, Vector3 end, float timeStep, TPoints points,
        Func<TPoints, float, Vector3> getPoint)
    {
        var sum = 0f;
        var previous = start;
        for (var t = timeStep; t < 1; t += timeStep)
        {
            var point = getPoint(points, t);
            sum += GetDistance(previous, point);
            previous = point;
        }
        return sum + GetDistance(previous, end);
    }
}
