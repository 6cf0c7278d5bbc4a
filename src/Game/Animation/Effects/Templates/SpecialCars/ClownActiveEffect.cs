using Engine;

namespace Nimbril;

/// <summary>The tow truck gets to work.</summary>
[Template("Effects/ClownActive")]
public sealed class ClownActiveEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Orange, 2).Burst("star", 9, EffectPaints.Orange, EffectPaints.Gold);
}
