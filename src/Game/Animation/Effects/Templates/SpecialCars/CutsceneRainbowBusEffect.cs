/*
 * Shows the bus at 2.5 times its scale with a trail of stars in the car colours.
 */
using Engine;

namespace Nimbril;

/// <summary>A large rainbow bus crosses the board.</summary>
[Template("Effects/CutsceneRainbowBus")]
public sealed class CutsceneRainbowBusEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        root.Picture("vehicles/joker-right").Scaled(2.5f);
        // The trail sits on its own child, apart from the picture.
        root.Child("trail").Trail("star", 50, EffectPaints.Cars);
    }
}
