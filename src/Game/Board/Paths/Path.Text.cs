using System.Collections.Generic;
using System.Linq;

namespace Nimbril;

/// <content>The text of a path, "[1_0,1_3,4_3]".</content>
public sealed partial class Path
{
    public const char PointSeparator = ',';

    public string Serialize()
    {
        var points = _points.Select(static point => $"{point.row}{LevelData.ParamSeparator}{point.column}");
        return $"{JsonHelper.Open}{string.Join(PointSeparator, points)}{JsonHelper.Close}";
    }

    /// <summary>Null for an empty text. What should be a number and is none reads as 0.</summary>
    public static Path? Deserialize(string? s)
    {
        if (string.IsNullOrEmpty(s))
            return null;
        var points = new List<Point>();
        foreach (var text in JsonHelper.SplitItems(JsonHelper.RemoveOpenClose(s), PointSeparator))
        {
            var numbers = JsonHelper.GetInts(text, LevelData.ParamSeparator);
            points.Add(new Point(numbers.ElementAtOrDefault(0), numbers.ElementAtOrDefault(1)));
        }
        return new Path(points);
    }
}
