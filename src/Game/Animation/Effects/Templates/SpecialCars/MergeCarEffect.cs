using Engine;

namespace Nimbril;

/// <summary>Cars of one colour become one special car.</summary>
[Template("Effects/MergeCar")]
public sealed class MergeCarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Flash(Color.White, 3).Ring(Color.White, 2.6f).Burst("star", 12, EffectPaints.Gold, Color.White);
}
