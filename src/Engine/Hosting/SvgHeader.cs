using System;
using System.Globalization;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// What a drawing's first tag tells of it, without drawing it: <c>width</c> and <c>height</c> in drawing units (two a
/// pixel), <c>data-pivot="0.5 0"</c> as fractions from the lower left, <c>data-border="left bottom right top"</c>,
/// <c>data-detail</c> for what is shown larger (2) or can be drawn coarser (0.5) than its size says.
/// </summary>
public sealed record SvgHeader(Vector2 Size, Vector2 Pivot, Border Border, float Detail = 1)
{
    public const float UnitsPerPixel = 2;

    public float PixelCount => Size.X * Size.Y * Detail * Detail;

    /// <summary>Of a file's content, most of which stays bytes: a scene that begins asks this of many drawings in one frame.</summary>
    public static SvgHeader? Parse(ReadOnlySpan<byte> svg)
    {
        var start = svg.IndexOf("<svg"u8);
        var length = start < 0 ? -1 : svg[start..].IndexOf((byte)'>');
        if (length < 0)
            return null;
        var tag = Encoding.UTF8.GetString(svg.Slice(start, length)).ReplaceLineEndings(" ");
        if (Numbers(tag, "width") is not [var width] || Numbers(tag, "height") is not [var height])
            return null;
        var pivot = Numbers(tag, "data-pivot") is [var x, var y] ? new Vector2(x, y) : new Vector2(0.5f, 0.5f);
        var border = Numbers(tag, "data-border") is [var left, var bottom, var right, var top]
            ? new Border(left / UnitsPerPixel, bottom / UnitsPerPixel, right / UnitsPerPixel, top / UnitsPerPixel)
            : default;
        var detail = Numbers(tag, "data-detail") is [> 0 and var times] ? times : 1;
        return new SvgHeader(new Vector2(width, height) / UnitsPerPixel, pivot, border, detail);
    }

    private static float[] Numbers(string tag, string attribute)
    {
        var before = $" {attribute}=\"";
        var start = tag.IndexOf(before, StringComparison.Ordinal);
        var value = start < 0 ? "" : tag[(start + before.Length)..].Split('"')[0];
        var parts = value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return Array.ConvertAll(parts,
            part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0);
    }
}
