using System;

namespace Engine.Synthesis;

internal static class Samples
{
    private const int FadeLength = AudioMixer.SampleRate * 3 / 1000;

    public static float Highest(ReadOnlySpan<float> samples)
    {
        var highest = 0f;
        foreach (var sample in samples)
            highest = Math.Max(highest, Math.Abs(sample));
        return highest;
    }

    /// <summary>What the ear takes for loudness: the mean of the squares.</summary>
    public static float Loudness(ReadOnlySpan<float> samples)
    {
        var sum = 0f;
        foreach (var sample in samples)
            sum += sample * sample;
        return MathF.Sqrt(sum / samples.Length);
    }

    /// <summary>Takes out what no ear wants: a constant offset, a hiss on top, and a click at either end.</summary>
    public static void Finish(Span<float> samples)
    {
        var rumble = new Filter(FilterKind.High, 0.7f);
        var hiss = new Filter(FilterKind.Low, 0.7f);
        rumble.Tune(50);
        hiss.Tune(8500);
        foreach (ref var sample in samples)
            sample = hiss.Pass(rumble.Pass(sample));
        var fade = Math.Min(FadeLength, samples.Length / 2);
        for (var i = 0; i < fade; i++)
        {
            samples[i] *= i / (float)fade;
            samples[^(i + 1)] *= i / (float)fade;
        }
    }
}
