using Engine;

namespace MatchThree;

/// <summary>Seconds, and world units a second.</summary>
public sealed class MovementConfig : SingletonScriptableObject<MovementConfig>
{
    private readonly float _itemReturnDelay = 0.06f;
    private readonly float _specialRemoveDelay = 0.2f;
    private readonly float _generalFallDelay = 0.16f;
    private readonly float _fallDelay = 0.015f;
    private readonly float _speedFactor = 1;
    private readonly float _minSpeed = 1;
    private readonly float _maxSpeed = 12;
    private readonly float _swapSpeed = 6;
    private readonly float _trainSpeed = 4.5f;
    private readonly float _rocketSpeed = 15;
    private readonly float _propellerSpeed = 9;
    private readonly float _combinationSpeed = 6;
    private readonly Curve _linearCurve = Curve.Parse("0:1");
    private readonly Curve _easeInCurve = Curve.Parse("0:0.5 0.05:1");
    private readonly Curve _easeOutCurve = Curve.Parse("0:0.25 0.12:1");
    private readonly Curve _extremeEaseInOutCurve = Curve.Parse("0:0.05 0.3:0.15 0.65:1");
    private readonly BezierCurvePreset[] _bezierPreset =
        [new(-0.3f, -0.3f, 0.5f, 0.4f), new(-0.3f, -0.3f, -0.5f, -0.4f), new(0.1f, -0.2f, 0.7f, -0.4f), new(0.1f, -0.2f, -0.7f, 0.4f)];

    /// <summary>How long two pieces that don't match stay swapped.</summary>
    public static float ItemReturnDelay => Instance._itemReturnDelay;

    /// <summary>From the swap of a power-up until it goes off.</summary>
    public static float SpecialRemoveDelay => Instance._specialRemoveDelay;

    /// <summary>From a match until the pieces above it fall.</summary>
    public static float GeneralFallDelay => Instance._generalFallDelay;

    /// <summary>Between two pieces of a column.</summary>
    public static float FallDelay => Instance._fallDelay;

    /// <summary>On every speed but the least.</summary>
    public static float SpeedFactor => Instance._speedFactor;

    public static float MinSpeed => Instance._minSpeed;
    public static float Speed => Instance._maxSpeed * SpeedFactor;
    public static float SwapSpeed => Instance._swapSpeed * SpeedFactor;
    public static float TrainSpeed => Instance._trainSpeed * SpeedFactor;
    public static float RocketSpeed => Instance._rocketSpeed * SpeedFactor;
    public static float PropellerSpeed => Instance._propellerSpeed * SpeedFactor;
    public static float CombinationSpeed => Instance._combinationSpeed * SpeedFactor;
    public static BezierCurvePreset[] CurvePreset => Instance._bezierPreset;
    public static Curve LinearCurve => Instance._linearCurve;
    public static Curve EaseInCurve => Instance._easeInCurve;
    public static Curve EaseOutCurve => Instance._easeOutCurve;
    public static Curve ExtremeCurve => Instance._extremeEaseInOutCurve;
}
