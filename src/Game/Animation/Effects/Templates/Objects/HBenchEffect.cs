/*
 * Draws dust and wooden chips, the chips over an area 2 wide and 0.6 high to match the bench.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A horizontal bench breaks.</summary>
[Template("Effects/HBench")]
public sealed class HBenchEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(7, EffectPaints.Dust, 2, 0.6f).Pieces("chip", 12, new Vector2(2, 0.6f), EffectPaints.Wood);
}
