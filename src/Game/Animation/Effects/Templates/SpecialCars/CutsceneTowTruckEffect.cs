/*
 * Shows the truck at 2.5 times its scale with a trail of orange and gold sparks.
 */
using Engine;

namespace Nimbril;

/// <summary>A large tow truck crosses the board.</summary>
[Template("Effects/CutsceneTowTruck")]
public sealed class CutsceneTowTruckEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        root.Picture("vehicles/clown-right").Scaled(2.5f);
        // The trail sits on its own child, apart from the picture.
        root.Child("trail").Trail("spark", 50, EffectPaints.Orange, EffectPaints.Gold);
    }
}
