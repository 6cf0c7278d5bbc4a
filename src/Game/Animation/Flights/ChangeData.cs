using System;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How an angle, a scale or an alpha changes during a flight.</summary>
public abstract record ChangeData
{
    public RangeData Range { get; init; } = new();

    /// <summary>Between start and end.</summary>
    public Evaluator? Easer { get; init; }

    /// <summary>The values themselves, instead of start and end.</summary>
    public Curve? Values { get; init; }

    /// <summary>The curve of values runs in its own seconds, not over the duration of the flight.</summary>
    public bool HasOwnTime { get; init; }

    /// <param name="getStart">Asked for a start that isn't given, in place of what the object has.</param>
    /// <param name="getEnd">The same for the end.</param>
    public abstract ActionX CreateAction(GameObject go, Func<float>? getStart, Func<float>? getEnd, float duration);

    protected FloatController CreateController(float current, Func<float>? getStart, Func<float>? getEnd, float duration)
    {
        if (Values is not null)
            return FloatController.CreateAnimationCurve(Values, HasOwnTime ? -1 : duration);
        var (start, end) = (current, current);
        Range.GetValues(ref start, ref end, getStart, getEnd);
        return FloatController.CreateLerp(start, end, duration, Easer);
    }

    protected static FloatController Multiply(FloatController values, float factor)
        => FloatController.CreateConverter(values, value => value * factor);
}

public sealed record RotateData : ChangeData
{
    private const float DefaultSpeed = 360;

    /// <summary>Degrees a second from the angle that the object has, without an end; a full turn if it gives no value.</summary>
    public ValueData? Speed { get; init; }

    /// <summary>It turns the other way round.</summary>
    public bool FlipX { get; init; }

    public override ActionX CreateAction(GameObject go, Func<float>? getStart, Func<float>? getEnd, float duration)
    {
        var (angle, speed) = (go.transform.Angle, DefaultSpeed);
        Speed?.GetValue(ref speed);
        var angles = Speed is null ? CreateController(angle, getStart, getEnd, duration) : FloatController.CreateSpeed(angle, speed);
        return Rotate.Create(go, FlipX ? Multiply(angles, -1) : angles);
    }
}

public sealed record ScaleData : ChangeData
{
    /// <summary>Multiplies every scale; 0 is none.</summary>
    public float ScaleFactor { get; init; }

    public override ActionX CreateAction(GameObject go, Func<float>? getStart, Func<float>? getEnd, float duration)
    {
        var scales = CreateController(go.transform.GetScale(), getStart, getEnd, duration);
        return Scale.Create(go, ScaleFactor != 0 ? Multiply(scales, ScaleFactor) : scales);
    }
}

public sealed record FadeData : ChangeData
{
    public override ActionX CreateAction(GameObject go, Func<float>? getStart, Func<float>? getEnd, float duration)
    {
        var colorAdapter = ColorAdapter.Create(go);
        return Fade.Create(colorAdapter, CreateController(colorAdapter.Alpha, getStart, getEnd, duration));
    }
}
