namespace Nimbril;

/// <summary>A way that takes a given time.</summary>
public abstract class TimedVector3Controller : Vector3Controller
{
    protected float _duration;

    public override float Duration => _duration;

    protected override void OnUpdate(float deltaTime)
    {
        _isFinished = _time >= _duration;
        MoveTo(_isFinished ? 1 : _time / _duration);
    }

    /// <param name="progress">From 0 to 1; exactly 1 when the way is finished.</param>
    protected abstract void MoveTo(float progress);
}
