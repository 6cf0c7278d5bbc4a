using System;
using System.Collections.Generic;
using Engine.Synthesis;

namespace Engine;

/// <summary>
/// Makes sounds of the recipes and scores in assets/sounds. A number behind the path raises all notes by this many steps
/// of the scale: "match-3:2".
/// </summary>
internal sealed class AudioClipLoader : ResourceLoader
{
    private readonly Dictionary<string, Recipe?> _voices = [];

    public override Type Kind => typeof(AudioClip);

    public override object? Load(string path)
    {
        var colon = path.IndexOf(':');
        var file = colon < 0 ? path : path[..colon];
        var steps = colon < 0 ? 0 : (int)Words.Number(path[(colon + 1)..]);
        if (Read($"{file}.sound") is { } recipe)
            return new RecipeReader(FindVoice, steps).Read(recipe).ToClip(path);
        return Read($"{file}.score") is { } score ? new ScoreReader(FindVoice).Read(score).ToClip(path) : null;
    }

    private static string? Read(string file) => Game.Current.Host.Assets.ReadText($"sounds/{file}");

    private Recipe FindVoice(string name)
    {
        if (_voices.TryGetValue(name, out var voice))
            return voice ?? throw new FormatException($"the voice \"{name}\" needs itself");
        var text = Read($"voices/{name}.sound") ?? throw new FormatException($"there is no voice \"{name}\"");
        _voices[name] = null;
        voice = new RecipeReader(FindVoice).Read(text);
        _voices[name] = voice;
        return voice;
    }
}
