using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Squashes and stretches something now and then, to catch the eye.</summary>
public sealed class AnimationItemLevel : Component
{
    private const float MotionTime = 0.5f;

    private static readonly Squash _motion = new("0:1 0.15:1.2 0.2:1 0.32:0.9 0.5:1", "0:1 0.15:0.9 0.2:1 0.32:1.2 0.5:1");

    private float _time;

    public Transform Target { get; set; } = null!;

    /// <summary>Seconds of rest before each time.</summary>
    public float DelayScaleDown { get; set; } = 1.8f;

    protected override void OnDisabled() => (_time, Target.LocalScale) = (0, Vector3.One);

    protected override void OnFrame()
    {
        _time = (_time + Clock.DeltaTime) % (DelayScaleDown + MotionTime);
        Target.LocalScale = _motion.At(float.Max(0, _time - DelayScaleDown));
    }
}
