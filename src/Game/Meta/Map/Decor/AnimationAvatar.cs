using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Lets an avatar fall onto its place and squash when it appears.</summary>
public sealed class AnimationAvatar : Component
{
    /// <summary>The rise comes first in the curves; only <see cref="MoveUp"/> plays it.</summary>
    private const float Top = 0.3f;
    private const float End = 0.95f;
    private const float MOVE_Y = 0.8f;
    private const float MOVE_Y_SCALE = 0.6f;

    private static readonly Curve _height = Curve.Smooth((0, 0), (Top, MOVE_Y), (0.5f, MOVE_Y_SCALE), (0.75f, 0));
    private static readonly Squash _shape = new("0:1.2 0.2:0.98 0.5:0.98 0.75:1.2 0.95:1", "0:0.82 0.2:1.05 0.5:1.05 0.75:0.82 0.95:1");

    private float _time;

    public Transform Target { get; set; } = null!;

    /// <summary>It rises, and falls again.</summary>
    public void MoveUp() => _time = 0;

    protected override void OnEnabled() => _time = Top;

    protected override void OnDisabled() => (Target.LocalPosition, Target.LocalScale) = (Vector3.Zero, Vector3.One);

    protected override void OnFrame()
    {
        _time = float.Min(End, _time + Clock.DeltaTime);
        (Target.LocalPosition, Target.LocalScale) = (new Vector3(0, _height.Evaluate(_time), 0), _shape.At(_time));
    }
}
