using Engine;

namespace Nimbril;

/// <summary>Shows the special car that comes out of a merge.</summary>
[Template("Effects/SpawnSpecialCar")]
public sealed class SpawnSpecialCarEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        root.Picture();
        root.Child("shine").Flash(Color.White, 2.2f).Burst("spark", 9, EffectPaints.Gold);
    }
}
