/*
 * Gives controllers of a Vector3 value their common base, and callers one place to create them.
 * The static methods only forward to the Create of the matching subclass, so a caller needs to
 * know just this type. Subclasses that work out a place in the plane write it through Place.
 */
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Moves in x and y; each kind says what becomes of z.</summary>
public class Vector3Controller : BaseController<Vector3>
{
    public static Vector3Controller CreateLerp(Vector3 startPos, Vector3 endPos, float duration, Evaluator? evaluator = null)
        => LerpVector3Controller.Create(startPos, endPos, duration, evaluator);

    /// <summary>
    /// The control point comes before the end here but after it in the call below. Both are
    /// Vector3, so the compiler would not notice a mix-up.
    /// </summary>
    public static Vector3Controller CreateQuadBezier(Vector3 startPos, Vector3 controlPos, Vector3 endPos,
        float duration, Curve? timeCurve = null)
        => QuadBezierVector3Controller.Create(startPos, endPos, controlPos, duration, timeCurve);

    public static Vector3Controller CreateCubicBezier(
        Vector3 startPos, Vector3 controlPos, Vector3 control2Pos, Vector3 endPos, float duration, Curve? timeCurve = null)
        => CubicBezierVector3Controller.Create(startPos, controlPos, control2Pos, endPos, duration, timeCurve);

    public static Vector3Controller CreateAnimationCurve(Vector3 startPos, Vector3 endPos, Curve curve, float duration)
        => AnimationCurveVector3Controller.Create(startPos, endPos, curve, null, duration);

    public static Vector3Controller CreateAnimationCurve(Vector3 startPos, Vector3 endPos, Curve curve, Curve? timeCurve, float duration)
        => AnimationCurveVector3Controller.Create(startPos, endPos, curve, timeCurve, duration);

    /// <summary>Writes a place of the plane, leaving z.</summary>
    protected void Place(Vector2 place) => _value = new Vector3(place, _value.Z);
}
