/*
 * Draws smoke puffs and chips in stone and orange, both over an area 2 wide and 0.6 high.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A horizontal concrete barrier breaks.</summary>
[Template("Effects/HConcreteBarrierDamaged")]
public sealed class HConcreteBarrierDamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(9, EffectPaints.Smoke, 2, 0.6f).Pieces("chip", 12, new Vector2(2, 0.6f), EffectPaints.Stone, EffectPaints.Orange);
}
