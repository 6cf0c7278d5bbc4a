/*
 * Filters a tone sample by sample, with two state values that carry over from one Pass to the
 * next. Tune must come before the first Pass; later calls change only the coefficients, so the
 * frequency can move within a sound.
 */
using System;

namespace Engine.Synthesis;

internal enum FilterKind
{
    None,
    Low,
    High,
    Band,
}

/// <summary>Lets low, high or middle tones through (a state variable filter, steady while its frequency moves).</summary>
internal struct Filter(FilterKind kind, float resonance)
{
    private readonly float _damping = 1 / resonance;
    private float _a1, _a2, _a3;
    private float _state1, _state2;

    public void Tune(float frequency)
    {
        // The cap stays below half the sample rate, 24,000, where the tangent has its pole.
        var g = MathF.Tan(MathF.PI * Math.Min(frequency, 20_000) / AudioMixer.SampleRate);
        _a1 = 1 / (1 + g * (g + _damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    public float Pass(float input)
    {
        var rest = input - _state2;
        var band = _a1 * _state1 + _a2 * rest;
        var low = _state2 + _a2 * _state1 + _a3 * rest;
        _state1 = 2 * band - _state1;
        _state2 = 2 * low - _state2;
        return kind switch
        {
            FilterKind.Low => low,
            FilterKind.High => input - _damping * band - low,
            _ => _damping * band,
        };
    }
}
