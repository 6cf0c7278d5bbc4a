using Engine;

namespace Nimbril;

/// <summary>Shoot up from both sides of the screen.</summary>
[Template("Effects/ConfettiCannons")]
public sealed class ConfettiCannonsEffect : Effect
{
    protected override void Draw(GameObject root)
    {
        foreach (var side in (int[])[-1, 1])
        {
            foreach (var drawing in (string[])["confetti", "ribbon", "star"])
            {
                var shot = root.Child(drawing).At(3.6f * side, -3).Pieces(drawing, 26, EffectPaints.Cars).GetComponent<ParticleSystem>()!;
                (shot.Direction, shot.Spread, shot.Speed, shot.Drag, shot.Gravity) = (90 + 22 * side, 44, (9, 24), 2.2f, 7);
                (shot.Life, shot.Size) = ((1, 1.5f), shot.Across(0.25f, 0.5f));
            }
        }
    }
}
