namespace Nimbril;

/// <summary>
/// A value that goes to and fro with a rest at each end. Stopped, it still returns to its start. Its owner updates it.
/// </summary>
public sealed class PingPongController
{
    private float _startValue;
    private float _endValue;
    private float _duration;
    private float _delay;
    private Callback<float>? _callback;
    private float _time;
    private float _delayTime;
    private bool _isForward = true;
    private bool _isUpdating;

    public bool Playing { get; private set; }

    /// <param name="duration">Of one way.</param>
    /// <param name="delay">The rest at each end.</param>
    public void Construct(float startValue, float endValue, float duration, float delay, Callback<float> callback)
    {
        (_startValue, _endValue, _duration, _delay, _callback) = (startValue, endValue, duration, delay, callback);
        Rest();
    }

    public void Play()
    {
        if (!Playing)
            _isUpdating = Playing = _isForward = true;
    }

    public void Stop()
    {
        if (Playing)
            Playing = _isForward = false;
    }

    /// <summary>Back to the start at once.</summary>
    public void ForceStop()
    {
        if (!_isUpdating)
            return;
        Rest();
        _callback?.Invoke(_startValue);
    }

    public void Update(float deltaTime)
    {
        if (_delayTime > 0)
            _delayTime -= deltaTime;
        else if (_isUpdating)
            _callback?.Invoke(Advance(deltaTime));
    }

    private float Advance(float deltaTime)
    {
        _time += deltaTime;
        var (from, to) = _isForward ? (_startValue, _endValue) : (_endValue, _startValue);
        if (_time < _duration)
            return from + _time * (to - from) / _duration;
        (_time, _delayTime) = (0, _delay);
        _isForward = !_isForward;
        // Only the way back ends it.
        _isUpdating = Playing || !_isForward;
        return to;
    }

    private void Rest()
    {
        (_time, _delayTime) = (0, 0);
        (_isUpdating, Playing, _isForward) = (false, false, true);
    }
}
