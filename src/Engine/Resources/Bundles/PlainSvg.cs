using System;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml;

namespace Engine;

/// <summary>
/// What a drawing from outside may hold: shapes and paints, and nothing that would make the renderer open a file or an address.
/// </summary>
internal static partial class PlainSvg
{
    private const int LongestSide = 2048;
    private const int DeepestNesting = 32;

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
        try
        {
            using var reader = XmlReader.Create(new StringReader(svg), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            while (reader.Read())
            {
                if (FindFault(reader) is { } fault)
                    return fault;
            }
            return null;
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
            var leadsOutside = reader.LocalName == "href" ? !reader.Value.StartsWith('#') : OutsideLink().IsMatch(reader.Value);
            if (leadsOutside || reader.LocalName is "base" or "style")
                return $"its attribute {reader.Name} may lead out of the file";
        }
        return null;
    }

    [GeneratedRegex(@"url\s*\((?!#)", RegexOptions.IgnoreCase)]
    private static partial Regex OutsideLink();
}
