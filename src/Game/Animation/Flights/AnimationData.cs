using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How something flies from a place to another: its way, and how it turns, grows and fades meanwhile.</summary>
public sealed record AnimationData
{
    public MoveData Move { get; init; } = new();

    public ChangeData? Rotate { get; init; }

    public ChangeData? Scale { get; init; }

    public ChangeData? Fade { get; init; }

    /// <summary>In seconds.</summary>
    public FloatRange Duration { get; init; } = 1;

    /// <summary>Units a second: the length of the way then decides, instead of the duration.</summary>
    public FloatRange? Speed { get; init; }

    // Records are shared, so one flight changes these in a copy: (data with { RotateFlipX = true }).CreateAction(…).

    public bool FadeDisabled { get; init; }

    /// <summary>It turns the other way round.</summary>
    public bool RotateFlipX { get; init; }

    /// <summary>Multiplies every scale; 0 is none.</summary>
    public float ScaleFactor { get; init; }

    /// <inheritdoc cref="MoveData.OverrideEndDelay"/>
    public float OverrideEndDelay
    {
        get => Move.OverrideEndDelay;
        init => Move = Move with { OverrideEndDelay = value };
    }

    public AnimationData RemoveOverrideEndDelay() => this with { OverrideEndDelay = -1 };

    public AnimationData RemoveScaleFactor() => this with { ScaleFactor = 0 };

    /// <summary>Ends with the last part that has an end. The functions give the values that the record leaves open.</summary>
    public ActionX CreateAction(
        GameObject go, Vector3 startPos, Vector3 endPos, Func<float>? startAngle = null, Func<float>? endAngle = null,
        Func<float>? startScale = null, Func<float>? endScale = null, Func<float>? startAlpha = null, Func<float>? endAlpha = null)
    {
        var duration = GetDuration(startPos, endPos);
        List<ActionX> parts = [Move.CreateAction(go, startPos, endPos, duration)];
        List<ActionX> endless = [];
        if (Rotate is not null)
        {
            var angles = Rotate.CreateController(go.transform.Angle, duration, startAngle, endAngle);
            Add(Actions.Rotate.Create(go, RotateFlipX ? Multiply(angles, -1) : angles), Rotate);
        }
        if (Scale is not null)
        {
            var scales = Scale.CreateController(go.transform.GetScale(), duration, startScale, endScale);
            Add(Actions.Scale.Create(go, ScaleFactor != 0 ? Multiply(scales, ScaleFactor) : scales), Scale);
        }
        if (Fade is not null && !FadeDisabled)
        {
            var colorAdapter = ColorAdapter.Create(go);
            Add(Actions.Fade.Create(colorAdapter, Fade.CreateController(colorAdapter.Alpha, duration, startAlpha, endAlpha)), Fade);
        }
        var action = Parallel.Create(parts, isOne: false);
        return endless.Count == 0 ? action : Parallel.CreateOne([.. endless, action]);

        void Add(ActionX part, ChangeData data) => (data.Speed is null ? parts : endless).Add(part);
    }

    private static FloatController Multiply(FloatController values, float factor)
        => FloatController.CreateConverter(values, value => value * factor);

    private float GetDuration(Vector3 startPos, Vector3 endPos)
    {
        var speed = Speed?.Pick(Chance.Effects) ?? 0;
        return speed > 0 ? Helper.GetDistance(startPos, endPos) / speed : Duration.Pick(Chance.Effects);
    }
}
