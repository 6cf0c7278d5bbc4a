/*
 * Wraps a controller and stores its converted value after each step. The inherited Update stops
 * calling OnUpdate once _isFinished is set, so this object's state has to follow the inner one.
 * Reset and Stop therefore act on both.
 */
using System;

namespace Nimbril;

/// <summary>Drives another controller and keeps its value, converted.</summary>
public sealed class FloatControllerConverter : FloatController
{
    private readonly FloatController _controller;
    private readonly Func<float, float>? _converter;

    private FloatControllerConverter(FloatController controller, Func<float, float>? converter)
    {
        (_controller, _converter) = (controller, converter);
        // Starts unfinished even if the inner controller is finished; the first update then takes
        // over that state.
        Construct(Convert(controller.Value), isFinished: false);
    }

    public override float Duration => _controller.Duration;

    public static FloatControllerConverter Create(FloatController controller, Func<float, float>? converter)
        => new(controller, converter);

    public override bool GetEnd(out float end)
    {
        var isKnown = _controller.GetEnd(out end);
        if (isKnown)
            end = Convert(end);
        return isKnown;
    }

    public override void Reset()
    {
        base.Reset();
        _controller.Reset();
        // Must come after the inner reset, as it replaces the _start that base.Reset has put into
        // _value.
        _value = Convert(_controller.Value);
    }

    public override void Stop()
    {
        base.Stop();
        _controller.Stop();
    }

    protected override void OnUpdate(float deltaTime)
    {
        // The inner controller moves first, so that value and finished state belong to this step.
        _controller.Update(deltaTime);
        _value = Convert(_controller.Value);
        _isFinished = _controller.Finished;
    }

    private float Convert(float value) => _converter is null ? value : _converter(value);
}
