using System;

namespace Engine.Desktop;

/// <summary>
/// Keeps a steady 60 frames a second. Where the display sets the pace, every picture stands for the same number of its
/// refreshes (75 a second at 75 or 150 Hz, 60 at 60 or 120 Hz); where nothing does, it waits itself.
/// </summary>
internal sealed class FramePacer(Func<double> now, Action<double> wait, bool isSynchronised, float refreshRate)
{
    private const double Period = 1 / 60.0;

    private readonly double _refresh = 1 / refreshRate;
    private readonly int _refreshesToSkip = Math.Max(1, (int)(refreshRate / 60 + 0.1)) - 1;
    private double _last = now();
    private double _due = now();
    private int _tooFast;

    /// <summary>Call it after each picture was handed to the display.</summary>
    public void EndFrame()
    {
        var time = now();
        if (isSynchronised)
        {
            // Some drivers promise to wait for the display and don't.
            _tooFast = time - _last < (_refreshesToSkip + 1) * _refresh * 0.75 ? _tooFast + 1 : 0;
            isSynchronised = _tooFast < 10;
            wait(_refreshesToSkip * _refresh);
            _due = time;
        }
        else
        {
            _due = Math.Max(_due + Period, time - Period);
            wait(_due - time);
        }
        _last = time;
    }
}
