/*
 * Draws smoke puffs and chips in stone and orange, both over an area 0.6 wide and 2 high.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A vertical concrete barrier breaks.</summary>
[Template("Effects/VConcreteBarrierDamaged")]
public sealed class VConcreteBarrierDamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(9, EffectPaints.Smoke, 0.6f, 2).Pieces("chip", 12, new Vector2(0.6f, 2), EffectPaints.Stone, EffectPaints.Orange);
}
