using Engine;

namespace Nimbril;

/// <summary>A matched car vanishes in the emblems of its colour.</summary>
[Template("Effects/Matching")]
public sealed class MatchingEffect : Effect
{
    /// <summary>The part whose drawing has the colour of the car.</summary>
    public const string Emblems = "emblems";

    protected override bool IsKept => true;

    protected override void Draw(GameObject root)
    {
        root.Flash(Color.White).Ring(Color.White, 1.3f).Burst("spark", 8, Color.White, EffectPaints.Gold);
        var emblems = new GameObject(Emblems, root.transform);
        var particles = emblems.Burst("emblem", 7).GetComponent<ParticleSystem>()!;
        particles.Size = (particles.Size.Min * 1.5f, particles.Size.Max * 1.3f);
    }
}
