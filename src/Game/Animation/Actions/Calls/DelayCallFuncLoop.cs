using System;

namespace Nimbril.Actions;

/// <summary>
/// A number of calls with their index: the first at once, the others after pauses that get shorter. Stopped by force it
/// makes the calls that are left; stopped without, it calls the stop callback instead.
/// </summary>
public sealed class DelayCallFuncLoop(
    float delay, float delayFactor, float minDelay, int repeat, Callback<int> callback, Callback? stopCallback) : ActionX
{
    private float _currentDelay;
    private float _time;
    private int _count;

    public override float Duration => GetDuration(delay, delayFactor, minDelay, repeat);

    public static DelayCallFuncLoop Create(
        float delay, float delayFactor, float minDelay, int repeat, Callback<int> callback, Callback? stopCallback = null)
        => new(delay, delayFactor, minDelay, repeat, callback, stopCallback);

    public static DelayCallFuncLoop Create(DelayLoopData data, int repeat, Callback<int> callback, Callback? stopCallback = null)
        => new(data.Delay, data.Factor, data.Min, repeat, callback, stopCallback);

    public static float GetDuration(DelayLoopData data, int repeat) => GetDuration(data.Delay, data.Factor, data.Min, repeat);

    /// <summary>Counts a pause behind the last call, too.</summary>
    public static float GetDuration(float delay, float delayFactor, float minDelay, int repeat)
    {
        var sum = delay;
        for (var i = 1; i < repeat; i++)
        {
            delay = Math.Max(delay * delayFactor, minDelay);
            sum += delay;
        }
        return sum;
    }

    protected override bool OnPlay()
    {
        (_currentDelay, _time, _count) = (delay, 0, 0);
        return Call();
    }

    protected override bool OnUpdate(float deltaTime)
    {
        _time += deltaTime;
        if (_time < _currentDelay)
            return false;
        _time = 0;
        _currentDelay = Math.Max(_currentDelay * delayFactor, minDelay);
        return Call();
    }

    protected override void OnStop(bool forceEnd)
    {
        if (!forceEnd)
        {
            _count = repeat;
            stopCallback?.Invoke();
            return;
        }
        while (_count < repeat)
            callback(_count++);
    }

    private bool Call()
    {
        callback(_count++);
        return _count >= repeat;
    }
}
