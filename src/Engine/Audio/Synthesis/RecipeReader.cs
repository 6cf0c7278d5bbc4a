/*
 * Builds a Recipe from text. Read goes through the lines, taking each as a setting of the whole or
 * as a layer; for a layer, ReadLayer has Split group the words by keyword and Set write each group
 * into the Layer. Other recipes are fetched through findVoice, so one sound can be built on
 * another.
 */
using System;
using System.Collections.Generic;

namespace Engine.Synthesis;

/// <summary>
/// Reads a sound recipe: settings of the whole, then a line for each layer, such as
/// <c>marimba C5 E5 at 0 0.08 gain 0.7</c> or <c>noise band 900>400 attack 0.01 decay 0.09</c>.
/// README.md in assets/sounds lists the words.
/// </summary>
/// <param name="findVoice">Finds another recipe by name.</param>
/// <param name="steps">How many steps of the scale all notes are raised.</param>
internal sealed class RecipeReader(Func<string, Recipe> findVoice, int steps = 0)
{
    /// <summary>
    /// Split begins a new group at each of these. A keyword missing here would pass for an argument
    /// of the one before; one without a case in Set is skipped there, as "partials" is, which
    /// ReadLayer uses itself.
    /// </summary>
    private static readonly string[] _keys =
    [
        "at", "gain", "attack", "hold", "decay", "ring", "partials", "low", "high", "band", "resonance", "vibrato",
    ];

    public Recipe Read(string text)
    {
        var layers = new List<Layer>();
        // The keys tell settings from layers. The Recipe is built after the loop, so settings may
        // also follow the layers.
        var settings = new Dictionary<string, float> { ["takes"] = 1, ["level"] = 0, ["loop"] = 0 };
        foreach (var (number, parts) in Words.OfLines(text))
        {
            try
            {
                if (settings.ContainsKey(parts[0]))
                    settings[parts[0]] = Words.Number(parts[1..]);
                else
                    layers.Add(ReadLayer(parts));
            }
            catch (FormatException fault)
            {
                throw new FormatException($"line {number}: {fault.Message}");
            }
        }
        if (layers.Count == 0)
            throw new FormatException("nothing sounds");
        // The level is in decibels: 0 becomes a gain of 1, -20 one of 0.1.
        return new Recipe([.. layers])
        {
            Takes = (int)settings["takes"],
            Gain = MathF.Pow(10, settings["level"] / 20),
            LoopLength = settings["loop"],
        };
    }

    private Layer ReadLayer(string[] parts)
    {
        var values = Split(parts);
        var pitches = values[""];
        // A first word that names no wave is looked up as a voice, except "noise", which leaves
        // both Wave and Voice null.
        var layer = new Layer
        {
            Wave = parts[0] switch
            {
                "sine" => values.TryGetValue("partials", out var partials) ? new Waveform(Words.Numbers(partials)) : Waveform.Sine,
                "triangle" => Waveform.Triangle,
                _ => null,
            },
            Voice = parts[0] is "sine" or "triangle" or "noise" ? null : findVoice(parts[0]),
            IsRelative = pitches.Length > 0 && pitches[0][0] == 'x',
        };
        // Only the first pitch decides IsRelative, but "x" is removed from all. Cutoffs are not
        // raised: Set parses them with 0 steps.
        if (pitches.Length > 0)
            layer.Pitches = Array.ConvertAll(pitches, pitch => Glide.Parse(pitch.Replace("x", ""), steps));
        foreach (var (word, arguments) in values)
            Set(layer, word, arguments);
        return layer;
    }

    private static void Set(Layer layer, string word, string[] arguments)
    {
        switch (word)
        {
            case "at": layer.Times = Words.Numbers(arguments); break;
            case "gain": layer.Gains = Words.Numbers(arguments); break;
            case "attack": layer.Attack = Words.Number(arguments); break;
            case "hold" when arguments is ["note"]: layer.IsHeld = true; break;
            case "hold": layer.Hold = Words.Number(arguments); break;
            case "decay": layer.Decay = Words.Number(arguments); break;
            case "ring": layer.Ring = Words.Number(arguments); break;
            case "resonance": layer.Resonance = Words.Number(arguments); break;
            case "low" or "high" or "band":
                layer.Filter = Enum.Parse<FilterKind>(word, ignoreCase: true);
                layer.Cutoff = Glide.Parse(string.Concat(arguments), 0);
                break;
            case "vibrato":
                (layer.VibratoRate, layer.VibratoDepth) = Words.Numbers(arguments) is [var rate, var depth]
                    ? (rate, depth)
                    : throw new FormatException("\"vibrato\" needs its rate and its depth in semitones");
                break;
        }
    }

    /// <summary>What stands behind each word; what stands before the first are the pitches.</summary>
    private static Dictionary<string, string[]> Split(string[] parts)
    {
        var result = new Dictionary<string, string[]>();
        var start = 1;
        // Runs one past the last word to close the last group: "marimba C5 E5 at 0 0.08" gives C5
        // E5 under "" at i = 3, and 0 0.08 under "at" at i = 6.
        for (var i = 1; i <= parts.Length; i++)
        {
            if (i < parts.Length && !_keys.Contains(parts[i]))
                continue;
            // The group under "" is added even when empty, so ReadLayer can read it unchecked.
            result.Add(start == 1 ? "" : parts[start - 1], parts[start..i]);
            start = i + 1;
        }
        return result;
    }
}
