/*
 * Draws one smoke trail in the soot paint and nothing else.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind a bus.</summary>
[Template("Effects/BusMove")]
public sealed class BusMoveEffect : Effect
{
    protected override void Draw(GameObject root) => root.Trail("smoke", 20, EffectPaints.Soot);
}
