using Engine;

namespace Nimbril;

/// <summary>Stars fly around something that was won.</summary>
[Template("Effects/EffectStarUIAround")]
public sealed class EffectStarUIAroundEffect : Effect
{
    protected override void Draw(GameObject root) => root.Burst("star", 12, EffectPaints.Gold, Color.White);
}
