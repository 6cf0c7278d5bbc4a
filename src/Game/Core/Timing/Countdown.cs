using System;
using Engine;

namespace Nimbril;

/// <summary>A wait that becomes longer each time, up to a limit, until it is stopped.</summary>
public sealed class Countdown(float firstDelay, float delay, float delayStep, float maxDelay)
{
    private float _currentDelay = firstDelay;

    public Countdown(float delay, float delayStep, float maxDelay) : this(delay, delay, delayStep, maxDelay)
    {
    }

    public float RemainingTime { get; private set; } = firstDelay;

    public bool Running => RemainingTime > 0;

    public string RemainingTimeString => ((int)MathF.Round(RemainingTime)).ToHMSString();

    /// <summary>Once a frame.</summary>
    public void Update() => RemainingTime -= Clock.DeltaTime;

    public void Next() => Next(delayStep, maxDelay);

    public void Next(float delayStep, float maxDelay)
        => RemainingTime = _currentDelay = Math.Min(_currentDelay < 0 ? delay : _currentDelay + delayStep, maxDelay);

    /// <summary>The next wait is the shortest again.</summary>
    public void Stop() => (RemainingTime, _currentDelay) = (0, -1);
}
