/*
 * Writes each Vector3 of a controller to the position of a transform, in local or world space. The
 * factories differ only in how they build the controller and where the start comes from; they all
 * end in the one constructor. ValueAction then steps the controller and calls Apply. The same
 * local flag must serve for reading the start and for writing, or the object would jump when
 * played.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>
/// Moves an object along a way. A way without a given start begins where the object stands when the action is made, not
/// where it stands when it is played. In the length of a sequence a move counts for nothing.
/// </summary>
public sealed class Move : ValueAction<Vector3>
{
    /// <summary>
    /// Fixed for the life of the action, since the points of the controller are meant in this
    /// space.
    /// </summary>
    private readonly bool _isLocal;
    private Transform _transform;

    private Move(EngineObject thing, Vector3Controller controller, bool isLocal)
        : base(controller)
    {
        (_transform, _isLocal) = (thing.GetObject().transform, isLocal);
        // Sets the target through the base, as _transform is already known and the setter below
        // would only look it up again.
        base.Target = _transform.gameObject;
    }

    public override GameObject? Target
    {
        set
        {
            // Null reaches the base but leaves _transform as it was. A new object follows the way
            // already made: its points, with a start read from the first object, aren't worked out
            // again.
            base.Target = value;
            if (value is not null)
                _transform = value.transform;
        }
    }

    /// <summary>
    /// A move of 2 before an action of 3 gives a Sequence2 the length 3, not 5. Only the reported
    /// length is 0; the motion takes its full time.
    /// </summary>
    public override float Duration => 0;

    public static Move Create(EngineObject thing, Vector3Controller controller, bool local = false) => new(thing, controller, local);

    /// <summary>
    /// One point means the end, two mean start and end; the number of vectors picks the overload.
    /// </summary>
    public static Move Create(EngineObject thing, Vector3 endPos, float duration, bool local = false)
        => CreateLerp(thing, endPos, duration, null, local);

    public static Move Create(EngineObject thing, Vector3 endPos, float duration, Evaluator? easer, bool local = false)
        => CreateLerp(thing, endPos, duration, easer, local);

    public static Move Create(EngineObject thing, Vector3 startPos, Vector3 endPos, float duration, bool local = false)
        => CreateLerp(thing, startPos, endPos, duration, null, local);

    public static Move Create(EngineObject thing, Vector3 startPos, Vector3 endPos, float duration, Evaluator? easer, bool local = false)
        => CreateLerp(thing, startPos, endPos, duration, easer, local);

    public static Move Create(EngineObject thing, Vector3 endPos, Curve curve, float duration, bool local = false)
        => CreateAnimationCurve(thing, GetPosition(thing, local), endPos, curve, null, duration, local);

    public static Move CreateLerp(EngineObject thing, Vector3 endPos, float duration, Evaluator? easer = null, bool local = false)
        => CreateLerp(thing, GetPosition(thing, local), endPos, duration, easer, local);

    public static Move CreateLerp(
        EngineObject thing, Vector3 startPos, Vector3 endPos, float duration, Evaluator? easer = null, bool local = false)
        => new(thing, Vector3Controller.CreateLerp(startPos, endPos, duration, easer), local);

    /// <summary>
    /// The control point comes before the end here, while QuadBezierMove.Create takes the end
    /// first. Both are Vector3, so the compiler won't notice a swap.
    /// </summary>
    public static Move CreateQuadBezier(
        EngineObject thing, Vector3 controlPos, Vector3 endPos, float duration, bool local = false, Curve? timeCurve = null)
        => CreateQuadBezier2(thing, GetPosition(thing, local), controlPos, endPos, duration, local, timeCurve);

    public static Move CreateQuadBezier2(
        EngineObject thing, Vector3 startPos, Vector3 controlPos, Vector3 endPos, float duration,
        bool local = false, Curve? timeCurve = null)
        => new(thing, Vector3Controller.CreateQuadBezier(startPos, controlPos, endPos, duration, timeCurve), local);

    public static Move CreateCubicBezier(
        EngineObject thing, Vector3 controlPos, Vector3 control2Pos, Vector3 endPos, float duration, bool local = false)
        => CreateCubicBezier2(thing, GetPosition(thing, local), controlPos, control2Pos, endPos, duration, local);

    public static Move CreateCubicBezier2(
        EngineObject thing, Vector3 startPos, Vector3 controlPos, Vector3 control2Pos, Vector3 endPos, float duration,
        bool local = false, Curve? timeCurve = null)
        => new(thing, Vector3Controller.CreateCubicBezier(startPos, controlPos, control2Pos, endPos, duration, timeCurve), local);

    public static Move CreateAnimationCurve(
        EngineObject thing, Vector3 startPos, Vector3 endPos, Curve curve, Curve? timeCurve, float duration, bool local = false)
        => new(thing, Vector3Controller.CreateAnimationCurve(startPos, endPos, curve, timeCurve, duration), local);

    public static Move CreateAnimationCurve(
        EngineObject thing, Vector3 endPos, Curve curve, Curve? timeCurve, float duration, bool local = false)
        => CreateAnimationCurve(thing, GetPosition(thing, local), endPos, curve, timeCurve, duration, local);

    /// <summary>
    /// Read once, while the action is being made; a move prepared early keeps this start even if
    /// the object has gone elsewhere by the time it plays.
    /// </summary>
    private static Vector3 GetPosition(EngineObject thing, bool local) => thing.GetObject().transform.GetPosition(local);

    protected override void Apply(Vector3 value) => _transform.SetPosition(value, _isLocal);
}
