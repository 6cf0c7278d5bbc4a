/*
 * Draws a teal ring and a burst of mana, which is given no paint.
 */
using Engine;

namespace Nimbril;

/// <summary>Mana counts twice.</summary>
[Template("Effects/HighlightDoubleMana")]
public sealed class HighlightDoubleManaEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Teal, 1.6f).Burst("mana", 7);
}
