using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Nimbril;
using Path = System.IO.Path;

namespace Workshop;

/// <summary>Short names for what stands on a board, and what they mean. The game's own comments explain the kinds.</summary>
internal sealed partial class Legend
{
    private static readonly string _comments = Path.Combine(AppContext.BaseDirectory, "Game.xml");

    /// <summary>Some kinds are explained where they are controlled.</summary>
    private static readonly string[] _commented = ["", "Controller", "Config"];

    private readonly Dictionary<EntityType, string> _names = [];

    /// <summary>Its kind, its colour, where it faces, and how many hits it takes when that is more than one.</summary>
    public string Name(Entity thing)
    {
        var arrow = thing.Direction == Direction.None ? "" : $"{"<^>v"[(int)thing.Direction]}";
        if (thing is Deployer)
            return arrow;
        var color = thing.Color == EntityColor.None ? "" : $"{"rgbyp"[(int)thing.Color]}";
        if (thing is Car)
            return color + arrow;
        if (thing.Type == EntityType.EmptyObject)
            return Words.Covered;
        return (thing is EntityItem || IsBound(thing) ? Words.Covered : "") + NameKind(thing.Type) + color + arrow
            + (thing.HitsLeft > 1 ? $"{thing.HitsLeft}" : "");
    }

    /// <summary>A pumpkin that still hangs belongs to its tree: a match beside it does nothing.</summary>
    public static bool IsBound(Entity? thing) => thing is Pumpkin { WantsHit: false };

    /// <summary>The colour and the hits that it still wants.</summary>
    public static string DescribeNeed(Entity? thing)
        => (thing is null || thing.Color == EntityColor.None ? "" : $" {BoardText.Name(thing.Color)}")
            + (thing?.HitsLeft > 1 ? $" x{thing.HitsLeft}" : "");

    private string NameKind(EntityType kind)
    {
        if (kind == EntityType.Block)
            return Words.Block;
        if (_names.TryGetValue(kind, out var name))
            return name;
        var word = kind.ToString().TrimStart('_');
        var capitals = string.Concat(word.Where(char.IsUpper));
        return _names[kind] = Enumerable.Range(1, word.Length).Select(length => word[..length].ToUpperInvariant()).Prepend(capitals)
            .First(name => !_names.ContainsValue(name));
    }

    public override string ToString()
    {
        var comments = XDocument.Load(_comments).Descendants("member").ToLookup(static member => member.Attribute("name")!.Value);
        var kinds = _names.OrderBy(static one => one.Value, StringComparer.Ordinal)
            .Select(one => $"{one.Value,-5}{one.Key}. {Explain(FindComment(one.Key))}".TrimEnd());
        return string.Join('\n', kinds.Prepend("""
            r> is a red car that faces right, 3> the free lane 3, # a flower bed, - and -X further cells of something;
            Xr2 wants two hits of red.
            r>+X is a car with X on it, r>/X one that stands on X, and what ! marks must be cleared for the goal.
            """));

        XElement? FindComment(EntityType kind)
            => _commented.SelectMany(suffix => comments[$"T:Nimbril.{kind}{suffix}"]).FirstOrDefault()?.Element("summary");
    }

    /// <summary>A reference in a comment is shown by its name.</summary>
    private static string Explain(XElement? summary)
    {
        if (summary is null)
            return "";
        var text = string.Concat(summary.Nodes().Select(static node
            => node is XElement element ? element.Attribute("cref")?.Value.Split('.')[^1] ?? element.Value : node.ToString()));
        return Spaces().Replace(text, " ").Trim();
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}
