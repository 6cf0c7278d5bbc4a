using Engine;

namespace Nimbril;

/// <summary>The police car runs into something.</summary>
[Template("Effects/PoliceHit")]
public sealed class PoliceHitEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(Color.White, 2.6f).Ring(Color.White, 2.4f).Burst("star", 8, EffectPaints.Blue, EffectPaints.Red, Color.White);
}
