using System;
using System.Linq;
using Engine.Synthesis;

namespace Engine;

/// <summary>Samples at their place in a sound. Notes that sound alike share them.</summary>
internal readonly record struct Tone(float[] Samples, int Start, float Left, float Right)
{
    public int End => Start + Samples.Length;
}

/// <summary>
/// One rendering of a sound, ready to be heard. It never changes once made, so every thread may read it. As a tune is
/// kept as its notes, it costs little memory, and the last notes ring on into its next round without a seam.
/// </summary>
/// <param name="round">Samples from one beginning to the next when it loops.</param>
internal sealed class Take(Tone[] tones, int round)
{
    public static Take Silence { get; } = new([new Tone([0], 0, 0, 0)], 1);

    public int Round => round;

    /// <summary>Samples until its round is over and the last note has died away, whichever is later.</summary>
    public int End { get; } = Math.Max(round, tones.Max(tone => tone.End));

    /// <summary>Adds a piece of it, from that position on, counted from the beginning of the first round.</summary>
    public void AddTo(Span<float> stereo, long position, long lastRound)
    {
        foreach (ref readonly var tone in tones.AsSpan())
        {
            var sinceEnd = position - tone.End;
            var number = sinceEnd < 0 ? 0 : sinceEnd / round + 1;
            for (; number <= lastRound; number++)
            {
                var offset = (int)Math.Min(number * round + tone.Start - position, stereo.Length);
                if (offset >= stereo.Length / 2)
                    break;
                Add(tone, offset, stereo);
            }
        }
    }

    private static void Add(in Tone tone, int offset, Span<float> stereo)
    {
        var samples = tone.Samples.AsSpan(Math.Max(0, -offset));
        stereo = stereo[(Math.Max(0, offset) * 2)..];
        for (var i = 0; i < samples.Length && i * 2 < stereo.Length; i++)
        {
            stereo[i * 2] += samples[i] * tone.Left;
            stereo[i * 2 + 1] += samples[i] * tone.Right;
        }
    }

    /// <summary>Interleaved stereo, as often round as asked.</summary>
    public float[] ToSamples(int rounds)
    {
        var stereo = new float[((rounds - 1) * round + End) * 2];
        AddTo(stereo, 0, rounds - 1);
        return stereo;
    }

    /// <summary>The same, as loud as it may be: no sample above the peak, and no 50 ms above the loudness.</summary>
    public Take WithLevel(float peak, float loudness)
    {
        // What rings on into the next round counts too.
        var lastRound = End > round ? 1 : 0;
        var piece = new float[AudioMixer.SampleRate / 20 * 2];
        var (highest, loudest) = (0f, 0f);
        for (long position = lastRound * round; position < lastRound * round + End; position += piece.Length / 2)
        {
            Array.Clear(piece);
            AddTo(piece, position, lastRound);
            highest = Math.Max(highest, Samples.Highest(piece));
            loudest = Math.Max(loudest, Samples.Loudness(piece));
        }
        var gain = highest == 0 ? 0 : Math.Min(peak / highest, loudness / loudest);
        return new Take([.. tones.Select(tone => tone with { Left = tone.Left * gain, Right = tone.Right * gain })], round);
    }
}
