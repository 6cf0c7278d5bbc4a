using System.Numerics;

namespace Nimbril;

/// <summary>A way drawn by control points that it bends towards. It keeps the z of its start.</summary>
public abstract class BezierVector3Controller : TimedVector3Controller
{
    protected readonly Vector3 _end;
    private readonly Evaluator _evaluator;

    protected BezierVector3Controller(Vector3 start, Vector3 end, float duration, Evaluator? evaluator)
    {
        (_end, _duration, _evaluator) = (end, duration, evaluator ?? Evaluator.Default);
        Construct(start, isFinished: duration <= 0);
    }

    /// <summary>Not the start of the way, if the evaluator begins further on.</summary>
    public override Vector3 Start => new(GetPlace(_evaluator.Evaluate(0)), _start.Z);

    /// <summary>The place on the plane at a part of the way; the end itself, with its z, from 1 on.</summary>
    public Vector3 GetValue(float t) => t < 1 ? new Vector3(GetPlace(t), 0) : _end;

    public override bool GetEnd(out Vector3 end)
    {
        end = GetValue(_evaluator.Evaluate(1));
        return true;
    }

    protected override void MoveTo(float progress) => Place(GetPlace(_evaluator.Evaluate(progress)));

    protected abstract Vector2 GetPlace(float t);
}
