using Engine;

namespace Nimbril;

/// <summary>A bubble of mana flies to the garage.</summary>
[Template("Effects/CollectMana")]
public sealed class CollectManaEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
        => root.Picture("effects/mana").Trail("spark", 30, EffectPaints.Teal, Color.White);
}
