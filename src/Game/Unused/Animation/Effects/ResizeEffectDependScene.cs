using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Spreads particles over what the camera sees.</summary>
public sealed class ResizeEffectDependScene : Component
{
    private const float NormalCameraSize = 5;

    public Vector2 NormalShapeScale { get; set; } = new(7, 10);

    /// <summary>For a camera that sees more.</summary>
    public Vector2 MultipleShapeScale { get; set; } = new(15, 20);

    protected override void OnStarted()
    {
        var size = Camera.Main?.OrthographicSize > NormalCameraSize ? MultipleShapeScale : NormalShapeScale;
        foreach (var particles in GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            particles.ShapeSize = size;
    }
}
