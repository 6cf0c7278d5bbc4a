/*
 * Fades between two colours. Update, inherited, adds up the time until OnUpdate finds the duration
 * reached; until then the evaluator shapes the share of time that mixes the colours.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>From colour to colour in a given time, never beyond either of them.</summary>
public sealed class LerpControllerColor : BaseController<Color>
{
    private readonly Color _end;
    private readonly float _duration;
    private readonly Evaluator _evaluator;

    private LerpControllerColor(Color start, Color end, float duration, Evaluator? evaluator)
    {
        (_end, _duration, _evaluator) = (end, duration, evaluator ?? Evaluator.Default);
        // Without a positive duration Update returns at once, so the start colour stays.
        Construct(start, isFinished: duration <= 0);
    }

    public override float Duration => _duration;

    public static LerpControllerColor Create(Color start, Color end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    public override bool GetEnd(out Color end)
    {
        end = _end;
        return true;
    }

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        // The end is set directly, so an evaluator that misses 1 still lands on the exact colour.
        _value = _isFinished ? _end : Color.Lerp(_start, _end, _evaluator.Evaluate(_time / _duration));
    }
}
