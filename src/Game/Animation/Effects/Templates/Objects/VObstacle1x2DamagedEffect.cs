using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>A vertical obstacle of two cells breaks.</summary>
[Template("Effects/VObstacle1x2Damaged")]
public sealed class VObstacle1x2DamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(8, EffectPaints.Dust, 0.6f, 2).Pieces("chip", 12, new Vector2(0.6f, 2), EffectPaints.Wood);
}
