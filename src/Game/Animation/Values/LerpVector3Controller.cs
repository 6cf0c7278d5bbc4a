/*
 * Moves a 3D value along a line on the plane. The base class keeps the time and hands the progress
 * to MoveTo, which shapes it with the evaluator.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Nimbril;

/// <summary>Straight from start to end in a given time; z changes with the last step.</summary>
public sealed class LerpVector3Controller : TimedVector3Controller
{
    private readonly Vector3 _end;
    private Evaluator _evaluator;

    private LerpVector3Controller(Vector3 start, Vector3 end, float duration, Evaluator? evaluator)
    {
        (_end, _duration, _evaluator) = (end, duration, evaluator ?? Evaluator.Default);
        Construct(start, isFinished: duration <= 0);
    }

    [AllowNull]
    public Evaluator Evaluator
    {
        get => _evaluator;
        // May be swapped during the motion; the next step then uses the new shape, and null means
        // even progress.
        set => _evaluator = value ?? Evaluator.Default;
    }

    public static LerpVector3Controller Create(Vector3 start, Vector3 end, float duration, Evaluator? evaluator = null)
        => new(start, end, duration, evaluator);

    public override bool GetEnd(out Vector3 end)
    {
        end = _end;
        return true;
    }

    protected override void MoveTo(float progress)
    {
        // The end is taken whole and without the evaluator, so z arrives and the place is exact
        // even if the shape misses 1.
        if (_isFinished)
            _value = _end;
        else
            Place((_start + (_end - _start) * _evaluator.Evaluate(progress)).AsVector2());
    }
}
