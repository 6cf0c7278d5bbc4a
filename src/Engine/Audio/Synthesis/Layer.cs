using System;
using System.Linq;

namespace Engine.Synthesis;

/// <summary>How a voice is asked to sound.</summary>
/// <param name="Hold">Seconds; a struck voice doesn't mind it.</param>
/// <param name="Ring">How much longer than usual it dies away.</param>
/// <param name="Tuning">Raises or lowers all of it a little.</param>
internal readonly record struct Note(Glide Pitch, float Hold = 0, float Ring = 1, float Tuning = 1);

/// <summary>
/// One line of a recipe: a tone, noise or a whole voice, sounding once or several times. Where a list is shorter than
/// another, its last entry serves on: three pitches at one time are a chord, one pitch at three times is repeated.
/// </summary>
internal sealed class Layer
{
    /// <summary>Samples between two looks at all that moves slowly.</summary>
    private const int Step = 16;

    /// <summary>Null makes noise, unless a voice sounds.</summary>
    public Waveform? Wave { get; init; }

    public Recipe? Voice { get; init; }

    public Glide[] Pitches { get; set; } = [Glide.One];

    /// <summary>The pitches are multiples of the note that is played.</summary>
    public bool IsRelative { get; set; }

    public float[] Times { get; set; } = [0];

    /// <summary>The highest sample of each.</summary>
    public float[] Gains { get; set; } = [1];

    public float Attack { get; set; } = 0.002f;

    public float Hold { get; set; }

    /// <summary>As long as the note that is played.</summary>
    public bool IsHeld { get; set; }

    /// <summary>From full level until nothing is left.</summary>
    public float Decay { get; set; } = 0.2f;

    public float Ring { get; set; } = 1;

    public FilterKind Filter { get; set; }

    public Glide Cutoff { get; set; } = Glide.One;

    public float Resonance { get; set; } = 0.7f;

    public float VibratoRate { get; set; }

    public float VibratoDepth { get; set; }

    private int Count => Math.Max(Pitches.Length, Math.Max(Times.Length, Gains.Length));

    public float Length(in Note note) => Times.Max() + LengthOfOne(note);

    private float LengthOfOne(in Note note)
        => Voice?.Length(Within(note, Glide.One)) ?? Attack + HoldOf(note) + Decay * note.Ring;

    private float HoldOf(in Note note) => IsHeld ? note.Hold : Hold;

    private Note Within(in Note note, Glide pitch)
        => note with { Pitch = pitch, Hold = HoldOf(note), Ring = note.Ring * Ring };

    public void Play(in Note note, Span<float> into, Dice noise)
    {
        var one = new float[(int)(LengthOfOne(note) * AudioMixer.SampleRate)];
        for (var i = 0; i < Count; i++)
        {
            Array.Clear(one);
            var pitch = Pitches[Math.Min(i, Pitches.Length - 1)];
            if (Voice is null)
                PlayTone(note, pitch, one, noise);
            else
                Voice.Play(Within(note, pitch), one, noise);
            var highest = Samples.Highest(one);
            if (highest == 0)
                continue;
            var gain = Gains[Math.Min(i, Gains.Length - 1)] / highest;
            var start = (int)(Times[Math.Min(i, Times.Length - 1)] * AudioMixer.SampleRate);
            for (var at = 0; at < one.Length && start + at < into.Length; at++)
                into[start + at] += one[at] * gain;
        }
    }

    private void PlayTone(in Note note, Glide pitch, Span<float> into, Dice noise)
    {
        var filter = new Filter(Filter, Resonance);
        uint phase = 0;
        var level = 0f;
        for (var start = 0; start < into.Length; start += Step)
        {
            var part = start / (float)into.Length;
            var seconds = start / (float)AudioMixer.SampleRate;
            var frequency = pitch.At(part) * note.Tuning * (IsRelative ? note.Pitch.At(part) : 1);
            if (VibratoDepth > 0)
                frequency *= MathF.Pow(2, VibratoDepth / 12 * MathF.Sin(MathF.Tau * VibratoRate * seconds));
            var phaseStep = (uint)(frequency / AudioMixer.SampleRate * uint.MaxValue);
            var levelStep = (Envelope(note, seconds + Step / (float)AudioMixer.SampleRate) - level) / Step;
            if (Filter != FilterKind.None)
                filter.Tune(Cutoff.At(part) * note.Tuning);

            foreach (ref var sample in into.Slice(start, Math.Min(Step, into.Length - start)))
            {
                var value = Wave?.At(phase) ?? noise.Value * 2 - 1;
                phase += phaseStep;
                level += levelStep;
                sample = level * (Filter == FilterKind.None ? value : filter.Pass(value));
            }
        }
    }

    private float Envelope(in Note note, float seconds)
    {
        if (seconds < Attack)
            return seconds / Attack;
        var dying = seconds - Attack - HoldOf(note);
        if (dying <= 0)
            return 1;
        var part = dying / (Decay * note.Ring);
        // A struck thing loses equal shares in equal times; the rest at the end is taken off to arrive at nothing.
        const float Rest = 0.0067f;
        return part >= 1 ? 0 : (MathF.Exp(-5 * part) - Rest) / (1 - Rest);
    }
}
