using System;
using System.Linq;
using System.Numerics;
using System.Text;
using System.Threading.Tasks;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Desktop;

/// <summary>An SVG file in one of its colours.</summary>
/// <param name="Name">Its path below assets/art without extension, with ":colour" behind it for a paint.</param>
/// <param name="Svg">The file's content.</param>
/// <param name="Paint">Null draws it as the file stands.</param>
internal sealed record Drawing(string Name, byte[] Svg, SvgHeader Header, Paint? Paint = null)
{
    /// <summary>In pixels. Most drawings are lower.</summary>
    private const int BandHeight = 256;

    /// <summary>Its shapes together may cover it so many times: more would take too long to draw. The game's own reach 21.</summary>
    private const double MostCoats = 64;

    private const ulong HashStart = 0xCBF29CE484222325;

    /// <summary>Another version of this code, or of what it uses, may draw the same file differently.</summary>
    private static readonly string _version = typeof(Drawing).Module.ModuleVersionId.ToString();

    private static readonly SvgHeader _unknown = new(new Vector2(110), new Vector2(0.5f), default);

    public static Drawing Read(string name, byte[] svg, Paint? paint)
        => new(name, svg, SvgHeader.Parse(svg) ?? _unknown, paint);

    /// <summary>In units, which are pixels of the design unless the file asks for more or less detail.</summary>
    public int Width { get; } = Even(Header.Size.X * Header.Detail);

    public int Height { get; } = Even(Header.Size.Y * Header.Detail);

    private static int Even(float length) => (int)MathF.Ceiling(length / 2) * 2;

    /// <summary>Of all that decides how it looks. FNV-1a, as loading the system's ciphers would hold up the first picture.</summary>
    public ulong Hash
    {
        get
        {
            var hash = Mix(Mix(HashStart, _version), Paint?.ToString());
            foreach (var part in Svg)
                hash = Mix(hash, part);
            return hash;
        }
    }

    /// <summary>Drawings of several bundles may share a name, such as "icon".</summary>
    public bool IsFromBundle { get; init; }

    /// <summary>It may take minutes to draw.</summary>
    public bool IsFromOutside { get; init; }

    public ulong NameHash => Mix(IsFromBundle ? Hash : HashStart, Name);

    private static ulong Mix(ulong hash, ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
            hash = Mix(hash, letter);
        return hash;
    }

    private static ulong Mix(ulong hash, ushort value) => (hash ^ value) * 0x100000001B3;

    /// <summary>Draws it, the top row first, with <paramref name="scale"/> pixels for two units.</summary>
    /// <param name="fault">Why there is but a crossed box.</param>
    /// <param name="isUrgent">Other cores help with a large one.</param>
    public SKBitmap Draw(int scale, out string? fault, bool isUrgent = true)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width * scale / 2, Height * scale / 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        fault = null;
        try
        {
            if (ReferenceEquals(Header, _unknown))
                throw new FormatException("its first tag has no width and height");
            using var svg = new SKSvg();
            var text = Encoding.UTF8.GetString(Svg).TrimStart('\uFEFF');
            var picture = svg.FromSvg(Paint?.Apply(text) ?? text) ?? throw new FormatException("nothing can be drawn");
            if (!(CountCoats(svg.RetainedSceneGraph!) <= MostCoats))
                throw new FormatException("its shapes are too large, or lie over each other too often");
            Draw(picture, bitmap, scale / 2f * Header.Detail / SvgHeader.UnitsPerPixel, isUrgent ? -1 : 1);
        }
        catch (Exception reason)
        {
            fault = $"The drawing \"{Name}\" is broken: {reason.Message}";
            DrawPlaceholder(bitmap);
        }
        return bitmap;
    }

    /// <summary>A shape that reaches far beyond the drawing counts as often as it is larger: it takes at least as long to draw.</summary>
    private double CountCoats(SvgSceneDocument scene) => scene.Traverse().Sum(node =>
    {
        var (shape, edge) = (node.GeometryBounds, node.StrokeWidth / 2);
        var area = node.TotalTransform.MapRect(new(shape.Left - edge, shape.Top - edge, shape.Right + edge, shape.Bottom + edge));
        return Math.Pow(Math.Max(area.Width / Header.Size.X, area.Height / Header.Size.Y) / SvgHeader.UnitsPerPixel, 2);
    });

    /// <summary>In bands, of which so many are drawn at once; -1 sets no limit.</summary>
    private static void Draw(SKPicture picture, SKBitmap bitmap, float scale, int threads)
        => Parallel.For(0, (bitmap.Height + BandHeight - 1) / BandHeight, new() { MaxDegreeOfParallelism = threads }, index =>
        {
            var top = index * BandHeight;
            using var band = new SKBitmap();
            bitmap.ExtractSubset(band, new SKRectI(0, top, bitmap.Width, Math.Min(top + BandHeight, bitmap.Height)));
            using var canvas = new SKCanvas(band);
            canvas.Translate(0, -top);
            canvas.Scale(scale);
            canvas.DrawPicture(picture);
        });

    private static void DrawPlaceholder(SKBitmap bitmap)
    {
        var (width, height) = (bitmap.Width, bitmap.Height);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { Color = SKColors.Magenta, StrokeWidth = Math.Min(width, height) / 8f, IsStroke = true };
        canvas.Clear(SKColors.White);
        canvas.DrawRect(0, 0, width, height, paint);
        canvas.DrawLine(0, 0, width, height, paint);
        canvas.DrawLine(0, height, width, 0, paint);
    }
}
