/*
 * Gives float controllers a common type and offers factories for the usual kinds. The factories
 * pass their arguments on to the concrete types, which bring their own motion. A caller then
 * drives the result with Update until Finished is true. The class itself adds no motion, so a
 * plain instance stays as BaseController leaves it.
 */
using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

public class FloatController : BaseController<float>
{
    private static readonly PerGame<FloatController> _shared = new(() => new FloatController());

    /// <summary>Finished at 0.</summary>
    public static FloatController Default => _shared.Value;

    public static FloatController CreateLerp(float start, float end, float duration, Evaluator? evaluator = null)
        => LerpFloatController.Create(start, end, duration, evaluator);

    /// <summary>
    /// Without a curve the way is even, and the time curve is ignored too; without a time curve the
    /// curve gets the plain progress.
    /// </summary>
    public static FloatController CreateLerp(float start, float end, float duration, Curve? curve, Curve? timeCurve)
        => LerpFloatController.Create(start, end, duration, Evaluator.Create(curve, timeCurve));

    public static FloatController CreateSpeed(float start, float speed) => SpeedFloatController.Create(start, speed);

    public static FloatController CreateSpeed(float start, float speed, float end, bool fixEnd)
        => SpeedFloatController.Create(start, speed, end, fixEnd);

    /// <summary>Mind that the duration is the value to stop at; for a count of seconds from 0 that is the same.</summary>
    public static FloatController CreateSpeedDuration(float start, float speed, float duration)
        => SpeedFloatController.Create(start, speed, duration, fixEnd: true);

    /// <summary>A negative duration follows the curve's own seconds.</summary>
    public static FloatController CreateAnimationCurve(Curve curve, float duration = -1)
        => AnimationCurveFloatController.Create(curve, duration);

    public static FloatController CreateAnimationCurve(AnimationCurveTime curveTime)
        => AnimationCurveFloatController.Create(curveTime);

    /// <summary>
    /// The result updates the given controller itself, so updating that one elsewhere as well would
    /// make it run ahead.
    /// </summary>
    public static FloatController CreateConverter(FloatController controller, Func<float, float>? converter)
        => FloatControllerConverter.Create(controller, converter);
}
