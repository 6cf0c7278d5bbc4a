/*
 * Turns the progress of a timed controller into a point on a circle in the XY plane. The
 * constructor places it at the start angle, already finished when the duration is zero or less,
 * and MoveTo then blends the angles.
 */
using System;
using System.Numerics;

namespace Nimbril;

/// <summary>Round a centre from angle to angle (in degrees, also more than one turn), at an even speed.</summary>
public sealed class ArcVector3Controller : TimedVector3Controller
{
    private readonly Vector3 _center;
    private readonly float _radius;
    private readonly float _startAngle;
    private readonly float _endAngle;

    private ArcVector3Controller(Vector3 center, float radius, float startAngle, float endAngle, float duration)
    {
        (_center, _radius, _startAngle, _endAngle, _duration) = (center, radius, startAngle, endAngle, duration);
        Construct(GetValue(startAngle), isFinished: duration <= 0);
    }

    public static ArcVector3Controller Create(Vector3 center, float radius, float startAngle, float endAngle, float duration)
        => new(center, radius, startAngle, endAngle, duration);

    public Vector3 GetValue(float angle)
    {
        // Angle 0 lies to the right of the centre and 90 towards positive Y.
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return _center + new Vector3(cos, sin, 0) * _radius;
    }

    public override bool GetEnd(out Vector3 end)
    {
        end = GetValue(_endAngle);
        return true;
    }

    /// <summary>
    /// From 0 to 720 degrees, a progress of 0.25 gives 180.
    /// </summary>
    protected override void MoveTo(float progress)
        => Place(GetValue(_startAngle + progress * (_endAngle - _startAngle)).AsVector2());
}
