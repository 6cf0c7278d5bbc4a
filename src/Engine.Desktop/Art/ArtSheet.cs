using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>
/// A texture with many drawings, which join it when they are first asked for: what is seen together lies together. Places
/// are in units that are the same at any resolution.
/// </summary>
internal sealed class ArtSheet
{
    private readonly List<Place> places = [];
    private readonly ShelfPacker packer;
    private readonly SvgSprites owner;
    private int handedOut;

    public ArtSheet(SvgSprites owner, int width, int height)
    {
        this.owner = owner;
        packer = new ShelfPacker(width, height);
        Texture = new Texture(width, height, name: "drawings") { IsPremultiplied = true, RendererData = this };
    }

    /// <param name="X">Of the lower left corner, edge included.</param>
    private readonly record struct Place(Drawing Drawing, int X, int Y);

    public Texture Texture { get; }

    /// <summary>What the renderer holds of it.</summary>
    public GlTexture? Uploaded { get; set; }

    /// <summary>Pixels for two units, as the renderer should show it next.</summary>
    public int Scale => owner.Scale;

    public bool HasNews => handedOut < places.Count;

    public bool TryAdd(Drawing drawing, out Rect area)
    {
        area = default;
        if (!packer.TryPlace(ArtPicture.WithEdge(drawing.Width), ArtPicture.WithEdge(drawing.Height), out var x, out var y))
            return false;
        places.Add(new Place(drawing, x, y));
        // An odd height leaves a free row below.
        var size = drawing.Header.Size * drawing.Header.Detail;
        area = new Rect(new(x + ArtPicture.Edge, y + ArtPicture.Edge + drawing.Height - size.Y), size);
        return true;
    }

    /// <summary>The renderer has a new, empty texture for it.</summary>
    public void StartAnew() => handedOut = 0;

    /// <summary>The pictures that came since the last call, with their places in pixels.</summary>
    public (ArtPicture Picture, int X, int Y)[] TakeNews(int scale)
    {
        var first = handedOut;
        var news = new (ArtPicture, int, int)[places.Count - first];
        var faults = new string?[news.Length];
        Parallel.For(0, news.Length, i =>
        {
            var (drawing, x, y) = places[first + i];
            news[i] = (owner.Cache.Get(drawing, scale, out faults[i]), x * scale / 2, y * scale / 2);
        });
        handedOut = places.Count;
        foreach (var fault in faults)
        {
            if (fault is not null)
                Log.Error(fault);
        }
        return news;
    }
}
