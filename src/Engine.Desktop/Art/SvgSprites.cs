using System;
using System.Buffers;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.Json;
using System.Threading.Tasks;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// The game's drawings: SVG files below assets/art, packed into sheets. A sheet is drawn at the first start, at the
/// resolution that the window needs, and kept for the next. A drawing whose file declares the values of
/// assets/art/paints.json as entities is there in each of its colours, as "vehicles/car-right:blue".
/// </summary>
public sealed class SvgSprites : ISpriteSource
{
    private const string Folder = "art/";
    private const int SheetSize = 2048;
    private const int LargestShared = 1000;
    private const int LargestScale = 2;

    /// <summary>Enlarging a drawing by this much can't be seen.</summary>
    private const float Tolerance = 0.15f;

    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly List<ArtSheet> sheets = [];
    private readonly Dictionary<string, Paint> paints;
    private readonly string cacheFolder;
    private int wantedScale;

    /// <param name="cacheFolder">Holds what was drawn at earlier starts.</param>
    /// <param name="pixelsPerDesignPixel">How large the window shows a pixel of the game's design, if that is known yet.</param>
    public SvgSprites(AssetFiles assets, string cacheFolder, float pixelsPerDesignPixel = 0)
    {
        this.cacheFolder = cacheFolder;
        paints = ReadPaints(assets.Read(Folder + "paints.json"));
        var files = assets.List(Folder.TrimEnd('/')).Where(path => path.EndsWith(".svg", StringComparison.Ordinal)).ToArray();
        var drawings = new Drawing[files.Length][];
        Parallel.For(0, files.Length, i => drawings[i] = Read(assets, files[i]));

        // What stands together in a folder is mostly seen together.
        foreach (var folder in drawings.SelectMany(some => some).GroupBy(drawing => Path.GetDirectoryName(drawing.Name)))
        {
            foreach (var drawing in folder.OrderByDescending(drawing => drawing.Height))
                Add(drawing);
        }
        foreach (var sheet in sheets)
            AddSprites(sheet);
        if (pixelsPerDesignPixel > 0)
            Fit(pixelsPerDesignPixel);
    }

    public IEnumerable<string> Names => sprites.Keys;

    public Sprite? Load(string path)
    {
        if (sprites.TryGetValue(path, out var sprite))
            return sprite;
        // What has but one colour has it under every name.
        var colon = path.IndexOf(':');
        return colon >= 0 && paints.ContainsKey(path[(colon + 1)..]) ? sprites.GetValueOrDefault(path[..colon]) : null;
    }

    /// <summary>Call it when the window has grown: the drawings become finer as soon as they are ready.</summary>
    public void Fit(float pixelsPerDesignPixel)
    {
        var scale = Math.Clamp((int)MathF.Ceiling(pixelsPerDesignPixel - Tolerance), 1, LargestScale);
        if (scale <= wantedScale)
            return;
        if (wantedScale == 0)
            sheets.ForEach(sheet => sheet.Scale = scale);
        wantedScale = scale;
        Task.Run(() =>
        {
            foreach (var sheet in sheets)
            {
                sheet.Prepare(scale);
                sheet.Scale = scale;
            }
            RemoveUnused();
        });
    }

    /// <summary>One drawing as a picture of its own; none when there is none of that name.</summary>
    internal SKBitmap? Draw(string name)
        => sheets.SelectMany(sheet => sheet.Drawings).FirstOrDefault(drawing => drawing.Name == name)?.Draw(1, []);

    /// <summary>Draws everything now, which names in the log what is broken.</summary>
    internal void DrawAll() => sheets.ForEach(sheet => ArrayPool<uint>.Shared.Return(sheet.GetPixels(1)));

    private static Dictionary<string, Paint> ReadPaints(byte[]? json)
    {
        var result = new Dictionary<string, Paint>();
        if (json is null)
            return result;
        using var file = JsonDocument.Parse(json);
        foreach (var paint in file.RootElement.EnumerateObject())
            result.Add(paint.Name, new Paint([.. paint.Value.EnumerateObject().Select(part => (part.Name, part.Value.GetString()!))]));
        return result;
    }

    private Drawing[] Read(AssetFiles assets, string file)
    {
        var name = file[Folder.Length..^".svg".Length];
        var svg = assets.ReadText(file) ?? "";
        if (SvgHeader.Parse(svg) is not { } header)
            return [Drawing.Broken(name)];
        var plain = new Drawing(name, svg, header);
        return !svg.Contains("<!ENTITY", StringComparison.Ordinal) ? [plain]
            : [plain, .. paints.Select(paint => new Drawing($"{name}:{paint.Key}", svg, header, paint.Value))];
    }

    private void Add(Drawing drawing)
    {
        // A backdrop is needed on one screen only.
        if (Math.Max(drawing.Width, drawing.Height) > LargestShared)
        {
            sheets.Insert(0, new ArtSheet(drawing, cacheFolder));
            return;
        }
        if (sheets.Count > 0 && sheets[^1].TryAdd(drawing))
            return;
        sheets.Add(new ArtSheet(SheetSize, cacheFolder));
        sheets[^1].TryAdd(drawing);
    }

    private void AddSprites(ArtSheet sheet)
    {
        var texture = sheet.Finish();
        foreach (var drawing in sheet.Drawings)
        {
            var header = drawing.Header;
            var place = new Rect(new Vector2(drawing.X, drawing.Y), header.Size * header.Detail);
            sprites.Add(drawing.Name, new Sprite(drawing.Name, texture, place, header.Size, header.Pivot, header.Border));
        }
    }

    /// <summary>Files of drawings that have changed since.</summary>
    private void RemoveUnused()
    {
        try
        {
            foreach (var file in Directory.EnumerateFiles(cacheFolder, "*" + ArtSheet.FileEnding))
            {
                if (!sheets.Exists(sheet => Path.GetFileName(file).StartsWith(sheet.Name, StringComparison.Ordinal)))
                    File.Delete(file);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
        }
    }
}
