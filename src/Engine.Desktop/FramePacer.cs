using System;

namespace Engine.Desktop;

/// <summary>
/// Keeps a steady rate near 60 pictures a second, at which each lasts for the same number of the display's refreshes:
/// 60 a second at 60, 120 or 240 Hz, 75 at 75 or 150 Hz, 100 at 100 Hz.
/// </summary>
internal sealed class FramePacer(Func<double> now, Action<double> wait, Action swap)
{
    private double _last;
    private double _due;
    private int _tooFast;

    /// <summary>Hands the picture to the display when its time has come.</summary>
    public void Swap(float refreshRate)
    {
        var refreshes = Math.Max(1, Math.Floor(refreshRate / 60 + 0.1));
        var period = refreshes / refreshRate;
        // What a long pause held up is not made up for.
        if (_due + period < now())
            _due = now();
        wait(_due - now());
        swap();
        var time = now();
        _due += period;
        // Some drivers never wait for the display, or only with several pictures in hand. The others set the pace.
        if (_tooFast < 10)
        {
            _tooFast = time - _last < (refreshes - 0.25) / refreshRate ? _tooFast + 1 : 0;
            _due = time + (refreshes - 0.75) / refreshRate;
        }
        _last = time;
    }
}
