using System;
using System.Numerics;

namespace Engine;

/// <summary>Takes the trembling out of a touch, and begins a drag without a jump.</summary>
internal sealed class SteadyHand
{
    /// <summary>How far a hand trembles, in pixels of the design; in a small window, of the window.</summary>
    private const float Tremor = 16;

    private Vector2 _start;
    private Vector2 _direction;
    private Vector2 _lag;
    private float _reach;

    public Touch Steady(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            (_start, _lag, _reach) = (touch.Position, default, 0);
        var tremor = Tremor * Math.Max(1, UiView.PixelRatio);
        var way = touch.Position - _start;
        var length = way.Length();
        if (length > _reach)
        {
            // A drag starts from rest, and has caught up with the finger at three times that distance.
            if (_reach <= tremor)
                _direction = way / length;
            _reach = length;
            _lag = _direction * Math.Clamp((3 * tremor - length) / 2, 0, tremor);
        }
        if (_reach > tremor)
            return touch with { Position = touch.Position - _lag };
        return new Touch(touch.Phase == TouchPhase.Moved ? TouchPhase.Stationary : touch.Phase, _start);
    }
}
