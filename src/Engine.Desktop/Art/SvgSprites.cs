using System;
using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Threading.Tasks;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// The game's drawings: SVG files below assets/art. Each is drawn once, at the
/// resolution that the window needs, and kept for later starts; the other drawings of its folder follow beside the game.
/// A drawing whose file declares the values of assets/art/paints.json as entities is there in each of its colours, as
/// "vehicles/car-right:blue".
/// </summary>
public sealed class SvgSprites : ISpriteSource
{
    private const string Folder = "art/";
    private const string Ending = ".svg";

    /// <summary>A picture that was fetched and not drawn within so many frames is let go.</summary>
    private const int FramesOfWaiting = 120;

    /// <summary>Pixels for two of the design's; more would take much memory and show little.</summary>
    private const int SmallestScale = 2, LargestScale = 3;

    /// <summary>Enlarging a drawing by this much can't be seen.</summary>
    private const float Tolerance = 0.2f;

    private readonly AssetFiles _assets;
    private readonly Dictionary<string, Sprite?> _sprites = [];
    private readonly Lazy<Dictionary<string, Paint>> _paints;
    private readonly Queue<(SpriteArt Art, long Frame)> _fetched = new();
    private readonly HashSet<string> _foldersInUse = [];
    private readonly TaskCompletionSource _mayDrawAhead = new();
    private Task _drawingAhead;

    /// <summary>0 without a window; pictures are then made only when somebody takes them.</summary>
    private int _wantedScale;

    private long _frame;

    /// <param name="cacheFolder">Holds what was drawn at earlier starts.</param>
    /// <param name="pixelsPerDesignPixel">How large the window shows a pixel of the game's design, if that is known yet.</param>
    public SvgSprites(AssetFiles assets, string cacheFolder, float pixelsPerDesignPixel = 0)
    {
        (_assets, _drawingAhead) = (assets, _mayDrawAhead.Task);
        Cache = new ArtCache(cacheFolder);
        _paints = new(() => ReadPaints(assets.Read(Folder + "paints.json")));
        if (pixelsPerDesignPixel > 0)
            Fit(pixelsPerDesignPixel);
    }

    internal ArtCache Cache { get; }

    /// <summary>Draws what comes from outside, which may take minutes, and leaves cores to the game's own drawings.</summary>
    internal TaskScheduler ForOutside { get; }
        = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    /// <summary>Pixels for two units of a sheet.</summary>
    internal int Scale { get; private set; } = SmallestScale;

    public IEnumerable<string> Names => ReadAll().Select(drawing => drawing.Name);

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

    public Sprite? Load(string path)
    {
        if (!_sprites.TryGetValue(path, out var sprite))
        {
            _sprites[path] = sprite = Read(path) is { } drawing ? ToSprite(drawing, isWanted: true) : null;
            if (sprite is not null)
                Expect(path[..(path.LastIndexOf('/') + 1)]);
        }
        return sprite;
    }

    public void Expect(string folder)
    {
        if (_foldersInUse.Add(folder))
            DrawAhead(folder);
    }

    /// <summary>A bundle makes all its sprites at once, shown or not, so their pixels stay in the cache until they are drawn.</summary>
    public Sprite Create(string name, string svg, bool isFromOutside = true)
    {
        var drawing = Drawing.Read(name, Encoding.UTF8.GetBytes(svg), null) with { IsFromBundle = true, IsFromOutside = isFromOutside };
        DrawAhead(() => [drawing]);
        return ToSprite(drawing, isWanted: false);
    }

    public void Unload(string path)
    {
        if (_sprites.GetValueOrDefault(path)?.Texture?.RendererData is not SpriteArt { IsLarge: true } art)
            return;
        _sprites.Remove(path);
        art.Drop();
    }

    /// <summary>Lets go of pictures that were asked for and never shown, such as those of a popup's hidden parts.</summary>
    internal void EndFrame()
    {
        _frame++;
        while (_fetched.TryPeek(out var oldest) && oldest.Frame < _frame - FramesOfWaiting)
            _fetched.Dequeue().Art.Drop();
    }

