/*
 * Draws two trails from the same root, one of smoke and one of orange sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind the race car.</summary>
[Template("Effects/RaceCarMove")]
public sealed class RaceCarMoveEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Trail("smoke", 30, EffectPaints.Smoke).Trail("spark", 16, EffectPaints.Orange);
}
