using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How something flies from a place to another: its way, and how it turns, grows and fades meanwhile.</summary>
public sealed record AnimationData
{
    public MoveData Move { get; init; } = new();

    public RotateData? Rotate { get; init; }

    public ScaleData? Scale { get; init; }

    public FadeData? Fade { get; init; }

    /// <summary>In seconds.</summary>
    public FloatRange Duration { get; init; } = 1;

    /// <summary>Units a second: the length of the way then decides, instead of the duration.</summary>
    public FloatRange? Speed { get; init; }

    // Records are shared, so one flight changes these in a copy: (data with { RotateFlipX = true }).CreateAction(…).

    public bool FadeDisabled { get; init; }

    /// <inheritdoc cref="RotateData.FlipX"/>
    public bool RotateFlipX
    {
        get => Rotate is { FlipX: true };
        init => Rotate = Rotate is null ? null : Rotate with { FlipX = value };
    }

    /// <inheritdoc cref="ScaleData.ScaleFactor"/>
    public float ScaleFactor
    {
        get => Scale?.ScaleFactor ?? 0;
        init => Scale = Scale is null ? null : Scale with { ScaleFactor = value };
    }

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
        var turn = Rotate?.CreateAction(go, startAngle, endAngle, duration);
        var spin = Rotate?.Speed is null ? null : turn;
        ActionX?[] parts =
        [
            Move.CreateAction(go, startPos, endPos, duration),
            spin is null ? turn : null,
            Scale?.CreateAction(go, startScale, endScale, duration),
            FadeDisabled ? null : Fade?.CreateAction(go, startAlpha, endAlpha, duration),
        ];
        var action = Parallel.Create([.. parts.OfType<ActionX>()]);
        return spin is null ? action : Parallel.CreateOne(spin, action);
    }

    private float GetDuration(Vector3 startPos, Vector3 endPos)
    {
        var speed = Speed?.Pick(Chance.Effects) ?? 0;
        return speed > 0 ? Helper.GetDistance(startPos, endPos) / speed : Duration.Pick(Chance.Effects);
    }
}
