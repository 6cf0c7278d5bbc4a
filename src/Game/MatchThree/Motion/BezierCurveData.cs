using System.Numerics;

namespace MatchThree;

/// <summary>Places the two control points of an arc: along the way from its start and its end, and to the left of it.</summary>
public readonly record struct BezierCurvePreset(float Delta1X, float Delta2X, float Delta1Y, float Delta2Y);

public readonly record struct BezierCurveData(Vector3 StartPos, Vector3 EndPos, Vector3 Control1, Vector3 Control2)
{
    public static BezierCurveData Construct(BezierCurvePreset preset, Vector3 startPos, Vector3 endPos)
    {
        var way = endPos - startPos;
        var left = new Vector3(-way.Y, way.X, 0);
        return new(startPos, endPos,
            startPos + way * preset.Delta1X + left * preset.Delta1Y, endPos + way * preset.Delta2X + left * preset.Delta2Y);
    }
}

public static class CurveGenerator
{
    /// <param name="t">0 at the start; from 1 on, the end.</param>
    public static Vector3 GetValue(BezierCurveData curve, float t)
    {
        if (t >= 1)
            return curve.EndPos;
        var u = 1 - t;
        var point = u * u * u * curve.StartPos + 3 * u * u * t * curve.Control1 + 3 * u * t * t * curve.Control2 + t * t * t * curve.EndPos;
        return point with { Z = 0 };
    }
}
