using System;

namespace Engine.Synthesis;

/// <summary>What a sound is made of. A voice is a recipe too, played at any pitch.</summary>
internal sealed class Recipe(Layer[] layers)
{
    /// <summary>The highest sample of an effect: half of full scale. Long tones stay below it, or they would be louder.</summary>
    private const float Peak = 0.5f;
    private const float Loudness = 0.22f;

    /// <summary>How far apart the takes are in pitch: too little to sound like another note.</summary>
    private const float TakeSpread = 0.02f;

    /// <summary>What it sounds at when it is played alone.</summary>
    public static Note MiddleNote { get; } = new(new Glide(523.25f), Hold: 0.3f);

    /// <summary>How many slightly different renderings take turns when it sounds often.</summary>
    public int Takes { get; init; } = 1;

    /// <summary>Against the other effects.</summary>
    public float Gain { get; init; } = 1;

    /// <summary>Seconds from one beginning to the next when it loops; 0 for its own length.</summary>
    public float LoopLength { get; init; }

    public float Length(in Note note)
    {
        var longest = 0f;
        foreach (var layer in layers)
            longest = Math.Max(longest, layer.Length(note));
        return longest;
    }

    public void Play(in Note note, Span<float> into, Dice noise)
    {
        foreach (var layer in layers)
            layer.Play(note, into, noise);
    }

    public float[] Render(in Note note, int take)
    {
        var samples = new float[(int)(Length(note) * AudioMixer.SampleRate)];
        Play(note, samples, new Dice((ulong)take + 1));
        Samples.Finish(samples);
        return samples;
    }

    public AudioClip ToClip(string name)
    {
        var length = LoopLength > 0 ? LoopLength : Length(MiddleNote);
        return new AudioClip(name, length, Takes, take =>
        {
            var tuning = 1 + (take - (Takes - 1) / 2f) * TakeSpread;
            var samples = Render(MiddleNote with { Tuning = tuning }, take);
            return new Take([new Tone(samples, 0, 1, 1)], (int)(length * AudioMixer.SampleRate)).WithLevel(Peak * Gain, Loudness * Gain);
        });
    }
}
