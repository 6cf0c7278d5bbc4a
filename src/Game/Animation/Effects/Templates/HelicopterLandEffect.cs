using Engine;

namespace Nimbril;

/// <summary>The wind of a landing helicopter.</summary>
[Template("Effects/HelicopterLand")]
public sealed class HelicopterLandEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Smoke, 3).Puffs(14, EffectPaints.Dust, 1.6f, 0.8f);
}
