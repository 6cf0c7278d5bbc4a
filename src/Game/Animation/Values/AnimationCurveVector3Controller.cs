using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// A bent way: x goes on evenly (or as the time curve says) while the curve gives the share of the height. Without a
/// time it ends with its first update. z changes with the last step.
/// </summary>
public sealed class AnimationCurveVector3Controller : TimedVector3Controller
{
    private readonly Vector3 _end;
    private readonly Curve _curve;
    private readonly Curve? _timeCurve;

    private AnimationCurveVector3Controller(Vector3 start, Vector3 end, Curve curve, Curve? timeCurve, float duration)
    {
        (_end, _curve, _timeCurve, _duration) = (end, curve, timeCurve, duration);
        Construct(start, isFinished: false);
    }

    public static AnimationCurveVector3Controller Create(Vector3 start, Vector3 end, Curve curve, Curve? timeCurve, float duration)
        => new(start, end, curve, timeCurve, duration);

    public override void SetDuration(float duration) => _duration = duration;

    public override bool GetEnd(out Vector3 end)
    {
        end = _end;
        return true;
    }

    protected override void MoveTo(float progress)
    {
        if (_isFinished)
        {
            _value = _end;
            return;
        }
        var across = _timeCurve is null ? progress : _timeCurve.Evaluate(progress);
        Place(_start.AsVector2() + (_end - _start).AsVector2() * new Vector2(across, _curve.Evaluate(across)));
    }
}
