/*
 * Draws one smoke trail and puts its particles on the default sorting layer.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind a driving car.</summary>
[Template("Effects/CarSmoke")]
public sealed class CarSmokeEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        var smoke = root.Trail("smoke", 26, EffectPaints.Smoke).GetComponent<ParticleSystem>()!;
        // Only possible after Trail, which creates the particle system.
        smoke.SortingLayerId = SortingLayers.DefaultID;
    }
}
