using Engine;

namespace Nimbril;

/// <summary>The colour with which particles begin; those that fly already keep theirs.</summary>
public sealed class ParticleSystemColorAdapter : ColorAdapter
{
    private readonly ParticleSystem _particles;

    public ParticleSystemColorAdapter(ParticleSystem particles)
        : base(particles.gameObject)
    {
        _particles = particles;
        _startAlpha = particles.StartColors is null ? particles.StartColor.A : 1;
    }

    public override Color Color
    {
        get => _particles.StartColor;
        set => _particles.SetStartColor(value);
    }
}
