using System.Numerics;
using Engine;

namespace Nimbril.Actions;

/// <summary>
/// A hop from where the object stands when it is played: the curve gives the share of the height. It can't be replayed;
/// make a new one.
/// </summary>
public sealed class AnimationCurveMove(Transform transform, Curve curve, Vector3 endPos, float duration, bool isLocal) : ActionX
{
    private Vector3 _startPos;
    private float _time;

    public static AnimationCurveMove Create(EngineObject thing, Curve curve, Vector3 endPos, float duration, bool local = false)
        => new(thing.GetObject().transform, curve, endPos, duration, local);

    protected override bool OnPlay()
    {
        _startPos = transform.GetPosition(isLocal);
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        if (_time >= duration)
        {
            transform.SetPosition(endPos, isLocal);
            return true;
        }
        var t = _time / duration;
        var place = _startPos + (endPos - _startPos) * new Vector3(t, curve.Evaluate(t), 0);
        transform.SetPosition(place with { Z = 0 }, isLocal);
        return false;
    }

    protected override void OnStop(bool forceEnd)
    {
        if (!forceEnd)
            return;
        _time = duration;
        transform.SetPosition(endPos, isLocal);
    }
}
