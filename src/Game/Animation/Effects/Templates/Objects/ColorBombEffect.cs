/*
 * Draws a white flash and a burst of drops in the car colours.
 */
using Engine;

namespace Nimbril;

/// <summary>A bucket of paint bursts.</summary>
[Template("Effects/ColorBomb")]
public sealed class ColorBombEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(Color.White, 2.5f).Burst("drop", 20, EffectPaints.Cars);
}
