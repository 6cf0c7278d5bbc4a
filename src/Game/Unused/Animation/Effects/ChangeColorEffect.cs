using Engine;

namespace Nimbril;

/// <summary>Gives all particles of an effect one colour.</summary>
public sealed class ChangeColorEffect : Component
{
    public void ChangeColor(Color color)
    {
        foreach (var particles in GetComponentsInChildren<ParticleSystem>(includeInactive: true))
            (particles.StartColors, particles.StartColor) = (null, color);
    }
}
