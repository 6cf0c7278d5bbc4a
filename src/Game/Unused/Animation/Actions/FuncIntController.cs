/*
 * Wraps an IntController and passes its start, current and end values through a function. Update
 * and Reset drive the wrapped controller too, so updating that one elsewhere as well would advance
 * it twice. ActionHelper uses this to turn a step count into a text length.
 */
using System;

namespace Nimbril;

/// <summary>Another controller's value through a function. Stopping it leaves the other one running.</summary>
public sealed class FuncIntController : IntController
{
    private readonly IntController _controller;
    private readonly Func<int, int> _func;

    private FuncIntController(IntController controller, Func<int, int> func)
    {
        (_controller, _func) = (controller, func);
        (_start, _value, _isFinished) = (func(controller.Start), func(controller.Value), controller.Finished);
    }

    public override float Duration => _controller.Duration;

    public static FuncIntController Create(IntController controller, Func<int, int> func) => new(controller, func);

    public override bool GetEnd(out int end)
    {
        var isKnown = _controller.GetEnd(out end);
        // An unknown end is not put through the function, which may accept only real values.
        if (isKnown)
            end = _func(end);
        return isKnown;
    }

    public override void Reset()
    {
        base.Reset();
        _controller.Reset();
    }

    public override int Update(float deltaTime)
    {
        _value = _func(_controller.Update(deltaTime));
        _isFinished = _controller.Finished;
        return _value;
    }
}
