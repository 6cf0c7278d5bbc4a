/*
 * Draws one trail of stars in the car colours, without any smoke.
 */
using Engine;

namespace Nimbril;

/// <summary>Behind the rainbow bus.</summary>
[Template("Effects/JokerMove")]
public sealed class JokerMoveEffect : Effect
{
    protected override void Draw(GameObject root) => root.Trail("star", 32, EffectPaints.Cars);
}
