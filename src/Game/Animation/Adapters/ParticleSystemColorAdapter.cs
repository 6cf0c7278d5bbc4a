/*
 * Treats two cases, told apart by whether the particles had a gradient at construction. Without
 * one, alpha belongs to the single start colour. With one, alpha is a factor kept in a field and
 * multiplied into the gradient's alpha keys.
 */
using System;
using Engine;

namespace Nimbril;

/// <summary>The colour with which particles begin; those that fly already keep theirs.</summary>
public sealed class ParticleSystemColorAdapter : ColorAdapter
{
    private readonly ParticleSystem _particles;
    private readonly Gradient? _colors;
    private float _alpha = 1;

    public ParticleSystemColorAdapter(ParticleSystem particles)
        : base(particles.gameObject)
    {
        (_particles, _colors) = (particles, particles.StartColors);
        // With a gradient this is the neutral factor, not the alpha of a colour.
        _startAlpha = particles.StartColors is null ? particles.StartColor.A : 1;
    }

    public override Color Color
    {
        get => _particles.StartColor;
        set => _particles.SetStartColor(value);
    }

    /// <summary>Particles of several colours keep them.</summary>
    public override float Alpha
    {
        get => _colors is null ? base.Alpha : _alpha;
        set
        {
            if (_colors is null)
            {
                base.Alpha = value;
                return;
            }
            _alpha = value;
            // A gradient without alpha keys gets one, so that there is something to scale.
            AlphaKey[] alphas = _colors.AlphaKeys.IsEmpty ? [new AlphaKey(0, 1)] : _colors.AlphaKeys.ToArray();
            // Scales the keys met at construction, so writes don't add up: a key of 0.8 becomes
            // 0.4 at 0.5, and 0.8 again at 1.
            _particles.StartColors = new Gradient(_particles.StartColors!.ColorKeys,
                Array.ConvertAll(alphas, key => key with { Alpha = key.Alpha * value }));
        }
    }
}
