using Engine;

namespace Nimbril;

/// <summary>A box lands on a truck.</summary>
[Template("Effects/PickupTruckBox")]
public sealed class PickupTruckBoxEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(6, EffectPaints.Dust, 0.8f, 0.4f).Burst("spark", 5, EffectPaints.Gold);
}
