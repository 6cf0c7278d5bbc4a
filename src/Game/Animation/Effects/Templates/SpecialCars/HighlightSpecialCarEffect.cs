using Engine;

namespace Nimbril;

/// <summary>Look here: a new special car.</summary>
[Template("Effects/HighlightSpecialCar")]
public sealed class HighlightSpecialCarEffect : Effect
{
    protected override void Draw(GameObject root)
        => root.Ring(EffectPaints.Gold, 2).Burst("spark", 8, EffectPaints.Gold, Color.White);
}
