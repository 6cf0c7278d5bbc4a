/*
 * Moves along a cubic curve shaped by two control points. The base class shapes the progress with
 * its evaluator and asks GetPlace for the place on the plane, which depends on nothing but t and
 * the four points.
 */
using System.Numerics;

namespace Nimbril;

public sealed class CubicBezierVector3Controller : BezierVector3Controller
{
    private readonly Vector3 _control1;
    private readonly Vector3 _control2;

    private CubicBezierVector3Controller(
        Vector3 start, Vector3 control1, Vector3 control2, Vector3 end, float duration, Evaluator? evaluator)
        : base(start, end, duration, evaluator)
        => (_control1, _control2) = (control1, control2);

    public static CubicBezierVector3Controller Create(
        Vector3 start, Vector3 control1, Vector3 control2, Vector3 end, float duration, Evaluator? evaluator = null)
        => new(start, control1, control2, end, duration, evaluator);

    protected override Vector2 GetPlace(float t)
    {
        var rest = 1 - t;
        // The weights add up to 1: at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8.
        return (rest * rest * rest * _start + 3 * t * rest * rest * _control1 + 3 * t * t * rest * _control2 + t * t * t * _end)
            .AsVector2();
    }
}
