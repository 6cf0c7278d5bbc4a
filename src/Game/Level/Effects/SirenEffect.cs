using Engine;

namespace Nimbril;

/// <summary>
/// The police sets off: its light falls over the board, red from the left and blue from the right in turn. More lights in a second
/// can harm people who are sensitive to light.
/// </summary>
[Template("Effects/Siren")]
public sealed class SirenEffect : Effect
{
    protected override void Draw(GameObject root)
    {
        for (var i = 0; i < 4; i++)
        {
            var (x, color) = i % 2 == 0 ? (-5, EffectPaints.Red) : (5, EffectPaints.Blue);
            var light = root.Child("light").At(x, 0).Flash(color.WithAlpha(0.6f), 17).GetComponent<ParticleSystem>()!;
            (light.Delay, light.Life) = (i * 0.3f, 0.6f);
        }
    }
}
