using System.Text.RegularExpressions;

namespace Engine.Desktop;

/// <summary>One colour of the drawings that have several: values for the entities that their files declare.</summary>
internal sealed record Paint((string Name, string Value)[] Parts)
{
    public string Apply(string svg)
    {
        foreach (var (name, value) in Parts)
            svg = Regex.Replace(svg, $"<!ENTITY {name} \"[^\"]*\">", $"<!ENTITY {name} \"{value}\">");
        return svg;
    }

    public override string ToString() => string.Join(' ', Parts);
}
