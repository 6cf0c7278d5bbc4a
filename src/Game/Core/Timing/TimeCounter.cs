using System;

namespace Nimbril;

/// <summary>How long somebody plays, without the time that the game was paused.</summary>
public sealed class TimeCounter
{
    private float _startTime;
    private float? _pauseTime;

    public float ElapsedTime => TimeHelper.CurrentTime - _startTime;

    /// <summary>In whole seconds.</summary>
    public int PlayTime => (int)MathF.Round(ElapsedTime);

    public void Start() => _startTime = TimeHelper.CurrentTime;

    /// <summary>Its owner passes the app's pauses on.</summary>
    public void OnApplicationPause(bool paused)
    {
        // A game that begins in the background gets only the end of the pause.
        if (!paused && _pauseTime is { } pauseTime)
            _startTime += TimeHelper.CurrentTime - Math.Max(pauseTime, _startTime);
        _pauseTime = paused ? TimeHelper.CurrentTime : null;
    }
}
