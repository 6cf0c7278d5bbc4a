using Engine;

namespace Nimbril;

/// <summary>One match brought the next.</summary>
[Template("Effects/Combo")]
public sealed class ComboEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Pink, 2).Burst("star", 12, EffectPaints.Pink, EffectPaints.Gold);
}
