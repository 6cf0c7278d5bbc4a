using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Nimbril;
using Path = Nimbril.Path;

namespace Workshop;

/// <summary>
/// The idea of a level: its goal and a drawing of the board. Cars that it leaves open are dealt anew for each candidate.
/// The workshop's README describes the text.
/// </summary>
public sealed class Theme
{
    private readonly Dictionary<string, string> _things = [];

    /// <summary>The idea in a few words.</summary>
    public string Idea { get; private init; } = "";

    public TargetType Goal { get; private set; } = TargetType.None;

    /// <summary>0 for as many as there are on the board.</summary>
    public int Count { get; private set; }

    /// <summary>The sets of colours that the cars may have; each candidate takes one. None: the level's place on the map decides.</summary>
    public EntityColor[][] Palettes { get; private set; } = [];

    public Symmetry Symmetry { get; private set; }

    /// <summary>What the level shows for the first time.</summary>
    public EntityType News { get; private set; } = EntityType.None;

    /// <summary>Rails or roads of the goal's vehicles, in the order in which these stand on the board.</summary>
    public List<Path> Paths { get; } = [];

    public string Tutorial { get; private set; } = "";

    public int GarageMana { get; private set; } = Configs.GarageMana;

    /// <summary>A word for each place, by row.</summary>
    public List<string[]> Board { get; } = [];

    /// <summary>The words that all themes know are explained in a file beside them.</summary>
    public static Theme Load(string file)
    {
        var words = System.IO.Path.Combine(System.IO.Path.GetDirectoryName(file)!, "words.txt");
        var lines = File.ReadAllLines(file);
        return Read([lines[0], .. File.Exists(words) ? File.ReadAllLines(words) : [], .. lines[1..]]);
    }

    public static Theme Read(string[] lines)
    {
        var theme = new Theme { Idea = lines[0] };
        foreach (var line in lines.Skip(1).SkipWhile(static line => line.Length > 0))
        {
            if (line.Length > 0)
                theme.Board.Add(Split(line));
        }
        foreach (var line in lines.Skip(1).TakeWhile(static line => line.Length > 0))
            theme.ReadSetting(Split(line));
        if (theme.Board.Count == 0 || theme.Board.Exists(row => row.Length != theme.Board[0].Length))
            throw new FormatException($"{theme.Idea} The rows of the board are not equally long.");
        return theme;
    }

    private static string[] Split(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void ReadSetting(string[] words)
    {
        switch (words[0])
        {
            case "goal":
                Goal = Enum.Parse<TargetType>(words[1]);
                Count = words.Length > 2 ? int.Parse(words[2]) : 0;
                break;
            case "colours": Palettes = [.. words[1].Split('|').Select(static set => set.Select(Words.ToColor).ToArray())]; break;
            case "symmetry": Symmetry = Enum.Parse<Symmetry>(words[1], ignoreCase: true); break;
            case "new": News = Enum.Parse<EntityType>(words[1]); break;
            case "path": Paths.AddRange(LevelData.DeserializePaths($"[[{string.Join(',', words[1..])}]]")); break;
            case "tutorial": Tutorial = string.Join(' ', words[1..]); break;
            case "garage": GarageMana = int.Parse(words[1]); break;
            default: _things[words[0]] = words[1]; break;
        }
    }

    /// <summary>The token behind a word of the drawing; null when the theme doesn't explain it.</summary>
    public string? FindThing(string word)
    {
        if (_things.TryGetValue(word, out var thing))
            return ToToken(thing);
        var name = string.Concat(word.TakeWhile(char.IsAsciiLetterUpper));
        var token = _things.TryGetValue(name, out thing) ? ToToken(thing)
            : name == Words.Goal ? $"{Goal.GetEntityType().ToId()}"
            : word == Words.Block ? $"{EntityType.Block.ToId()}"
            : null;
        return token is null || name.Length == 0
            ? token
            : string.Join(LevelData.ParamSeparator, [token, .. word[name.Length..].Select(static sign => $"{Words.ToNumber(sign)}")]);
    }

    /// <summary>The colours that the goal needs, and those that the drawing names: no palette may lack them.</summary>
    public IEnumerable<EntityColor> GetNamedColors()
        => Board.SelectMany(static row => row).SelectMany(static word => word).Where(Words.IsColor).Select(Words.ToColor)
            .Append(Goal.GetEntityColor()).Where(static color => color != EntityColor.None).Distinct();

    private static string ToToken(string thing)
    {
        var numbers = thing.IndexOf(LevelData.ParamSeparator);
        var kind = numbers < 0 ? thing : thing[..numbers];
        return Enum.Parse<EntityType>(kind).ToId() + (numbers < 0 ? "" : thing[numbers..]);
    }
}

public enum Symmetry
{
    None,

    /// <summary>The right half mirrors the left one.</summary>
    Mirror,

    /// <summary>The same again when the board is turned by half.</summary>
    Turn,
}
