/*
 * Turns the text of a tune into a Score. Read hands each line to ReadLine, which stores settings
 * and voices, has ReadBars collect notes in the current part, or has Play copy finished parts to
 * the end of the tune. Order matters: a voice needs its gain and pan before its bars, and a part
 * must be written before it is played. The fields gather one tune and are not reset, so each tune
 * needs its own reader.
 */
using System;
using System.Collections.Generic;

namespace Engine.Synthesis;

/// <summary>
/// Reads a tune: settings, then parts of a few lines each, then the order in which the parts are played. README.md in
/// assets/sounds describes it.
/// </summary>
internal sealed class ScoreReader(Func<string, Recipe> findVoice)
{
    /// <summary>How strongly a note is played by its place: first of the bar, on a beat, between beats.</summary>
    private static readonly float[] _accents = [1, 0.86f, 0.74f];

    private readonly Dictionary<string, Part> _parts = [];
    private readonly Dictionary<string, (float Gain, float Pan)> _voices = [];
    private readonly List<ScoreNote> _notes = [];
    private Part? _part;
    /// <summary>
    /// Beats per minute; 100 makes a beat 0.6 s. Score gets only the last value, so one tempo holds
    /// for the whole tune.
    /// </summary>
    private float _tempo = 100;
    /// <summary>
    /// Used twice: ReadBars measures bars by it, and Accent finds their first beats by it when the
    /// part is played.
    /// </summary>
    private int _barBeats = 4;
    private float _swing = 0.5f;
    private float _end;

    public Score Read(string text)
    {
        foreach (var (number, words) in Words.OfLines(text))
        {
            try
            {
                ReadLine(words);
            }
            catch (FormatException fault)
            {
                throw new FormatException($"line {number}: {fault.Message}");
            }
        }
        return _end > 0 ? new Score([.. _notes], _end, _tempo, findVoice) : throw new FormatException("nothing is played");
    }

    private void ReadLine(string[] words)
    {
        switch (words)
        {
            case ["tempo", var value]: _tempo = Words.Number(value); break;
            case ["beats", var value]: _barBeats = (int)Words.Number(value); break;
            case ["swing", var value]: _swing = Words.Number(value); break;
            case ["part", var name]: _parts.Add(name, _part = new Part()); break;
            case ["play", ..]:
                foreach (var together in words[1..])
                    Play(together.Split('+'));
                break;
            case [var voice, "gain", var gain, "pan", var pan]:
                // The result is dropped; looking the voice up here lets a FormatException from
                // findVoice carry this line's number.
                findVoice(voice);
                _voices.Add(voice, (Words.Number(gain), Words.Number(pan)));
                break;
            case [var voice, "|", .. var bars]:
                if (_part is null || !_voices.ContainsKey(voice))
                    throw new FormatException($"\"{voice}\" has no gain, or plays outside a part");
                // A further line of the same voice in this part continues where its last one
                // stopped.
                ReadBars(_part.Lines.TryGetValue(voice, out var line) ? line : _part.Lines[voice] = new Line(), bars);
                break;
            default: throw new FormatException($"\"{string.Join(' ', words)}\" is no line of a tune");
        }
    }

    /// <summary>The words of a bar share it evenly.</summary>
    private void ReadBars(Line line, string[] words)
    {
        var start = 0;
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i] != "|")
                continue;
            // Three words in a bar of 4 last 4/3 beats each. Multiplying before dividing keeps a
            // word that falls on a beat at a whole number, which Accent compares exactly: word 3
            // of 6 begins at 3 * 4 / 6 = 2.
            for (var word = start; word < i; word++)
                ReadWord(line, words[word], line.Beats + (word - start) * _barBeats / (float)(i - start), _barBeats / (float)(i - start));
            line.Beats += _barBeats;
            start = i + 1;
        }
        if (start != words.Length)
            throw new FormatException("the last bar is not closed by \"|\"");
    }

    private static void ReadWord(Line line, string word, float beat, float beats)
    {
        if (word == ".")
        {
            line.Open = 0;
            return;
        }
        if (word == "-")
        {
            // Lengthens the whole last chord, even across a bar line, since Open stays with the
            // Line. After "." it is 0 and nothing grows.
            for (var i = line.Notes.Count - line.Open; i < line.Notes.Count; i++)
                line.Notes[i] = line.Notes[i] with { Beats = line.Notes[i].Beats + beats };
            return;
        }
        var pitches = word.Split('+');
        foreach (var name in pitches)
        {
            // For "x" TryParse fails but leaves the pitch at 0, and the note is kept with that.
            if (!Pitch.TryParse(name, out var pitch) && name != "x")
                throw new FormatException($"\"{name}\" is no note");
            line.Notes.Add((pitch, beat, beats));
        }
        line.Open = pitches.Length;
    }

    private void Play(string[] names)
    {
        var length = 0f;
        foreach (var name in names)
        {
            if (!_parts.TryGetValue(name, out var played))
                throw new FormatException($"there is no part \"{name}\"");
            foreach (var (voice, line) in played.Lines)
            {
                // Lengths are sums of whole beats, so they can be compared exactly.
                if (length > 0 && line.Beats != length)
                    throw new FormatException($"\"{voice}\" of part \"{name}\" is not as long as the others");
                length = line.Beats;
                // Beats in a Line count from the start of its part, so a part can be played
                // repeatedly. The accent uses the beat before swing, which moves notes off their
                // even places.
                foreach (var (pitch, beat, beats) in line.Notes)
                    _notes.Add(new ScoreNote(voice, pitch, _end + Swung(beat), beats, _voices[voice].Gain * Accent(beat),
                        _voices[voice].Pan));
            }
        }
        // Moved only after all the parts named together, so that they begin at once.
        _end += length;
    }

    /// <summary>The second half of each beat comes a little late.</summary>
    private float Swung(float beat)
    {
        // Whole beats stay in place. With a swing of 0.6, 0.25 moves to 0.3, 0.5 to 0.6 and 0.75
        // to 0.8; 0.5 changes nothing.
        var rest = beat % 1;
        return beat - rest + (rest < 0.5f ? rest * 2 * _swing : 1 - (1 - rest) * 2 * (1 - _swing));
    }

    private float Accent(float beat) => _accents[beat % _barBeats == 0 ? 0 : beat % 1 == 0 ? 1 : 2];

    private sealed class Part
    {
        public Dictionary<string, Line> Lines { get; } = [];
    }

    private sealed class Line
    {
        public List<(int Pitch, float Beat, float Beats)> Notes { get; } = [];

        public float Beats { get; set; }

        /// <summary>How many of the last notes "-" goes on with.</summary>
        public int Open { get; set; }
    }
}
