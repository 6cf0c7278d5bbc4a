/*
 * Combines a white flash with confetti and stars in the car colours.
 */
using Engine;

namespace Nimbril;

[Template("Effects/EffectFirework")]
public sealed class EffectFireworkEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(Color.White, 3).Pieces("confetti", 26, EffectPaints.Cars).Burst("star", 16, EffectPaints.Cars);
}
