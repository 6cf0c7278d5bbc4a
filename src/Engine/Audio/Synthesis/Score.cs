using System;
using System.Collections.Generic;
using System.Linq;

namespace Engine.Synthesis;

/// <param name="Beat">Where it begins, in beats.</param>
internal readonly record struct ScoreNote(string Voice, int Pitch, float Beat, float Beats, float Gain, float Pan);

/// <summary>A tune: which voice plays what and when. Its end joins its beginning.</summary>
internal sealed class Score(ScoreNote[] notes, float beats, float tempo, Func<string, Recipe> findVoice)
{
    /// <summary>7 dB below the effects. The peak has more room, or a sparse tune of short notes would be much quieter.</summary>
    private const float Loudness = 0.098f;
    private const float Peak = 0.445f;

    private readonly float _beatLength = 60 / tempo;

    public AudioClip ToClip(string name)
    {
        var voices = notes.Select(note => note.Voice).Distinct().ToDictionary(voice => voice, findVoice);
        return new AudioClip(name, beats * _beatLength, 1, _ => Render(voices));
    }

    private Take Render(Dictionary<string, Recipe> voices)
    {
        // Most notes come again and again: each is made once.
        var sounds = notes.Select(KeyOf).Distinct().AsParallel().ToDictionary(key => key, key =>
        {
            var note = new Note(new Glide(Pitch.Frequency(key.Pitch)), key.Beats * _beatLength);
            return voices[key.Voice].Render(note, take: 0);
        });
        var gains = sounds.ToDictionary(sound => sound.Key, sound => 1 / Samples.Highest(sound.Value));
        var tones = Array.ConvertAll(notes, note =>
        {
            var gain = note.Gain * gains[KeyOf(note)];
            return new Tone(sounds[KeyOf(note)], FrameAt(note.Beat), gain * Math.Min(1, 1 - note.Pan), gain * Math.Min(1, 1 + note.Pan));
        });
        return new Take(tones, FrameAt(beats)).WithLevel(Peak, Loudness);
    }

    private static (string Voice, int Pitch, float Beats) KeyOf(ScoreNote note) => (note.Voice, note.Pitch, note.Beats);

    private int FrameAt(float beat) => (int)MathF.Round(beat * _beatLength * AudioMixer.SampleRate);
}
