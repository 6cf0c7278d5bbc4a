using Engine;

namespace Nimbril;

/// <summary>The police car sets off for the board.</summary>
[Template("Effects/DeployPoliceCar")]
public sealed class DeployPoliceCarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Blue, 2).Burst("spark", 12, EffectPaints.Blue, EffectPaints.Red);
}
