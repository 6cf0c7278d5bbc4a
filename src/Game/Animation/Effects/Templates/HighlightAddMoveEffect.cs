/*
 * Draws a green ring and a small burst of stars in green and gold.
 */
using Engine;

namespace Nimbril;

/// <summary>There are more moves.</summary>
[Template("Effects/HighlightAddMove")]
public sealed class HighlightAddMoveEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Green, 1.6f).Burst("star", 8, EffectPaints.Green, EffectPaints.Gold);
}
