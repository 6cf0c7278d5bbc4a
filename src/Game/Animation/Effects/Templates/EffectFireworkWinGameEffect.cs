/*
 * Sets off six fireworks one after another, each on its own child of the root.
 */
using Engine;

namespace Nimbril;

/// <summary>Fireworks over the whole board.</summary>
[Template("Effects/EffectFireworkWinGame")]
public sealed class EffectFireworkWinGameEffect : Effect
{
    protected override void Draw(GameObject root)
    {
        for (var i = 0; i < 6; i++)
        {
            // Columns repeat while heights jump, so no two coincide: i = 1 gives (0, 1.5), i = 4
            // gives (0, -1.5).
            var firework = new GameObject("firework", root.transform).At(i % 3 * 2 - 2, i * 7 % 4 - 1.5f);
            firework.Flash(Color.White, 3).Burst("star", 18, EffectPaints.Cars).Pieces("confetti", 14, EffectPaints.Cars);
            // Searches this firework only, so earlier ones keep their delays; the last starts at
            // 1.75.
            foreach (var particles in firework.GetComponentsInChildren<ParticleSystem>(includeInactive: true))
                particles.Delay = i * 0.35f;
        }
    }
}
