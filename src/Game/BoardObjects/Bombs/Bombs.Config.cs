using Nimbril.Actions;

namespace Nimbril;

/// <content>Bombs. A special car sets them off sooner than a match.</content>
public sealed partial class MainGameConfig
{
    public int ColorBombScore { get; } = 100;

    public DamagedDelayTime ColorBombDamagedDelayTime { get; } = new(0.5f, 0.1f);

    public float ColorBombEffectDelayTime { get; } = 0.2f;

    public float ColorBombSpawnDelayTime { get; } = 0.5f;

    public float ColorBombSpreadFrameDuration { get; } = 0.1f;

    public int SnowBombScore { get; } = 100;

    public DamagedDelayTime SnowBombDamagedDelayTime { get; } = new(0.5f, 0.1f);

    public float SnowBombEffectDelayTime { get; } = 0.2f;

    public float SnowBombSpawnDelayTime { get; } = 0.5f;

    public float SnowBombSpreadFrameDuration { get; } = 0.1f;

    /// <summary>Any bomb shrinks back, swells and is gone.</summary>
    public PropertyCurve[] SnowBombDamaged { get; } =
    [
        new(PropertyType.LocalScaleX, Engine.Curve.Smooth((0, 1), (0.08f, 0.8f), (0.2f, 1.45f), (0.26f, 0))),
        new(PropertyType.LocalScaleY, Engine.Curve.Smooth((0, 1), (0.08f, 0.8f), (0.2f, 1.45f), (0.26f, 0))),
    ];
}
