using Engine;

namespace Nimbril;

/// <summary>The funnel of a waiting train.</summary>
[Template("Effects/TrainIdleSmoke")]
public sealed class TrainIdleSmokeEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root) => root.Chimney(3, 0.8f, EffectPaints.Smoke);
}
