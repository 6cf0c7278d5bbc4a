/*
 * Writes each angle of a float controller to the local angle of a transform. The factories build
 * the controller, and ValueAction steps it and calls Apply.
 */
using Engine;

namespace Nimbril.Actions;

/// <summary>Turns an object to each angle of a controller, in degrees.</summary>
public sealed class Rotate : ValueAction<float>
{
    /// <summary>
    /// Taken from the object when the action is made; setting Target later doesn't change what is
    /// turned.
    /// </summary>
    private readonly Transform _transform;

    private Rotate(EngineObject thing, FloatController controller)
        : base(controller)
        => _transform = thing.GetObject().transform;

    /// <summary>
    /// Reported as 0 whatever the controller says, so a Sequence2 adds nothing for a turn.
    /// </summary>
    public override float Duration => 0;

    public static Rotate Create(EngineObject thing, FloatController controller) => new(thing, controller);

    /// <summary>
    /// Angles are used as given, not wrapped: 350 to 10 turns back by 340 degrees, 350 to 370 goes
    /// on by 20.
    /// </summary>
    public static Rotate CreateLerp(EngineObject thing, float startAngle, float endAngle, float duration, Evaluator? easer = null)
        => new(thing, FloatController.CreateLerp(startAngle, endAngle, duration, easer));

    public static Rotate CreateLerp(
        EngineObject thing, float startAngle, float endAngle, float duration, Curve? curve, Curve? timeCurve)
        => new(thing, FloatController.CreateLerp(startAngle, endAngle, duration, curve, timeCurve));

    /// <summary>For ever, from the angle that the object has when the action is made.</summary>
    public static Rotate CreateSpeed(EngineObject thing, float speed) => CreateSpeed(thing, thing.GetObject().transform.Angle, speed);

    public static Rotate CreateSpeed(EngineObject thing, float startAngle, float speed)
        => new(thing, FloatController.CreateSpeed(startAngle, speed));

    public static Rotate CreateAnimationCurve(EngineObject thing, Curve curve, float duration)
        => new(thing, FloatController.CreateAnimationCurve(curve, duration));

    protected override void Apply(float value) => _transform.LocalAngle = value;
}
