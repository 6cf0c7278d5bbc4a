/*
 * Draws dust over 1.7 by 1.2 and chips in stone and wood over the slightly narrower 1.6 by 1.2.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

[Template("Effects/RoadBlockDamaged")]
public sealed class RoadBlockDamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(14, EffectPaints.Dust, 1.7f, 1.2f).Pieces("chip", 16, new Vector2(1.6f, 1.2f), EffectPaints.Stone, EffectPaints.Wood);
}
