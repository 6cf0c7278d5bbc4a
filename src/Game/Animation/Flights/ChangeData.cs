using System;
using Engine;

namespace Nimbril;

/// <summary>How an angle, a scale or an alpha changes during a flight.</summary>
public sealed record ChangeData
{
    /// <summary>What the object has at that moment, if not given.</summary>
    public FloatRange? Start { get; init; }

    public FloatRange? End { get; init; }

    /// <summary>The end is a difference from the start.</summary>
    public bool IsEndRelative { get; init; }

    /// <summary>Between start and end.</summary>
    public Evaluator? Easer { get; init; }

    /// <summary>The values themselves, instead of start and end.</summary>
    public Curve? Values { get; init; }

    /// <summary>The curve of values runs in its own seconds, not over the duration of the flight.</summary>
    public bool HasOwnTime { get; init; }

    /// <summary>So much a second from the start on, without an end.</summary>
    public FloatRange? Speed { get; init; }

    /// <param name="getStart">Asked for a start that isn't given, in place of the current value.</param>
    /// <param name="getEnd">The same for the end.</param>
    public FloatController CreateController(float current, float duration, Func<float>? getStart = null, Func<float>? getEnd = null)
    {
        var dice = Chance.Effects;
        if (Values is not null)
            return FloatController.CreateAnimationCurve(Values, HasOwnTime ? -1 : duration);
        var start = Start?.Pick(dice) ?? getStart?.Invoke() ?? current;
        if (Speed is { } speed)
            return FloatController.CreateSpeed(start, speed.Pick(dice));
        var end = End?.Pick(dice) ?? (IsEndRelative ? 0 : getEnd?.Invoke() ?? current);
        return FloatController.CreateLerp(start, IsEndRelative ? start + end : end, duration, Easer);
    }
}
