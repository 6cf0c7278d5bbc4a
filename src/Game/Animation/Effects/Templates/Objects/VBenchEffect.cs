/*
 * Draws dust and wooden chips over an area 0.6 wide and 2 high, the horizontal bench's numbers
 * swapped.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A vertical bench breaks.</summary>
[Template("Effects/VBench")]
public sealed class VBenchEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(7, EffectPaints.Dust, 0.6f, 2).Pieces("chip", 12, new Vector2(0.6f, 2), EffectPaints.Wood);
}
