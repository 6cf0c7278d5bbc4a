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
    private readonly float damping = 1 / resonance;
    private float a1, a2, a3;
    private float state1, state2;

    public void Tune(float frequency)
    {
        var g = MathF.Tan(MathF.PI * Math.Min(frequency, 20_000) / AudioMixer.SampleRate);
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public float Pass(float input)
    {
        var rest = input - state2;
        var band = a1 * state1 + a2 * rest;
        var low = state2 + a2 * state1 + a3 * rest;
        state1 = 2 * band - state1;
        state2 = 2 * low - state2;
        return kind switch
        {
            FilterKind.Low => low,
            FilterKind.High => input - damping * band - low,
            _ => damping * band,
        };
    }
}
