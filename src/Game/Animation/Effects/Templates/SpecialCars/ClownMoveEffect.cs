/*
 * Draws two trails from the same root, one of smoke and one of orange and gold sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind the tow truck.</summary>
[Template("Effects/ClownMove")]
public sealed class ClownMoveEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Trail("smoke", 16, EffectPaints.Smoke).Trail("spark", 12, EffectPaints.Orange, EffectPaints.Gold);
}
