using System;

namespace Engine.Synthesis;

/// <summary>One period of a tone, built of its partials, so that it holds nothing above them.</summary>
internal sealed class Waveform
{
    private const int Bits = 11;
    private readonly float[] _samples = new float[(1 << Bits) + 1];

    public Waveform(params float[] partials)
    {
        for (var i = 0; i < _samples.Length; i++)
        {
            for (var partial = 0; partial < partials.Length; partial++)
                _samples[i] += partials[partial] * MathF.Sin(MathF.Tau * ((partial + 1) * i % (1 << Bits)) / (1 << Bits));
        }
    }

    public static Waveform Sine { get; } = new(1);

    public static Waveform Triangle { get; } = new(1, 0, -1 / 9f, 0, 1 / 25f, 0, -1 / 49f, 0, 1 / 81f);

    /// <summary>The phase runs through all values of the type in one period.</summary>
    public float At(uint phase)
    {
        var index = phase >> (32 - Bits);
        var rest = (phase << Bits) * (1f / uint.MaxValue);
        return _samples[index] + (_samples[index + 1] - _samples[index]) * rest;
    }
}
