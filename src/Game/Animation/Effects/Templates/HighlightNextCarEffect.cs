/*
 * Draws a teal ring, as for double mana, but with a burst of white sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>More of the queue shows.</summary>
[Template("Effects/HighlightNextCar")]
public sealed class HighlightNextCarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Teal, 1.6f).Burst("spark", 7, Color.White);
}
