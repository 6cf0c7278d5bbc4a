/*
 * Draws white puffs over a square of 1 by 1 and a burst of flakes in the ice paint.
 */
using Engine;

namespace Nimbril;

/// <summary>A heap of snow bursts.</summary>
[Template("Effects/SnowBomb")]
public sealed class SnowBombEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(10, Color.White, 1, 1).Burst("flake", 10, EffectPaints.Ice);
}
