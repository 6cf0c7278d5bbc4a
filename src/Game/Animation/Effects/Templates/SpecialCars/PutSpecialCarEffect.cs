/*
 * Draws a white ring, smoke puffs twice as wide as high (1 by 0.5) and gold sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>A special car is set down.</summary>
[Template("Effects/PutSpecialCar")]
public sealed class PutSpecialCarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(Color.White, 1.8f).Puffs(9, EffectPaints.Smoke, 1, 0.5f).Burst("spark", 7, EffectPaints.Gold);
}
