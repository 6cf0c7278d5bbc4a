using Engine;

namespace Nimbril;

/// <summary>The funnel of a driving train.</summary>
[Template("Effects/TrainMoveSmoke")]
public sealed class TrainMoveSmokeEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Chimney(12, 1.6f, EffectPaints.Smoke);
}
