using System.Numerics;

namespace Nimbril;

/// <content>Landings. Distances are world units; a screen offset counts from the edge of the view.</content>
public sealed partial class MainGameConfig
{
    public float HelipadClearDelayTime { get; } = 0.5f;
    public float HelicopterLandingTime { get; } = 1;

    public float SpaceshipPadClearDelayTime { get; } = 0.5f;
    public float SpaceshipScreenOffsetX { get; } = 3;
    public float SpaceshipMoveOffsetY { get; } = 5.5f;
    public float SpaceshipLandingOffsetY { get; } = 4;
    public Vector2 SpaceshipControlOffset { get; } = new(4, 1);
    public float SpaceshipMoveDuration { get; } = 1;
    public EaseType SpaceshipMoveEaseType { get; } = EaseType.SineOut;

    public float AirlanderPadClearDelayTime { get; } = 0.5f;
    public float AirlanderScreenOffsetX { get; } = 5;
    public float AirlanderScreenOffsetY { get; } = 5;
    public float AirlanderMoveDuration { get; } = 1;
    public EaseType AirlanderMoveEaseType { get; } = EaseType.SineOut;

    public RunwayParams RunwayParams { get; } = new();
    public RunwayParams Runway2Params { get; } = new() { PlaneScreenOffsetX = 1.5f };
}

public sealed record RunwayParams
{
    /// <summary>The strip's picture is longer than its cells by this.</summary>
    public float PadOffset { get; init; } = 0.02f;

    public float CrossOffsetY { get; init; } = 0.02f;

    /// <summary>Of the glide, in degrees.</summary>
    public float PlaneAngle { get; init; } = 30;

    /// <summary>How far beyond its place the plane touches down.</summary>
    public float PlaneEndExtra { get; init; } = 0.2f;

    public float PlaneScreenOffsetX { get; init; } = 1;

    /// <summary>How far before a flat strip the plane lines up with it.</summary>
    public float PlaneControlOffsetX { get; init; } = 4.4f;

    /// <summary>The same before an upright strip.</summary>
    public float PlaneControlOffsetY { get; init; } = 8.8f;

    public SpeedData PlaneSpeed { get; init; } = new(10, 0.5f, 1.5f);
}
