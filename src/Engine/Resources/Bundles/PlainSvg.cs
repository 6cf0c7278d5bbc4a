using System;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// What a drawing from outside may hold: a few plain shapes and paints, and nothing that would make the renderer open a file or an
/// address. All else is refused, dashes and clips too: a few letters of them can take the renderer minutes.
/// </summary>
internal static partial class PlainSvg
{
    private const int LongestSide = 2048;

    /// <summary>Of the file, and of all that is drawn when every link is followed.</summary>
    private const int MostLetters = 1 << 18;

    /// <summary>What an element counts for, beside the values of its attributes.</summary>
    private const int LettersPerElement = 100;

    private const int DeepestNesting = 16;
    private const int QuotedLetters = 60;

    private static readonly string[] _elements =
        ["svg", "defs", "g", "use", "path", "rect", "circle", "ellipse", "linearGradient", "radialGradient", "stop"];

    private static readonly XName _link = XName.Get("href", "http://www.w3.org/1999/xlink");

    /// <summary>Null for a good one.</summary>
    public static string? FindFault(string svg)
    {
        var size = SvgHeader.Parse(Encoding.UTF8.GetBytes(svg)) is { } header ? header.Size * header.Detail : default;
        if (size is not { X: >= 1 and <= LongestSide, Y: >= 1 and <= LongestSide })
            return $"its width and height must come to between 1 and {LongestSide} pixels";
        if (svg.Length > MostLetters)
            return "its text is too long";
        try
        {
            using var reader = XmlReader.Create(new StringReader(svg), new XmlReaderSettings { IgnoreWhitespace = true });
            var drawing = XDocument.Load(reader);
            if (FindStranger(drawing) is { } stranger)
                return $"it holds {stranger[..Math.Min(stranger.Length, QuotedLetters)]}";
            return IsTooMuch(drawing.Root!) ? "it draws too much" : null;
        }
        catch (XmlException fault)
        {
            return fault.Message;
        }
    }

    private static string? FindStranger(XDocument drawing)
    {
        // The renderer would read the text as it says.
        if (drawing.Declaration is { } declaration)
            return declaration.ToString();
        foreach (var node in drawing.DescendantNodes())
        {
            if (node is not XElement element)
                return $"a {node.NodeType}";
            if (!_elements.Contains(element.Name.LocalName))
                return $"<{element.Name.LocalName}>";
            // ToString would make a writer for each of them, which takes longer than all the rest.
            if (element.Attributes().FirstOrDefault(static each => !PlainAttribute().IsMatch($"{each.Name}=\"{each.Value}\"")) is { } other)
                return other.ToString();
        }
        return null;
    }

    private static bool IsTooMuch(XElement drawing)
    {
        var targets = drawing.DescendantsAndSelf().ToLookup(static element => "#" + element.Attribute("id")?.Value);
        var letters = 0;
        return IsTooMuch(drawing, 1);

        bool IsTooMuch(XElement element, int depth)
        {
            letters += LettersPerElement + element.Attributes().Sum(static attribute => attribute.Value.Length);
            return letters > MostLetters || depth > DeepestNesting
                || element.Elements().Concat(targets[element.Attribute(_link)?.Value ?? ""]).Any(next => IsTooMuch(next, depth + 1));
        }
    }

    [GeneratedRegex("""
        ^( xmlns="http://www\.w3\.org/2000/svg" | {http://www\.w3\.org/2000/xmlns/}xlink="http://www\.w3\.org/1999/xlink"
        | {http://www\.w3\.org/1999/xlink}href="\#[\w-]+" | id="[\w-]+"
        | (fill | stroke | stop-color)="(none | \#\w+ | url\(\#[\w-]+\))" | stroke-line(cap | join)="\w+"
        | d="[-\d., MLHVCSQTAZmlhvcsqtaz]*" | transform="((translate | rotate | scale)\([-\d., ]*\)[ ]?)*"
        | (viewBox | width | height | x | y | [cr][xy] | r | [xy][12] | offset | (stop-)?opacity | stroke-width
          | data-(detail | pivot | border))="[-\d. ]*" )\z
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex PlainAttribute();
}
