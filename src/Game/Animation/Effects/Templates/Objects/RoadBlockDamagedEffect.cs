using Engine;

namespace Nimbril;

[Template("Effects/RoadBlockDamaged")]
public sealed class RoadBlockDamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(6, EffectPaints.Smoke).Pieces("chip", 10, EffectPaints.Red, Color.White);
}
