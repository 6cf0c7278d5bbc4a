/*
 * Draws a blue and red glow trail, then smoke and sparks from the same root.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind the police car with its lights on.</summary>
[Template("Effects/PoliceCarMove")]
public sealed class PoliceCarMoveEffect : Effect
{
    protected override void Draw(GameObject root)
    {
        var lights = root.Trail("glow", 45, EffectPaints.Blue, EffectPaints.Red).GetComponent<ParticleSystem>()!;
        // Only the glow gets this size; the other two trails keep what Trail gives them.
        lights.Size = lights.Across(1.1f, 1.7f);
        root.Trail("smoke", 24, EffectPaints.Smoke).Trail("spark", 40, Color.White, EffectPaints.Gold);
    }
}
