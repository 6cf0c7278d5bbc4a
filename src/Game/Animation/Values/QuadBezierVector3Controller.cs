/*
 * Moves along a curve that leaves the start towards the control point and arrives at the end
 * coming from it.
 */
using System.Numerics;

namespace Nimbril;

/// <summary>Mind the order: the end comes before the control point.</summary>
public sealed class QuadBezierVector3Controller : BezierVector3Controller
{
    private readonly Vector3 _control;

    private QuadBezierVector3Controller(Vector3 start, Vector3 end, Vector3 control, float duration, Evaluator? evaluator)
        : base(start, end, duration, evaluator)
        => _control = control;

    public static QuadBezierVector3Controller Create(
        Vector3 start, Vector3 end, Vector3 control, float duration, Evaluator? evaluator = null)
        => new(start, end, control, duration, evaluator);

    protected override Vector2 GetPlace(float t)
    {
        var rest = 1 - t;
        // The weights add up to 1: at t = 0.5 they are 0.25, 0.5 and 0.25, so the control point
        // pulls without being reached.
        return (rest * rest * _start + 2 * t * rest * _control + t * t * _end).AsVector2();
    }
}
