using Engine;

namespace Nimbril;

/// <summary>The tow truck sets off for the board.</summary>
[Template("Effects/DeployClown")]
public sealed class DeployClownEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Orange, 2).Burst("star", 12, EffectPaints.Orange, EffectPaints.Gold);
}
