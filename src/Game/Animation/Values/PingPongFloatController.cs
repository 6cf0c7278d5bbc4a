/*
 * Moves a float by speed times elapsed time towards Target, which _isToEnd picks from start and
 * end. On arrival a loop flips that flag, while any other run finishes; setting ToEnd picks the
 * side anew.
 */
using System;

namespace Nimbril;

/// <summary>Walks between start and end at an even speed: to and fro for ever, or to the side that is asked for.</summary>
public sealed class PingPongFloatController : FloatController
{
    private readonly float _end;
    private readonly float _speed;
    private readonly bool _isLoop;
    private bool _isToEnd;

    private PingPongFloatController(float start, float end, float speed, bool isToEnd, bool isLoop)
    {
        (_end, _speed, _isToEnd, _isLoop) = (end, speed, isToEnd, isLoop);
        // The value begins at start, so a single run that is asked for start has nothing to walk.
        Construct(start, isFinished: !isToEnd && !isLoop);
    }

    public bool ToEnd
    {
        get => _isToEnd;
        set
        {
            _isToEnd = value;
            if (!_isLoop)
                _isFinished = IsReached(_value);
        }
    }

    public override float Duration => _isLoop ? -1 : Math.Abs(_end - _start) / _speed;

    private float Target => _isToEnd ? _end : _start;

    /// <summary>
    /// The comparison binds before the equality: from 10 to 0, going to the end gives true ==
    /// false, so the value falls.
    /// </summary>
    private bool IsRising => _isToEnd == _start < _end;

    public static PingPongFloatController Create(float start, float end, float speed, bool isToEnd, bool isLoop)
        => new(start, end, speed, isToEnd, isLoop);

    public static PingPongFloatController CreateLoop(float start, float end, float speed)
        => new(start, end, speed, isToEnd: true, isLoop: true);

    public override bool GetEnd(out float end)
    {
        end = Target;
        return !_isLoop;
    }

    protected override void OnUpdate(float deltaTime)
    {
        var step = _speed * deltaTime;
        _value += IsRising ? step : -step;
        if (!IsReached(_value))
            return;
        // Overshoot is dropped, not carried into the way back: between 0 and 10 with steps of 4, a
        // loop gives 4, 8, 10, 6, 2, 0.
        _value = Target;
        if (_isLoop)
            _isToEnd = !_isToEnd;
        else
            _isFinished = true;
    }

    private bool IsReached(float value) => IsRising ? value >= Target : value <= Target;
}
