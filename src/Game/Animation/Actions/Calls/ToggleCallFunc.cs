namespace Nimbril.Actions;

/// <summary>Blinks: calls with false and true in turn, a given number of times, and ends with true.</summary>
public sealed class ToggleCallFunc(float delay, int count, Callback<bool> callback) : ActionX
{
    private int _remainingCount;
    private float _time;
    private bool _isOn;

    public override float Duration => delay * count * 2;

    /// <param name="delay">Half of a blink.</param>
    public static ToggleCallFunc Create(float delay, int count, Callback<bool> callback) => new(delay, count, callback);

    protected override bool OnPlay()
    {
        (_isOn, _remainingCount, _time) = (true, count, 0);
        return false;
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        if (_time < delay)
            return false;
        _time -= delay;
        _isOn = !_isOn;
        if (_isOn)
            _remainingCount--;
        callback(_isOn);
        return _isOn && _remainingCount < 1;
    }

    protected override void OnStop(bool forceEnd)
    {
        if (forceEnd)
            callback(true);
    }

    public override void Reset()
    {
        base.Reset();
        callback(true);
    }
}
