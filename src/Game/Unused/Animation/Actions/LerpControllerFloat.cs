/*
 * Supplies the linear blends for float and Vector3: each class passes start, end, duration and
 * evaluator to LerpController and adds only the Evaluate step that mixes the two ends.
 */
using System.Numerics;

namespace Nimbril.Actions;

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

    /// <summary>
    /// Lerp mixes Z as well, so it is put back: from (0, 0, 5) to (4, 2, 9), t = 0.5 gives (2, 1,
    /// 5).
    /// </summary>
    protected override Vector3 Evaluate(float t) => Vector3.Lerp(_start, _end, t) with { Z = _start.Z };
}
