/*
 * Draws dust and wooden chips over an area 2 wide and 0.6 high; the vertical obstacle swaps the
 * two numbers.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A horizontal obstacle of two cells breaks.</summary>
[Template("Effects/HObstacle1x2Damaged")]
public sealed class HObstacle1x2DamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(8, EffectPaints.Dust, 2, 0.6f).Pieces("chip", 12, new Vector2(2, 0.6f), EffectPaints.Wood);
}
