using System;

namespace Nimbril;

/// <summary>Changes at an even speed, for ever or up to an end.</summary>
public class SpeedFloatController : FloatController
{
    protected float _speed;
    private float _end;
    private bool _checkEnd;
    private bool _fixEnd;

    public static SpeedFloatController Create(float start, float speed)
    {
        var controller = new SpeedFloatController();
        controller.Construct(start, speed);
        return controller;
    }

    /// <summary>Without fixEnd the last value is the one that went beyond the end.</summary>
    public static SpeedFloatController Create(float start, float speed, float end, bool fixEnd)
    {
        var controller = new SpeedFloatController();
        controller.Construct(start, speed, end, fixEnd);
        return controller;
    }

    public virtual void Construct(float start, float speed)
    {
        Construct(start, isFinished: false);
        (_speed, _checkEnd) = (speed, false);
    }

    /// <summary>The speed always leads towards the end, whatever its sign is.</summary>
    public virtual void Construct(float start, float speed, float end, bool fixEnd)
    {
        Construct(start, isFinished: start.IsAbout(end));
        _speed = start < end ? Math.Abs(speed) : -Math.Abs(speed);
        (_end, _fixEnd, _checkEnd) = (end, fixEnd, true);
    }

    protected override void OnUpdate(float deltaTime)
    {
        var next = _value + _speed * deltaTime;
        if (!_checkEnd || _speed == 0 || (_speed > 0 ? next < _end : next > _end))
        {
            _value = next;
            return;
        }
        _isFinished = true;
        _value = _fixEnd ? _end : next;
    }
}
