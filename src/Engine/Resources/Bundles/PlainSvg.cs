using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// What a drawing from outside may hold: shapes and paints, no more of them than can be drawn, and nothing that would make the
/// renderer open a file or an address.
/// </summary>
internal static partial class PlainSvg
{
    private const int LongestSide = 2048;
    private const int LongestText = 1 << 20;
    private const int DeepestNesting = 32;
    private const int LongestChain = 8;
    private const int MostElements = 5_000;

    /// <summary>Its dashes take the renderer as long as a path of this many letters, or longer.</summary>
    private const int LettersPerDashedShape = 1 << 15;

    private static readonly string[] _elements =
    [
        "svg", "defs", "g", "use", "path", "rect", "circle", "ellipse", "line", "polyline", "polygon",
        "linearGradient", "radialGradient", "stop", "clipPath", "title", "desc",
    ];

    /// <summary>Null for a good one.</summary>
    public static string? FindFault(string svg)
    {
        var size = SvgHeader.Parse(Encoding.UTF8.GetBytes(svg)) is { } header ? header.Size * header.Detail : default;
        if (size is not { X: >= 1 and <= LongestSide, Y: >= 1 and <= LongestSide })
            return $"its width and height must come to between 1 and {LongestSide} pixels";
        if (svg.Length > LongestText)
            return "its text is too long";
        try
        {
            using var reader = XmlReader.Create(new StringReader(svg), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            while (reader.Read())
            {
                if (FindFault(reader) is { } fault)
                    return fault;
            }
            return FindExcess(XElement.Parse(svg));
        }
        catch (XmlException fault)
        {
            return fault.Message;
        }
    }

    private static string? FindFault(XmlReader reader)
    {
        if (reader.NodeType == XmlNodeType.ProcessingInstruction
            || (reader.NodeType == XmlNodeType.Element && !_elements.Contains(reader.Name)))
            return $"it holds <{reader.Name}>";
        if (reader.Depth > DeepestNesting)
            return "its groups are nested too deeply";
        while (reader.MoveToNextAttribute())
        {
            var isLink = reader.LocalName == "href" || AnyLink().IsMatch(reader.Value);
            if ((isLink && !PlainLink().IsMatch(reader.Value)) || reader.LocalName is "base" or "style" || reader.Name == "xml:id")
                return $"its attribute {reader.Name} may lead out of the file";
        }
        return null;
    }

    /// <summary>The renderer follows every chain of links to its end, and draws anew what several of them lead to.</summary>
    private static string? FindExcess(XElement drawing)
    {
        var attributes = drawing.DescendantsAndSelf().Attributes().ToList();
        var targets = attributes.Where(static attribute => attribute.Name == "id").ToLookup(static id => id.Value, static id => id.Parent!);
        // Of two elements with one id, the renderer takes the first.
        var links = attributes.SelectMany(link => targets[PlainLink().Match(link.Value).Groups["id"].Value].Take(1),
            static (link, target) => (From: link.Parent!, To: target)).ToLookup(static link => link.From, static link => link.To);
        var rest = new Stack<(XElement Element, int Chain, bool IsDashed)>([(drawing, 0, false)]);
        for (var (drawn, letters) = (1, 0); rest.TryPop(out var next); drawn++)
        {
            var isDashed = next.IsDashed || next.Element.Attribute("stroke-dasharray") is not null;
            letters += next.Element.Attributes().Sum(static attribute => attribute.Value.Length) + (isDashed ? LettersPerDashedShape : 0);
            if (next.Chain > LongestChain)
                return "its links form too long a chain";
            if (drawn + rest.Count > MostElements || letters > LongestText)
                return "it draws too much";
            foreach (var child in next.Element.Elements())
                rest.Push((child, next.Chain, isDashed));
            foreach (var target in links[next.Element])
                rest.Push((target, next.Chain + 1, isDashed));
        }
        return null;
    }

    [GeneratedRegex(@"#|url\s*\(", RegexOptions.IgnoreCase)]
    private static partial Regex AnyLink();

    /// <summary>A colour such as #27c9b8 has that form, too, and leads nowhere.</summary>
    [GeneratedRegex(@"^(#(?<id>[\w.-]+)|url\(#(?<id>[\w.-]+)\))\z")]
    private static partial Regex PlainLink();
}
