using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Desktop;

/// <summary>An SVG file in one of its colours, and its place on a sheet.</summary>
/// <param name="Name">Its path below assets/art without extension, with ":colour" behind it for a paint.</param>
/// <param name="Svg">The file's text.</param>
/// <param name="Paint">None draws it as the file stands.</param>
internal sealed record Drawing(string Name, string Svg, SvgHeader Header, Paint? Paint = null)
{
    private static readonly SvgHeader unknown = new(new Vector2(110), new Vector2(0.5f), default);

    /// <summary>For a file that doesn't even tell its size.</summary>
    public static Drawing Broken(string name) => new(name, "", unknown);

    /// <summary>Of the lower left corner on its sheet.</summary>
    public int X { get; set; }

    public int Y { get; set; }

    public int Width { get; } = (int)MathF.Ceiling(Header.Size.X * Header.Detail);

    public int Height { get; } = (int)MathF.Ceiling(Header.Size.Y * Header.Detail);

    /// <summary>
    /// Draws it, the top row first, <paramref name="scale"/> pixels for one of the sheet's units. A broken one gives a
    /// crossed box, and its fault.
    /// </summary>
    public SKBitmap Draw(int scale, ICollection<string> faults)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width * scale, Height * scale, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        try
        {
            using var svg = new SKSvg();
            var picture = svg.FromSvg(Paint?.Apply(Svg) ?? Svg) ?? throw new FormatException("nothing can be drawn");
            canvas.Scale(scale * Header.Detail / SvgHeader.UnitsPerPixel);
            canvas.DrawPicture(picture);
        }
        catch (Exception fault)
        {
            faults.Add($"The drawing \"{Name}\" is broken: {fault.Message}");
            DrawPlaceholder(canvas, bitmap.Width, bitmap.Height);
        }
        return bitmap;
    }

    private static void DrawPlaceholder(SKCanvas canvas, int width, int height)
    {
        using var paint = new SKPaint { Color = SKColors.Magenta, StrokeWidth = Math.Min(width, height) / 8f, IsStroke = true };
        canvas.ResetMatrix();
        canvas.Clear(SKColors.White);
        canvas.DrawRect(0, 0, width, height, paint);
        canvas.DrawLine(0, 0, width, height, paint);
        canvas.DrawLine(0, height, width, 0, paint);
    }
}
