/*
 * Draws a flash in the ice paint and chips in ice and water.
 */
using Engine;

namespace Nimbril;

/// <summary>Ice breaks.</summary>
[Template("Effects/Ice")]
public sealed class IceEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Ice).Pieces("chip", 10, EffectPaints.Ice, EffectPaints.Water);
}
