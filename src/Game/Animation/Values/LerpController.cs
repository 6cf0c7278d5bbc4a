/*
 * Carries the timing of a motion between two values, whatever their type. The inherited Update
 * advances _time, OnUpdate turns it into shaped progress, and a subclass mixes _start and _end in
 * Evaluate. LerpControllerColor does that for colours.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>From a value to another in a given time. Without a time it stays at its start.</summary>
public abstract class LerpController<T> : BaseController<T>
    where T : struct
{
    protected readonly T _end;
    private readonly Evaluator _evaluator;
    private float _duration;

    protected LerpController(T start, T end, float duration, Evaluator? evaluator)
    {
        (_end, _duration, _evaluator) = (end, duration, evaluator ?? Evaluator.Default);
        Construct(start, isFinished: duration <= 0);
    }

    public override float Duration => _duration;

    /// <summary>
    /// The elapsed time stays: after 1 second, a change from 2 to 4 seconds takes the progress from
    /// 0.5 back to 0.25.
    /// </summary>
    public override void SetDuration(float duration) => _duration = duration;

    public override bool GetEnd(out T end)
    {
        end = _end;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        // The last step takes the end itself, whatever the evaluator gives at 1, and avoids
        // dividing by a duration of 0.
        _value = _isFinished ? _end : Evaluate(_evaluator.Evaluate(_time / _duration));
    }

    /// <summary>
    /// The shaped progress may lie outside 0 to 1, as some easers swing beyond.
    /// </summary>
    protected abstract T Evaluate(float t);
}

/// <summary>Never beyond either of its colours.</summary>
public sealed class LerpControllerColor(Color start, Color end, float duration, Evaluator? evaluator)
    : LerpController<Color>(start, end, duration, evaluator)
{
    public static LerpControllerColor Create(Color start, Color end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    protected override Color Evaluate(float t) => Color.Lerp(_start, _end, t);
}
