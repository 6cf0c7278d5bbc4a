/*
 * Plays a curve as a float that changes with time. Create goes through Construct, which sets the
 * first value; after that the inherited Update adds each step to _time and calls OnUpdate to
 * sample the curve. _key is kept between calls and handed to the curve by reference.
 */
using Engine;

namespace Nimbril;

/// <summary>The value of a curve, drawn over a duration, or in the curve's own seconds when that is negative.</summary>
public sealed class AnimationCurveFloatController : FloatController
{
    private Curve _curve = new();
    private float _duration;
    private int _key;

    public override float Duration => _duration < 0 ? _curve.EndTime : _duration;

    public static AnimationCurveFloatController Create(Curve curve, float duration)
        => new AnimationCurveFloatController().Construct(curve, duration);

    public static AnimationCurveFloatController Create(AnimationCurveTime curveTime) => Create(curveTime.Curve, curveTime.Time);

    public AnimationCurveFloatController Construct(Curve curve, float duration)
    {
        (_curve, _duration, _key) = (curve, duration, 0);
        // Only a curve with a single key, read in its own seconds, has nothing to animate.
        Construct(curve.Evaluate(0), isFinished: duration < 0 && curve.Keys.Length == 1);
        return this;
    }

    public override void SetDuration(float duration) => _duration = duration;

    public override bool GetEnd(out float end)
    {
        end = _curve.Evaluate(_curve.EndTime);
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= Duration;
        // With a duration of 2, a _time of 0.5 reads the curve at 0.25. The finished case reads it
        // at 1, so a duration of 0 never reaches the division.
        _value = _curve.Evaluate(_duration < 0 ? _time : _isFinished ? 1 : _time / _duration, ref _key);
    }
}
