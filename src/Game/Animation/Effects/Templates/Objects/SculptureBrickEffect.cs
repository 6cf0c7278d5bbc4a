using Engine;

namespace Nimbril;

/// <summary>A brick falls off a sculpture.</summary>
[Template("Effects/SculptureBrick")]
public sealed class SculptureBrickEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Puffs(4, EffectPaints.Dust).Pieces("chip", 7, EffectPaints.Orange, EffectPaints.Wood);
}
