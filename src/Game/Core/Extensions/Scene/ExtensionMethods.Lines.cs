using System;
using System.Numerics;
using Engine;

namespace Nimbril;

public static partial class ExtensionMethods
{
    public static void SetColor(this LineRenderer line, Color color) => (line.StartColor, line.EndColor) = (color, color);

    public static void SetWidth(this LineRenderer line, float width) => (line.StartWidth, line.EndWidth) = (width, width);

    // Curves from start to end, measured at even times; a smaller step is finer.

    public static void SetPositions(this LineRenderer line, Vector3 start, Vector3 control1, Vector3 control2, Vector3 end, float timeStep)
    {
        line.SetPositions(start);
        var step = GetStep(timeStep);
        for (var t = step; t < 1; t += step)
            AddFlat(line, Helper.GetCubicBezierPoint(start, control1, control2, end, t));
        line.AddPosition(end);
    }

    private static float GetStep(float timeStep) => 1 / MathF.Round(1 / timeStep);

    private static void AddFlat(LineRenderer line, Vector3 point) => line.AddPosition(point with { Z = 0 });
}
