/*
 * Shows another controller's numbers through a function. Reads, updates, resets and stops all go
 * to the inner controller, so changes made to it directly show here at once. The function runs
 * again on each read and should therefore give the same result for the same input.
 */
using System;

namespace Nimbril;

/// <summary>A live view of another controller through a function; it keeps nothing itself.</summary>
public sealed class FloatControllerAdapter : FloatController
{
    private readonly FloatController _controller;
    private readonly Func<float, float> _func;

    private FloatControllerAdapter(FloatController controller, Func<float, float> func)
        => (_controller, _func) = (controller, func);

    public override float Start
    {
        get => _func(_controller.Start);
        set => _controller.Start = value;
    }

    public override float Value => _func(_controller.Value);

    public override float Duration => _controller.Duration;

    public override bool Finished => _controller.Finished;

    public static FloatControllerAdapter Create(FloatController controller, Func<float, float> func) => new(controller, func);

    public override bool GetEnd(out float end)
    {
        var isKnown = _controller.GetEnd(out end);
        // An unknown end is not converted, since the number is then only a filler.
        if (isKnown)
            end = _func(end);
        return isKnown;
    }

    public override void Reset() => _controller.Reset();

    public override void Stop() => _controller.Stop();

    /// <summary>
    /// Replaces the inherited Update, which would return at once because this object's own
    /// _isFinished starts out true.
    /// </summary>
    public override float Update(float deltaTime) => _func(_controller.Update(deltaTime));
}
