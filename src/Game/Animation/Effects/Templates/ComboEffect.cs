/*
 * Layers a pink ring, a star burst and confetti, the confetti spread 4 wide and 0.6 high.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>One match brought the next.</summary>
[Template("Effects/Combo")]
public sealed class ComboEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Pink, 5).Burst("star", 14, EffectPaints.Pink, EffectPaints.Gold)
            .Pieces("confetti", 30, new Vector2(4, 0.6f), EffectPaints.Cars);
}
