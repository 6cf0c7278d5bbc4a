using System;
using Engine;

namespace Nimbril;

/// <summary>
/// Shows the time that is left until a date. It looks at the clock every second, as the computer may have slept. A date that is past
/// already never finishes: ask before you set it.
/// </summary>
public abstract class CountdownBehaviour : Component
{
    /// <summary>The text changes no more often than this, in seconds.</summary>
    protected const float MinDeltaTime = 1;

    private DateTime? _finishTime;
    private float _deltaTime;
    private int _seconds;

    /// <summary>The time left; below 0 before the first date.</summary>
    protected float RestTime { get; private set; } = -1;

    public bool Finished => RestTime <= 0;

    /// <summary>Null stops the count without finishing it.</summary>
    public DateTime? FinishTime
    {
        get => _finishTime;
        set
        {
            _finishTime = value;
            if (value is null)
            {
                (_seconds, RestTime) = (0, 0);
                OnStopped();
                return;
            }
            OnStarting();
            UpdateTime();
        }
    }

    protected abstract DateTime CurrentTime { get; }

    public virtual string GetText(int seconds) => seconds.ToHMSString();

    protected abstract void ShowText(string text);

    /// <summary>Once, when no time is left.</summary>
    protected abstract void OnFinished();

    protected virtual void OnStarting()
    {
    }

    protected virtual void OnStopped()
    {
    }

    private float TimeLeft => (float)((_finishTime?.ToUniversalTime() - CurrentTime.ToUniversalTime())?.TotalSeconds ?? 0);

    private void UpdateTime() => SetTime(TimeLeft);

    private static int ToSeconds(float time) => Math.Max(0, (int)MathF.Ceiling(time));

    private void SetTime(float time)
    {
        (RestTime, _deltaTime) = (time, 0);
        var seconds = ToSeconds(time);
        if (_seconds == seconds)
            return;
        _seconds = seconds;
        ShowText(GetText(seconds));
        if (seconds < 1)
            OnFinished();
    }

    protected override void OnFrame()
    {
        if (Finished)
            return;
        _deltaTime += Clock.DeltaTime;
        if (_deltaTime <= MinDeltaTime)
            return;
        var time = TimeLeft;
        var seconds = ToSeconds(time);
        // "2d 5h" stands for an hour: making it anew each second would only make garbage.
        if (seconds.FloorToShown() == _seconds.FloorToShown())
            _seconds = seconds;
        SetTime(time);
    }

    protected override void OnEnabled()
    {
        if (!Finished)
            UpdateTime();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused && !Finished)
            UpdateTime();
    }
}
