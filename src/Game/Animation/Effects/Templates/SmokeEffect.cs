using Engine;

namespace Nimbril;

/// <summary>Something goes up in smoke.</summary>
[Template("Effects/Smoke")]
public sealed class SmokeEffect : Effect
{
    protected override void Draw(GameObject root) => root.Puffs(10, EffectPaints.Smoke, 0.9f, 0.9f);
}
