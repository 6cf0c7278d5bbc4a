/*
 * Moves an object along a quadratic Bezier way, stepping its own controller instead of going
 * through ValueAction. The start is read once in the constructor, and Reset needs it to put the
 * object back.
 */
using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>A bent way from where the object stands when the action is made. A reset takes the object back there.</summary>
public sealed class QuadBezierMove : ActionX
{
    private readonly Transform _transform;
    private readonly QuadBezierVector3Controller _way;
    private readonly Vector3 _startPos;
    private readonly Vector3 _endPos;
    private readonly bool _isLocal;

    private QuadBezierMove(Transform transform, Vector3 endPos, Vector3 controlPos, float duration, Easer easer, bool isLocal)
    {
        (_transform, _endPos, _isLocal) = (transform, endPos, isLocal);
        _startPos = transform.GetPosition(isLocal);
        // The way begins at z 0, whatever z the object has; _startPos keeps the real z for Reset.
        _way = QuadBezierVector3Controller.Create(_startPos with { Z = 0 }, endPos, controlPos, duration, easer);
    }

    public static QuadBezierMove Create(
        EngineObject thing, Vector3 endPos, Vector3 controlPos, float duration, EaseType easeType, bool isLocal = false)
        => new(thing.GetObject().transform, endPos, controlPos, duration, Easers.GetEaser(easeType), isLocal);

    /// <summary>
    /// Moves nothing yet: the first place is set by the first update.
    /// </summary>
    protected override bool OnPlay() => false;

    protected override bool OnUpdate(float deltaTime)
    {
        var place = _way.Update(deltaTime);
        // The last step uses the given end itself, so rounding in the curve can't leave the object
        // beside it.
        _transform.SetPosition(_way.Finished ? _endPos : place, _isLocal);
        return _way.Finished;
    }

    protected override void OnStop(bool forceEnd)
    {
        // Without force the object stays where it is on the way.
        if (forceEnd)
            _transform.SetPosition(_endPos, _isLocal);
    }

    public override void Reset()
    {
        base.Reset();
        _way.Reset();
        _transform.SetPosition(_startPos, _isLocal);
    }
}
