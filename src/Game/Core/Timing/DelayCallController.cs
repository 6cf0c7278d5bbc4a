namespace Nimbril;

/// <summary>One pending call. It serves many calls in its life, so callers hold a <see cref="DelayCallHandle"/>.</summary>
public sealed class DelayCallController
{
    private float _delay;
    private Callback? _callback;
    private int _repeat = 1;
    private float _time;

    /// <summary>Counts the calls that this record has served.</summary>
    internal int Generation { get; private set; }

    public void Construct(float delay, Callback? callback, int repeat)
    {
        Generation++;
        (_time, _delay, _callback, _repeat) = (delay, delay, callback, repeat);
    }

    /// <summary>Dropped at the next pass, without another call.</summary>
    public void Stop() => _time = 0;

    /// <summary>True when the call has been made for the last time, or was stopped.</summary>
    public bool Update(float deltaTime)
    {
        if (!(_time > 0))
            return true;
        _time -= deltaTime;
        if (_time > 0)
            return false;
        var stays = _repeat < 0 || (_repeat != 0 && _repeat-- >= 2);
        if (stays)
            _time = _delay;
        _callback?.Invoke();
        return !stays;
    }
}

/// <summary>A caller's hold on one scheduled call. It stops that call only, never one that reuses its record.</summary>
public readonly struct DelayCallHandle
{
    private readonly DelayCallController _controller;
    private readonly int _generation;

    internal DelayCallHandle(DelayCallController controller)
        => (_controller, _generation) = (controller, controller.Generation);

    public void Stop()
    {
        if (_controller is not null && _controller.Generation == _generation)
            _controller.Stop();
    }
}
