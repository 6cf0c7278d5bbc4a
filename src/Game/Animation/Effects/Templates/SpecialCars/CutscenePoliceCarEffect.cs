/*
 * Shows the car's picture at 2.5 times its scale with a blue and red glow trail.
 */
using Engine;

namespace Nimbril;

/// <summary>A large police car crosses the board.</summary>
[Template("Effects/CutscenePoliceCar")]
public sealed class CutscenePoliceCarEffect : Effect
{
    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        root.Picture("vehicles/police-right").Scaled(2.5f);
        // The trail sits on its own child, apart from the picture.
        root.Child("trail").Trail("glow", 24, EffectPaints.Blue, EffectPaints.Red);
    }
}
