/*
 * Marks the arrival with a gold flash and a small burst of gold and white sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>Something has arrived where it belongs.</summary>
[Template("Effects/EffectMoveToTarget")]
public sealed class EffectMoveToTargetEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(EffectPaints.Gold).Burst("spark", 9, EffectPaints.Gold, Color.White);
}
