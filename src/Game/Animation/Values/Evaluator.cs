using Engine;

namespace Nimbril;

/// <summary>
/// Turns the progress of a controller into the progress that shows. An <see cref="EaseType"/>, an <see cref="Easer"/>,
/// a curve and a diagram can each be passed where an evaluator is wanted.
/// </summary>
public class Evaluator
{
    /// <summary>Leaves the progress as it is, and stands in for every missing shape.</summary>
    public static readonly Evaluator Default = new();

    protected Evaluator() { }

    public virtual float Evaluate(float t) => t;

    public static Evaluator Create(float start, float end) => new RangeEvaluator(start, end);

    public static Evaluator Create(EaseType type) => Create(Easers.GetEaser(type));

    public static Evaluator Create(Easer? easer) => easer is null ? Default : new EasingEvaluator(easer);

    public static Evaluator Create(FloatDiagram? diagram) => diagram is null ? Default : new DiagramEvaluator(diagram);

    public static Evaluator Create(Curve? curve) => curve is null ? Default : new AnimationCurveEvaluator(curve);

    /// <summary>The time curve bends the progress before the curve gets it.</summary>
    public static Evaluator Create(Curve? curve, Curve? timeCurve)
        => curve is null || timeCurve is null ? Create(curve) : new AnimationCurve2Evaluator(curve, timeCurve);

    public static implicit operator Evaluator(EaseType type) => Create(type);

    public static implicit operator Evaluator(Easer? easer) => Create(easer);

    public static implicit operator Evaluator(FloatDiagram? diagram) => Create(diagram);

    public static implicit operator Evaluator(Curve? curve) => Create(curve);

    private sealed class RangeEvaluator(float start, float end) : Evaluator
    {
        private readonly float _delta = end - start;

        public override float Evaluate(float t) => start + _delta * t;
    }

    private sealed class EasingEvaluator(Easer easer) : Evaluator
    {
        public override float Evaluate(float t) => easer(t);
    }

    private sealed class DiagramEvaluator(FloatDiagram diagram) : Evaluator
    {
        public override float Evaluate(float t) => diagram.GetValue(t);
    }

    private sealed class AnimationCurveEvaluator(Curve curve) : Evaluator
    {
        public override float Evaluate(float t) => curve.Evaluate(t);
    }

    private sealed class AnimationCurve2Evaluator(Curve curve, Curve timeCurve) : Evaluator
    {
        public override float Evaluate(float t) => curve.Evaluate(timeCurve.Evaluate(t));
    }
}
