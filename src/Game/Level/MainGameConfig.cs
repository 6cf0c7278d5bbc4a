using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>How a level feels: times in seconds, speeds in world units a second, curves over 0 to 1, scores.</summary>
[Resource("Classic/MainGameConfig")]
public sealed partial class MainGameConfig : SingletonScriptableObject<MainGameConfig>
{
    // Driving. Curves give the part of the way that is done.

    public const float CarSpeed = 10;
    public const float PoliceCarSpeed = 12;

    public float CarMoveTime { get; } = 0.15f;

    public Curve CarMoveCurve { get; } = Curve.Linear((0, 0), (0.06f, 0.02f), (0.14f, 0.09f), (1, 1));

    /// <summary>At a steady speed; runs a hair too far and rolls back.</summary>
    public Curve CarMoveBackCurve { get; } = Curve.Linear((0, 0), (0.06f, 0.02f), (0.14f, 0.09f), (0.95f, 1.01f), (1, 1));

    public float CarMoveOutTime { get; } = 0.1f;

    public Curve CarMoveOutCurve { get; } = Curve.Smooth((0, 0), (0.3f, 0.15f), (1, 1));

    public float CarDeployMoveOutTime { get; } = 0.1f;

    public Curve CarDeployMoveOutCurve { get; } = Curve.Linear((0, 0), (1, 1));

    public float CarStopMoveDelayTime { get; } = 0.1f;

    public float CarExitTime { get; } = 0.35f;

    public float SpecialCarDeployTime { get; } = 0.1f;

    public float PoliceCarMoveTime { get; } = 0.1f;

    public Curve PoliceCarMoveCurve { get; } = Curve.Linear((0, 0), (1, 1));

    public Curve PoliceCarDeployMoveCurve { get; } = Curve.Smooth((0, 0), (0.3f, 0.2f), (1, 1));

    public float NextCarMoveDelayTime { get; } = 0.01f;

    // Matches and scores.

    public int VehicleScore { get; } = 100;

    public int NextCarExtraScore { get; } = 5;

    public float NextCarScoreMinTime { get; } = 0.25f;

    public float MatchingEffectDelayTime { get; } = 0.2f;

    public float MatchingDuration { get; } = 0.9f;

    public float MatchingSpawnManaDelayTime { get; } = 0.35f;

    public float MatchingCollectManaDelayTime { get; } = 0.1f;

    public float MergingSpawnManaDelayTime { get; } = 0.5f;

    public float CollectManaDuration { get; } = 0.32f;

    public EaseType CollectManaEaseType { get; } = EaseType.SineInOut;

    // The board.

    public float BoardHorizontalPadding { get; } = 0.27f;

    /// <summary>A thing that lands is first high, then flat, then itself.</summary>
    public Curve BoardLayoutScaleXCurve { get; } = Curve.Smooth((0, 0.7f), (0.25f, 0.85f), (0.45f, 1.2f), (0.7f, 0.94f), (1, 1));

    public Curve BoardLayoutScaleYCurve { get; } = Curve.Smooth((0, 1.2f), (0.25f, 1.15f), (0.45f, 0.8f), (0.7f, 1.06f), (1, 1));

    /// <summary>Beginners are helped sooner.</summary>
    private readonly HintConfig[] _hintConfigs = [new(1, 3, 1), new(5, 5, 3), new(20, 8, 6), new(-1, 12, 10)];

    /// <summary>Null when no prompts come.</summary>
    public HintConfig? GetHintConfig(int maxLevel)
        => System.Array.Find(_hintConfigs, config => config.MaxLevel < 0 || config.MaxLevel >= maxLevel);

    // Goal things on their way to the counter.

    public Curve CollectTargetMoveCurve { get; } = Curve.Linear((0, 0), (1, 1));

    public Curve CollectTargetMoveTimeCurve { get; } = Curve.Smooth((0, 0), (0.35f, 0.12f), (1, 1));

    public float CollectTargetMoveSpeed { get; } = 11;

    public MinMaxFloat CollectTargetTime { get; } = new(0.45f, 0.9f);

    /// <summary>Swells as it takes off and is small when it arrives.</summary>
    public PropertyCurve[] AnimCollectTargetMove { get; } =
    [
        new(PropertyType.LocalScaleX, Curve.Smooth((0, 1), (0.15f, 1.35f), (0.5f, 1.1f), (0.7f, 0.6f))),
        new(PropertyType.LocalScaleY, Curve.Smooth((0, 1), (0.15f, 1.35f), (0.5f, 1.1f), (0.7f, 0.6f))),
    ];

    /// <summary>The goal's icon takes the blow and springs back.</summary>
    public PropertyCurve[] AnimCollectTargetEnd { get; } =
    [
        new(PropertyType.LocalScaleX, Curve.Smooth((0, 1), (0.08f, 1.3f), (0.18f, 0.94f), (0.28f, 1))),
        new(PropertyType.LocalScaleY, Curve.Smooth((0, 1), (0.08f, 1.12f), (0.18f, 1.1f), (0.28f, 1))),
    ];

    public float GetCollectTargetTime(float distance) => CollectTargetTime.Clamp(distance / CollectTargetMoveSpeed);

    public float SnowClearDelayTime { get; } = 0.1f;

    public float GrassPlantDelayTime { get; } = 0.1f;

    public DoubleColor GrassScoreColor { get; } = new(Color.Parse("#c9f06a"), Color.Parse("#14503a"));

    // The end of a level.

    /// <summary>This many losses lead to the next easier version of a level that names no number of its own.</summary>
    public int VariantLoseCount { get; } = 2;

    public int ScorePerMove { get; } = 250;

    public DelayLoopData BonusScoreSpawnDelayTime { get; } = new(0.3f, 0.9f, 0.1f);

    public DelayLoopData BonusScoreMoveDelayTime { get; } = new(0.5f, 0.9f, 0.1f);

    public SpeedData BonusScoreMoveSpeed { get; } = new(15, 0.1f, 1);

    public float ShowHideUIDuration { get; } = 0.3f;

    public float WinHideUIDuration { get; } = 0.4f;
}
