using Engine;

namespace Nimbril;

/// <summary>A move that was left becomes score.</summary>
[Template("Effects/BonusBurst")]
public sealed class BonusBurstEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Gold, 3.4f).Ring(Color.White, 3).Burst("star", 14, EffectPaints.Gold, EffectPaints.Orange)
            .Pieces("confetti", 12, EffectPaints.Cars);
}
