using System;
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

/// <summary>From start to end in a given time. Without a time it is finished at its start and never shows its end.</summary>
public sealed class LerpFloatController : FloatController
{
    private float _duration;
    private Evaluator _evaluator = Evaluator.Default;

    public float End { get; set; }

    [AllowNull]
    public Evaluator Evaluator
    {
        get => _evaluator;
        set => _evaluator = value ?? Evaluator.Default;
    }

    public override float Duration => _duration;

    public static LerpFloatController Create(float start, float end, float duration, Evaluator? evaluator = null)
        => new LerpFloatController().Construct(start, end, duration, evaluator);

    public static LerpFloatController Create(float start, float end, float duration, float current, bool toEnd)
        => new LerpFloatController().Construct(start, end, duration, current, toEnd);

    public LerpFloatController Construct(float start, float end, float duration, Evaluator? evaluator = null)
    {
        Construct(start, isFinished: duration <= 0);
        (End, _duration, Evaluator) = (end, duration, evaluator);
        return this;
    }

    /// <summary>From the current value on to the end, or back to the start, as fast as the full way would go.</summary>
    public LerpFloatController Construct(float start, float end, float duration, float current, bool toEnd)
    {
        var target = toEnd ? end : start;
        var speed = Math.Abs(end - start) / duration;
        return Construct(current, target, speed > 0 ? Math.Abs(target - current) / speed : 0);
    }

    public override bool GetEnd(out float end)
    {
        end = End;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        _value = _isFinished ? End : _start + (End - _start) * _evaluator.Evaluate(_time / _duration);
    }
}
