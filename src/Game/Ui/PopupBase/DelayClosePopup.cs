using System;
using Engine;

namespace Pellwright;

/// <summary>Closes the popup on its object by itself, some time after it has appeared. Until then nothing can be touched.</summary>
public sealed class DelayClosePopup : Component, IOpenComplete
{
    private IDisposable? _hold;

    /// <summary>The timer until the popup closes; 0 for none.</summary>
    private int _delay;

    public float DelayTime { get; set; }

    /// <summary>A tap anywhere ends the waiting, and so does a key that goes on or back.</summary>
    public bool IsCutByTap { get; set; }

    public void OnOpenComplete()
    {
        if (DelayTime <= 0)
        {
            Close();
            return;
        }
        _hold = UserInput.Hold(this);
        _delay = Service.AddDelayTime(this, DelayTime, Close, isOneTime: true);
    }

    protected override void OnFrame()
    {
        if (IsCutByTap && (Input.Touch is { Phase: TouchPhase.Began } || Input.IsPressed(Key.Escape) || Input.IsPressed(Key.Enter)))
            StopDelay();
    }

    /// <summary>Cuts the waiting short.</summary>
    public void StopDelay()
    {
        if (_delay == 0)
            return;
        Service.StopDelayTime(this, _delay);
        Close();
    }

    private void Close()
    {
        _delay = 0;
        _hold?.Dispose();
        GetComponent<IPopupBehaviour>()?.ClosePopup(playAnimation: true);
    }

    protected override void OnRemoved()
    {
        if (_delay != 0)
            Service.StopAllDelayTimes(this);
    }
}
