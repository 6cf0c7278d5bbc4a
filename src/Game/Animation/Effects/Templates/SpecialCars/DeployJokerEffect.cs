using Engine;

namespace Nimbril;

/// <summary>The rainbow bus sets off for the board.</summary>
[Template("Effects/DeployJoker")]
public sealed class DeployJokerEffect : Effect
{
    protected override void Draw(GameObject root) => root.Flash(Color.White, 2).Burst("star", 14, EffectPaints.Cars);
}
