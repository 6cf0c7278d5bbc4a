using System;
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

/// <summary>From start to end in a given time, in whole steps; a half goes to the even neighbour.</summary>
public sealed class LerpIntController : IntController
{
    private float _duration;
    private Evaluator _evaluator = Evaluator.Default;

    public int End { get; set; }

    [AllowNull]
    public Evaluator Evaluator
    {
        get => _evaluator;
        set => _evaluator = value ?? Evaluator.Default;
    }

    public override float Duration => _duration;

    public static LerpIntController Create(int start, int end, float duration, Evaluator? evaluator = null)
        => new LerpIntController().Construct(start, end, duration, evaluator);

    public static LerpIntController Create(int start, int end, float duration, int current, bool toEnd)
        => new LerpIntController().Construct(start, end, duration, current, toEnd);

    public LerpIntController Construct(int start, int end, float duration, Evaluator? evaluator = null)
    {
        Construct(start, isFinished: duration <= 0);
        (End, _duration, Evaluator) = (end, duration, evaluator);
        return this;
    }

    /// <summary>From the current value on to the end, or back to the start, as fast as the full way would go.</summary>
    public LerpIntController Construct(int start, int end, float duration, int current, bool toEnd)
    {
        var target = toEnd ? end : start;
        var speed = Math.Abs(end - start) / duration;
        return Construct(current, target, speed > 0 ? Math.Abs(target - current) / speed : 0);
    }

    public override bool GetEnd(out int end)
    {
        end = End;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        _value = _isFinished ? End : _start + (int)MathF.Round(_evaluator.Evaluate(_time / _duration) * (End - _start));
    }
}
