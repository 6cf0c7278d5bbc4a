using Engine;

namespace Nimbril;

/// <summary>Behind the police car with its lights on.</summary>
[Template("Effects/PoliceCarMove")]
public sealed class PoliceCarMoveEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Trail("smoke", 14, EffectPaints.Smoke).Trail("glow", 9, EffectPaints.Blue, EffectPaints.Red);
}
