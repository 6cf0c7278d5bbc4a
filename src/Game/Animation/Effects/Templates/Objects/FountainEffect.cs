/*
 * Draws a ring in the water paint and throws drops in water and white.
 */
using Engine;

namespace Nimbril;

/// <summary>A fountain is hit.</summary>
[Template("Effects/Fountain")]
public sealed class FountainEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Water, 2).Pieces("drop", 16, EffectPaints.Water, Color.White);
}
