namespace Nimbril.Actions;

/// <summary>
/// A value that changes with time. A new one is finished; Create and Construct make it ready, and its value is then
/// the one to begin with. When it is finished right after that, there is nothing to animate.
/// </summary>
public class BaseController<T>
    where T : struct
{
    protected T _start;
    protected T _value;
    protected bool _isFinished = true;

    /// <summary>Since the start, in seconds.</summary>
    protected float _time;

    public virtual T Start
    {
        get => _start;
        set => _start = value;
    }

    public virtual T Value => _value;

    /// <summary>In seconds; negative when it goes on until it is stopped.</summary>
    public virtual float Duration => 0;

    public virtual bool Finished => _isFinished;

    public virtual void SetDuration(float duration) { }

    /// <summary>What to show when the motion is cut short; false when no end is known.</summary>
    public virtual bool GetEnd(out T end)
    {
        end = default;
        return false;
    }

    public virtual void Reset()
    {
        _isFinished = false;
        _value = _start;
        _time = 0;
    }

    public virtual void Stop() => _isFinished = true;

    public virtual T Update(float deltaTime)
    {
        if (_isFinished)
            return _value;
        _time += deltaTime;
        OnUpdate(deltaTime);
        return _value;
    }

    protected virtual void OnUpdate(float deltaTime) { }

    public void Construct(T value, bool isFinished)
    {
        _start = _value = value;
        _isFinished = isFinished;
        _time = 0;
    }
}