    private Drawing? Read(string path)
    {
        var (file, paint) = (path, default(Paint));
        if (path.IndexOf(':') is >= 0 and var colon)
        {
            file = path[..colon];
            if (!_paints.Value.TryGetValue(path[(colon + 1)..], out paint))
                return null;
        }
        return _assets.Read(Folder + file + Ending) is { } svg ? Drawing.Read(path, svg, paint) : null;
    }

    private Sprite ToSprite(Drawing drawing, bool isWanted)
    {
        var header = drawing.Header;
        var art = new SpriteArt(this, drawing);
        if (isWanted && _wantedScale > 0)
        {
            art.Fetch(Scale);
            _fetched.Enqueue((art, _frame));
        }
        // An odd height leaves a free row below.
        var size = header.Size * header.Detail;
        var area = new Rect(new(ArtPicture.Edge, ArtPicture.Edge + drawing.Height - size.Y), size);
        return new Sprite(drawing.Name, art.Texture, area, header.Size, header.Pivot, header.Border);
    }

    /// <summary>Call it when the window's size is known. When it grows, the drawings become finer as soon as they are ready.</summary>
    public void Fit(float pixelsPerDesignPixel)
    {
        var scale = Math.Clamp((int)MathF.Ceiling((pixelsPerDesignPixel - Tolerance) * 2), SmallestScale, LargestScale);
        if (scale <= _wantedScale)
            return;
        _wantedScale = scale;
        // Nothing is shown yet.
        if (_frame == 0)
        {
            Scale = scale;
            return;
        }
        foreach (var folder in _foldersInUse)
            DrawAhead(folder);
        Queue(() => Scale = scale);
        BeginDrawingAhead();
    }

    /// <summary>Until this call nothing is drawn before it is asked for. Works on any thread.</summary>
    public void BeginDrawingAhead() => _mayDrawAhead.TrySetResult();

    /// <summary>Done when all folders that are in use by now are in the cache.</summary>
    public Task DrawingAhead => _drawingAhead;

    private void DrawAhead(string folder)
    {
        var path = Folder + folder;
        DrawAhead(() => Read(_assets.List(path.TrimEnd('/')).Where(file => file.LastIndexOf('/') < path.Length)));
    }

    private void DrawAhead(Func<IEnumerable<Drawing>> drawings)
        => Queue(() => Cache.Prepare(drawings(), Math.Max(_wantedScale, SmallestScale)));

    /// <summary>One job at a time, so that the game keeps the other cores.</summary>
    private void Queue(Action job) => _drawingAhead = _drawingAhead.ContinueWith(_ => job(), TaskScheduler.Default);

    private IEnumerable<Drawing> ReadAll() => Read(_assets.List(Folder.TrimEnd('/')));

    /// <summary>Each drawing in all its colours.</summary>
    private IEnumerable<Drawing> Read(IEnumerable<string> files)
    {
        foreach (var file in files)
        {
            if (!file.EndsWith(Ending, StringComparison.Ordinal))
                continue;
            var name = file[Folder.Length..^Ending.Length];
            var svg = _assets.Read(file) ?? [];
            yield return Drawing.Read(name, svg, null);
            if (svg.AsSpan().IndexOf("<!ENTITY"u8) < 0)
                continue;
            foreach (var (colour, paint) in _paints.Value)
                yield return Drawing.Read($"{name}:{colour}", svg, paint);
        }
    }

    /// <summary>The drawings of the bundles that come with the game.</summary>
    private IEnumerable<Drawing> ReadBundled()
        => _assets.List("bundles").Where(static file => file.EndsWith(Ending, StringComparison.Ordinal))
            .Select(file => Drawing.Read(file, _assets.Read(file) ?? [], null));

    /// <summary>One drawing as a picture of its own; null when there is none of that name.</summary>
    internal SKBitmap? GetBitmap(string name)
    {
        if (Read(name) is not { } drawing)
            return null;
        using var picture = Cache.Get(drawing, SmallestScale, out _);
        return picture.ToBitmap(drawing.Width, drawing.Height, ArtPicture.Edge);
    }

    /// <summary>Draws everything now, which names in the log what is broken.</summary>
    internal void DrawAll()
    {
        foreach (var drawing in ReadAll().Concat(ReadBundled()))
        {
            using var picture = drawing.Draw(SmallestScale, out var fault);
            if (fault is not null)
                Log.Error(fault);
        }
    }
}
