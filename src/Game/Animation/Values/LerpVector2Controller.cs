/*
 * Moves a 2D value along a line. The inherited Update adds up the time, and OnUpdate sets the
 * value from the share of the duration that has passed, shaped by the evaluator.
 */
using System.Numerics;

namespace Nimbril;

/// <summary>Straight from start to end in a given time.</summary>
public sealed class LerpVector2Controller : Vector2Controller
{
    private readonly Vector2 _end;
    private readonly float _duration;
    private readonly Evaluator _evaluator;

    private LerpVector2Controller(Vector2 start, Vector2 end, float duration, Evaluator? evaluator)
    {
        (_end, _duration, _evaluator) = (end, duration, evaluator ?? Evaluator.Default);
        Construct(start, isFinished: duration <= 0);
    }

    public override float Duration => _duration;

    public static LerpVector2Controller Create(Vector2 start, Vector2 end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    public override bool GetEnd(out Vector2 end)
    {
        end = _end;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        // From 0 to 10 in 2 seconds, a time of 0.5 gives 2.5 with the default evaluator. One that
        // swings beyond 1 carries the value past the end until the last step.
        _value = _isFinished ? _end : _start + (_end - _start) * _evaluator.Evaluate(_time / _duration);
    }
}
