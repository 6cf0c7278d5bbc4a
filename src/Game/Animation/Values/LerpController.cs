using System.Numerics;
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

    public override void SetDuration(float duration) => _duration = duration;

    public override bool GetEnd(out T end)
    {
        end = _end;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        _value = _isFinished ? _end : Evaluate(_evaluator.Evaluate(_time / _duration));
    }

    protected abstract T Evaluate(float t);
}

public sealed class LerpControllerFloat(float start, float end, float duration, Evaluator? evaluator)
    : LerpController<float>(start, end, duration, evaluator)
{
    public static LerpControllerFloat Create(float start, float end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    protected override float Evaluate(float t) => float.Lerp(_start, _end, t);
}

/// <summary>It keeps the depth of its start until it ends.</summary>
public sealed class LerpControllerVector3(Vector3 start, Vector3 end, float duration, Evaluator? evaluator)
    : LerpController<Vector3>(start, end, duration, evaluator)
{
    public static LerpControllerVector3 Create(Vector3 start, Vector3 end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    protected override Vector3 Evaluate(float t) => Vector3.Lerp(_start, _end, t) with { Z = _start.Z };
}

/// <summary>Never beyond either of its colours.</summary>
public sealed class LerpControllerColor(Color start, Color end, float duration, Evaluator? evaluator)
    : LerpController<Color>(start, end, duration, evaluator)
{
    public static LerpControllerColor Create(Color start, Color end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    protected override Color Evaluate(float t) => Color.Lerp(_start, _end, t);
}
