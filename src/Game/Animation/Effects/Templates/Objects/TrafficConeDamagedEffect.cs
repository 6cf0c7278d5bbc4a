/*
 * Draws a few smoke puffs and throws chips in orange and white, with no area given.
 */
using Engine;

namespace Nimbril;

/// <summary>A light obstacle is knocked over.</summary>
[Template("Effects/TrafficConeDamaged")]
public sealed class TrafficConeDamagedEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(5, EffectPaints.Smoke).Pieces("chip", 8, EffectPaints.Orange, Color.White);
}
